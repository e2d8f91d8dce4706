namespace Game.Tests.Winning;

/// <summary>Has played long enough to be told of new animations.</summary>
internal sealed class SeasonedPlayer : SpiderGameLogic
{
    public override bool ShouldShowWinningAnimationPopup() => true;
}

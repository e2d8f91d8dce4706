namespace Game.Screens;

/// <summary>Shown after a won game: its numbers beside the player's best ones, and the way to the next deal.</summary>
public sealed class KDRResultsController : PopupController<KDRResultsElements>
{
    /// <summary>While the table darkens.</summary>
    public const float CONGRATULATIONS_ANIMATION_DURATION = 0.55f;

    public KDRResultsController() : base(() => new()) => dimmer.tweenDuration = CONGRATULATIONS_ANIMATION_DURATION;

    public void SetHeaderText(string text) => ForEachLayout(layout => layout.headerLabel.Text = text);

    /// <summary>Good news, to be seen at once.</summary>
    public void SetSubHeaderText(string text) => ForEachLayout(layout => layout.SetNewRecord(text));

    public void SetInfoText(string text) => ForEachLayout(layout =>
    {
        layout.subHeaderLabel.Text = text;
        layout.subHeaderLabel.Active = true;
    });

    public void SetResultIcon(KDRResultIcons icon) => ForEachLayout(layout => layout.SetResultIcon(icon));

    /// <summary>The suits of all runs, in the order in which they were completed.</summary>
    public void SetCompletedRuns(IReadOnlyList<KDRCard.Suit> suits) => ForEachLayout(layout => layout.SetCompletedRuns(suits));

    public void InsertTableEntries(KDRResultsData data) => ForEachLayout(layout => layout.InsertTableEntries(data));

    public void SetupButtonOne(string text, Action onPressed) => ForEachLayout(layout => Setup(layout.buttonOne, text, onPressed));

    public void SetupButtonTwo(string text, Action onPressed) => ForEachLayout(layout => Setup(layout.buttonTwo, text, onPressed));

    public override void ViewWillBeShown()
    {
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(IsShown);
        ForEachLayout(layout => layout.BlocksInput = false); // the last tap that skipped the show presses no button
    }

    public override void ViewWasShown() => ForEachLayout(layout =>
    {
        layout.BlocksInput = true;
        layout.nextDealFlasher.SetFlashing(true);
        layout.StartStarRotation();
    });

    public override void ViewWillBeDismissed() => ForEachLayout(layout => layout.nextDealFlasher.SetFlashing(false));

    public override void ViewWasDismissed()
    {
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(IsShown);
        ForEachLayout(layout => layout.StopStarRotation());
        base.ViewWasDismissed();
    }

    private bool IsShown() => this.Live();

    private static void Setup(KDRTMPButton button, string text, Action onPressed) => (button.Text, button.Clicked) = (text, onPressed);
}

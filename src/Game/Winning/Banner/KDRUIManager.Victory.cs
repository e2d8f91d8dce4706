using Game.Winning;

namespace Game.UI;

// The banners that congratulate on a won game. Each is built when it is first needed.
public abstract partial class KDRUIManager
{
    /// <summary>From the start of the quick banner to that of the cards, in seconds.</summary>
    public const float quickVictoryCardAnimationDelay = 0.5f;

    public static readonly FontSizes youWinStandardFontSize = new(200, 100), quickVictoryYouWinFontSize = new(150, 100);
    public static readonly FontSizes youWinSmallerFontSize = new(100, 64); // larger lines about two bonuses would leave a low window

    /// <summary>Darkens the table for the whole show.</summary>
    public RewardStage rewardStage => field ??= UIBackgroundCanvas.Add(new RewardStage(this));

    public KDRVictoryAnimation youWinVictoryAnimation => field ??= uiRoot.Add(new KDRVictoryAnimation());

    /// <summary>Above the cards, also when those are above the panels.</summary>
    public KDRQuickVictoryAnimation quickYouWinVictoryAnimation => field ??= overlayCanvas.Add(new KDRQuickVictoryAnimation());

    public static bool useQuickVictoryAnimation => KDRAdManager.GetAdParamBool("quick_victory", false);

    /// <summary>Congratulates while the cards dance already, and ends both sooner.</summary>
    public virtual bool ShouldUseQuickVictoryAnimation() => useQuickVictoryAnimation;

    /// <summary>The step that congratulates the player.</summary>
    /// <param name="gotNewRecord">Shown in another colour.</param>
    /// <param name="animationName">Of a card animation that the quick banner shall announce as collected.</param>
    /// <param name="collectionDelay">The time limit of that animation.</param>
    public virtual KDRIWinningSequence CreateVictorySequence(
        string header, string subheader, bool gotNewRecord, string animationName = "", float collectionDelay = 0)
    {
        if (CreateQuickVictorySequence(header, subheader, gotNewRecord, animationName, collectionDelay) is { } quick) return quick;
        return KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled
            ? new KDRReducedVictoryAnimationSequence(youWinVictoryAnimation, header, subheader, gotNewRecord, youWinStandardFontSize, youWinSmallerFontSize)
            : new KDRVictoryAnimationSequence(youWinVictoryAnimation, header, subheader, gotNewRecord, youWinStandardFontSize, youWinSmallerFontSize);
    }

    /// <summary>Null unless victories are quick.</summary>
    public KDRQuickVictoryAnimationSequence? CreateQuickVictorySequence(
        string header, string subheader, bool gotNewRecord, string animationName, float collectionDelay)
    {
        if (!useQuickVictoryAnimation) return null;
        return new(quickYouWinVictoryAnimation, header, subheader, gotNewRecord,
            quickVictoryYouWinFontSize, quickVictoryYouWinFontSize, animationName, collectionDelay)
        {
            cardAnimationDelay = quickVictoryCardAnimationDelay,
        };
    }
}

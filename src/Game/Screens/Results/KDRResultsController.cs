namespace Game.Screens;

/// <summary>What the leaderboard button of the results leads to.</summary>
public enum LeaderboardImages { Winning, Daily, Local }

public sealed class KDRLeaderboardImageBank() : KDRTypedHotSwapImageBank<LeaderboardImages>("icons/leaderboard", "icons/leaderboard", "icons/statistics");

/// <summary>Shown after a won game: its numbers beside the player's best ones, and the way to the next deal.</summary>
public partial class KDRResultsController : PopupController<KDRResultsElements>
{
    /// <summary>While the table darkens.</summary>
    public const float CONGRATULATIONS_ANIMATION_DURATION = 0.55f;

    private const float NextDealGlow = 0.8f;

    private string variantText = "", infoText = "";

    public KDRResultsController() : base(() => new()) => dimmer.tweenDuration = CONGRATULATIONS_ANIMATION_DURATION;

    /// <summary>As soon as the buttons take clicks.</summary>
    public override bool backKeyDismissesView => currentlyDisplayedElement is { BlocksInput: true, buttonOne.Active: true };

    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.buttonOne.Clicked?.Invoke();

    /// <summary>Says whether the area for further buttons is wanted; without it the area is left as it is.</summary>
    public Func<bool>? wantsAdditionalButtons { get; set; }

    public void SetHeaderText(string? text) => ForEachLayout(layout => Show(layout.headerLabel, text));

    /// <param name="newHighScore">Good news stands on a golden band.</param>
    public void SetSubHeaderText(string text, bool newHighScore) => ForEachLayout(layout =>
    {
        (layout.newRecord.Active, layout.newRecord.Text) = (newHighScore, text);
        Show(layout.leaderboardSubheaderLabel, newHighScore ? null : text);
    });

    /// <summary>Among which games the best ones were found, such as "2 suits". It begins the info line.</summary>
    public void SetVariantText(string text) => ShowInfoLine(variantText = text, infoText);

    public void SetInfoText(string text) => ShowInfoLine(variantText, infoText = text);

    public void SetInfoDescriptionText(string text) => ForEachLayout(layout => Show(layout.subHeaderDescriptionLabel, text));

    public void SetResultIcon(KDRResultIcons icon) => ForEachLayout(layout => layout.SetResultIcon(icon));

    /// <summary>The suits of all runs, in the order in which they were completed.</summary>
    public void SetCompletedRuns(IReadOnlyList<KDRCard.Suit> suits) => ForEachLayout(layout => layout.SetCompletedRuns(suits));

    public void InsertTableEntries(KDRResultsData data) => ForEachLayout(layout => layout.InsertTableEntries(data));

    public void SetPerformNewRecordAnimations(bool perform) => ForEachLayout(layout => layout.performNewRecordAnimations = perform);

    public void SetupButtonOne(string text, Action? onPressed) => ForEachLayout(layout => Setup(layout.buttonOne, text, onPressed));

    public void SetupButtonTwo(string text, Action? onPressed) => ForEachLayout(layout => Setup(layout.buttonTwo, text, onPressed));

    /// <param name="completedLeaderboards">On how many of them the game was ranked; any marks the button until it is pressed.</param>
    public void SetupLeaderboardButton(int completedLeaderboards, Action? callback, LeaderboardImages image) => ForEachLayout(layout =>
    {
        KDRTMPButton button = layout.leaderboardButton;
        button.Active = true;
        button.Art = new KDRLeaderboardImageBank()[image];
        button.Clicked += () =>
        {
            KDRBadge.Remove(button);
            callback?.Invoke();
        };
        if (completedLeaderboards > 0) KDRBadge.Attach(button);
    });

    public void SetAdditionalButtonsAreaEnabled(bool enabled) => ForEachLayout(layout => layout.additionalButtonsContainer.Active = enabled);

    public void RefreshAdditionalButtons()
    {
        if (wantsAdditionalButtons is not null) SetAdditionalButtonsAreaEnabled(wantsAdditionalButtons());
    }

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        PreparePromotion();
        RefreshAdditionalButtons();
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(IsShown);
        ForEachLayout(layout => layout.BlocksInput = false); // the last click that skipped the show presses no button
    }

    public override void ViewWasShown()
    {
        ForEachLayout(layout =>
        {
            layout.BlocksInput = true;
            layout.nextDealFlasher.SetFlashing(true, NextDealGlow);
            layout.ShowStars();
        });
        modularContents.ForEach(content => content.ContainerWasShown(this));
        ShowTray();
    }

    public override void ViewWillBeDismissed()
    {
        KDRUIManager.instance!.ShowWaitingHUD();
        ForEachLayout(layout => layout.nextDealFlasher.SetFlashing(false));
        modularContents.ForEach(content => content.ContainerWillBeDismissed(this));
        CountPromotionAsSeen();
        Tray?.DetachCrossPromoTray();
    }

    public override void ViewWasDismissed()
    {
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(IsShown);
        ForEachLayout(layout => layout.StopCountingSounds());
        modularContents.ForEach(content => content.ContainerWasDismissed(this));
        MoveOnToNextPromotion();
        base.ViewWasDismissed();
    }

    private bool IsShown() => this.Live();

    private void ShowInfoLine(params string[] parts) =>
        ForEachLayout(layout => Show(layout.subHeaderLabel, string.Join(" · ", parts.Where(part => part.Length > 0))));

    private static void Show(Label label, string? text) => (label.Active, label.Text) = (!string.IsNullOrEmpty(text), text ?? "");

    private static void Setup(KDRTMPButton button, string text, Action? onPressed) =>
        (button.Active, button.Text, button.Clicked) = (true, text, onPressed);
}

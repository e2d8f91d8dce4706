/*
 * Builds the play menu for one layout: a heading, a column of buttons and two ways to close. Other
 * code reaches the buttons by id through GetPlayMenuButton, which the helpers for visibility and
 * interaction also use. Rows begin hidden and appear only when the controller is told to show
 * them, while the random deal button is there from the start. One of the two close buttons is
 * active at a time, and SetUsingSmallCloseButton swaps them.
 */
namespace Game.Screens;

/// <summary>What the play menu offers. <see cref="Multiplayer"/> is the other game: here Spiderette.</summary>
public enum PlayMenuButtons { RandomDeal, ReplayDeal, WinningDeal, Events, NumberedDeal, DailyChallenge, Multiplayer, Close }

/// <summary>What is on the play menu. Rows that lead to another screen end in an arrow; the others deal at once.</summary>
public sealed partial class KDRPlayMenuElements : PanelElements
{
    public KDRPlayMenuElements()
    {
        Panel = new()
        {
            Children =
            [
                new Column
                {
                    Children =
                    [
                        headerLabel = new Label { Text = Text(LocKey.KDR.PLAY), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                        subHeaderLabel = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
                    ],
                },
                buttonParent = new Column
                {
                    Spacing = Metrics.RowGap,
                    Children =
                    [
                        randomDealButton = new KDRTMPButton
                        {
                            Text = Text(LocKey.KDR.NEW_DEAL), Art = "icons/new-deal", Look = ButtonLook.Green, IsMain = true,
                        },
                        winningDealButton = Row(LocKey.KDR.WINNING_DEAL, "winning-deal", ButtonLook.Green, Text(LocKey.KDR.WINNING_DEAL_ROW_DESC)),
                        replayDealButton = Row(LocKey.KDR.REPLAY_DEAL, "replay", ButtonLook.Blue),
                        numberedDealButton = Row(LocKey.KDR.NUMBERED_DEAL, "numbered-deal", ButtonLook.Blue),
                        dailyChallengeButton = Row(LocKey.KDR.DAILY_CHALLENGE, "calendar", ButtonLook.Gold),
                        eventsButton = Row(LocKey.KDR.EVENTS_HUB_HEADER_TITLE, "event", ButtonLook.Red, Text(LocKey.KDR.NAVIGATION_EXPEDITION_FOOTER)),
                        multiplayerButton = Row(LocKey.KDR.PLAY, "cards", ButtonLook.Grey),
                    ],
                },
                closeButton = new KDRTMPButton { Text = Text(LocKey.KDR.CLOSE), Look = ButtonLook.Bare },
                smallCloseButton = new CloseButton { Active = false },
            ],
        };
        // The daily challenge is not among these, because its arrow depends on whether the
        // calendar is known; ShowPlayMenu sets it before each showing.
        winningDealButton.HasArrow = replayDealButton.HasArrow = multiplayerButton.HasArrow = false;
    }

    public Label headerLabel { get; }

    /// <summary>What the next deal will be.</summary>
    public Label subHeaderLabel { get; }

    /// <summary>
    /// The order of its children is the order on screen. The header tabs and the cross promotion
    /// are attached here too, so it can hold more than the buttons below.
    /// </summary>
    public Column buttonParent { get; }
    /// <summary>
    /// Not a MenuRow, so a caption or badge set for RandomDeal is silently ignored.
    /// </summary>
    public KDRTMPButton randomDealButton { get; }
    public MenuRow winningDealButton { get; }
    public MenuRow replayDealButton { get; }
    public MenuRow numberedDealButton { get; }
    public MenuRow dailyChallengeButton { get; }
    public MenuRow eventsButton { get; }
    /// <summary>
    /// Built with the general title for playing; InitPlayMenu replaces it with the name and
    /// description of Spiderette.
    /// </summary>
    public MenuRow multiplayerButton { get; }
    public KDRTMPButton closeButton { get; }
    /// <summary>
    /// Begins inactive, so Close means closeButton until SetUsingSmallCloseButton(true) is called.
    /// </summary>
    public CloseButton smallCloseButton { get; }

    /// <summary>
    /// The answer for Close depends on which close button is active at the moment, so don't keep it
    /// across a change of window size. RandomDeal has no case of its own and shares the default
    /// with undefined values.
    /// </summary>
    public Button GetPlayMenuButton(PlayMenuButtons id) => id switch
    {
        PlayMenuButtons.ReplayDeal => replayDealButton,
        PlayMenuButtons.WinningDeal => winningDealButton,
        PlayMenuButtons.Events => eventsButton,
        PlayMenuButtons.NumberedDeal => numberedDealButton,
        PlayMenuButtons.DailyChallenge => dailyChallengeButton,
        PlayMenuButtons.Multiplayer => multiplayerButton,
        PlayMenuButtons.Close => smallCloseButton.Active ? smallCloseButton : closeButton,
        _ => randomDealButton,
    };

    /// <summary>Without the one that closes the menu.</summary>
    public IEnumerable<Button> GetAllVisibleButtons() => AllButtons.Where(button => button.Active);

    /// <summary>
    /// Counts afresh on each call; attached headers and promotions are not included, as they have
    /// no id.
    /// </summary>
    public int GetNumButtonsVisible() => GetAllVisibleButtons().Count();

    public void SetInteractionWithAllPlayMenuButtons(bool interactable)
    {
        // Hidden buttons are set as well, so one that is shown later already has the right state.
        foreach (Button button in AllButtons) button.Interactable = interactable;
    }

    /// <param name="art">Such as "icons/play".</param>
    public void SetPlayMenuButtonSprite(PlayMenuButtons id, string art)
    {
        (GetPlayMenuButton(id) as MenuRow)?.Art = art;
        (GetPlayMenuButton(id) as KDRTMPButton)?.Art = art;
    }

    /// <summary>
    /// Only sets the room above the panel; the value stays until it is set again.
    /// </summary>
    public void RecenterBelow(float barHeight) => RoomAbove = barHeight;

    /// <summary>A cross in the corner leaves more room for the rows.</summary>
    public void SetUsingSmallCloseButton(bool isSmall) => (smallCloseButton.Active, closeButton.Active) = (isSmall, !isSmall);

    /// <summary>
    /// Follows the order of the enum, not that on screen: ReplayDeal comes before WinningDeal here,
    /// but below it in the column. The buttons are looked up again on each enumeration.
    /// </summary>
    private IEnumerable<Button> AllButtons => Enum.GetValues<PlayMenuButtons>().Where(id => id != PlayMenuButtons.Close).Select(GetPlayMenuButton);

    /// <summary>
    /// The row stays hidden until SetPlayMenuButtonVisible shows it. The icon is given without its
    /// folder: "replay" becomes "icons/replay".
    /// </summary>
    private static MenuRow Row(LocKey.KDR title, string icon, ButtonLook look, string caption = "") =>
        new() { Title = Text(title), Caption = caption, Art = $"icons/{icon}", Look = look, Active = false };

    /// <summary>
    /// Read once while the menu is built; later changes go through the controller's setters.
    /// </summary>
    private static string Text(LocKey.KDR key) => KDRLocalization.Get(key);
}

namespace Game.Screens;

/// <summary>What the play menu offers.</summary>
public enum PlayMenuButtons
{
    RandomDeal = 0,
    ReplayDeal = 1,

    /// <summary>The other game: Spiderette.</summary>
    Multiplayer = 6,
    Close = 7,
}

/// <summary>What is on the play menu.</summary>
public sealed class KDRPlayMenuElements : PanelElements
{
    public KDRPlayMenuElements() => Panel = new()
    {
        Children =
        [
            new Column
            {
                Children =
                [
                    headerLabel = Text(KDRLocalization.Get(LocKey.KDR.PLAY), Typography.PanelTitle, Tones.Text),
                    Text(KDRLocalization.Get(LocKey.Game.SPIDER_GAME_MODE_NAME), Typography.RowValue, Tones.TextSoft),
                ],
            },
            suitsChoice = new KDRToggleGroup(),
            randomDealButton = new KDRTMPButton
            {
                Text = KDRLocalization.Get(LocKey.KDR.NEW_DEAL), Art = "icons/new-deal", Look = ButtonLook.Green, IsMain = true,
            },
            replayDealButton = new MenuRow
            {
                Title = KDRLocalization.Get(LocKey.KDR.REPLAY_DEAL), Caption = KDRLocalization.Get(LocKey.KDR.REPLAY_DEAL_DESC),
                Art = "icons/replay", Look = ButtonLook.Blue,
            },
            multiplayerButton = new MenuRow
            {
                Title = KDRLocalization.Get(LocKey.Game.SPIDERETTE_GAME_MODE_NAME),
                Caption = KDRLocalization.Get(LocKey.Game.SPIDERETTE_GAME_MODE_DESC), Art = "icons/cards", Look = ButtonLook.Grey,
            },
            closeButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CLOSE), Look = ButtonLook.Bare },
        ],
    };

    public Label headerLabel { get; }

    /// <summary>The number of suits of the next deal.</summary>
    public KDRToggleGroup suitsChoice { get; }

    public KDRTMPButton randomDealButton { get; }
    public MenuRow replayDealButton { get; }
    public MenuRow multiplayerButton { get; }
    public KDRTMPButton closeButton { get; }

    public Button GetPlayMenuButton(PlayMenuButtons id) => id switch
    {
        PlayMenuButtons.ReplayDeal => replayDealButton,
        PlayMenuButtons.Multiplayer => multiplayerButton,
        PlayMenuButtons.Close => closeButton,
        _ => randomDealButton,
    };

    private static Label Text(string text, TextStyle style, Tone tone) =>
        new() { Text = text, Style = style, Tone = tone, Align = Anchor.Centre };
}

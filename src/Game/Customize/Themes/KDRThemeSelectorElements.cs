/*
 * Builds the selector's panel: a title, one picture tile for each entry of Titles, and the row
 * with cancel and preview. A tile's place in Titles is its index, and FirstThemeId plus that index
 * is the id under which its table, faces and back are looked up. A tile that is switched on passes
 * its index to themeSelectedCB, and the controller answers with SetSelectedTheme, which brings all
 * the tiles into line.
 */
namespace Game.Customize;

public sealed class KDRThemeSelectorElements : PanelElements
{
    private const float TileHeight = 330, CardWidth = 136;

    // a boat between the theme's name and the cards; nothing that the cards or the edge would cut
    private static readonly (Vector2 Middle, float Zoom) SeenOfTable = (new(0.375f, 0.322f), 1.33f);

    /// <summary>
    /// The order counts: the third title, at index 2, stands for id 1002. A title added here makes
    /// one more tile, and its pieces must exist under the next id.
    /// </summary>
    private static readonly LocKey.Game[] Titles = [LocKey.Game.THEME_LIBRARY, LocKey.Game.THEME_SEASIDE, LocKey.Game.THEME_BLOSSOM];

    private readonly KDRToggle[] themeToggles;

    public KDRThemeSelectorElements()
    {
        // The tiles come before the panel, since its list of children is spread out from this
        // array.
        themeToggles = [.. Titles.Select(CreateThemeButton)];
        Panel = new()
        {
            Spacing = Metrics.GroupGap,
            Children =
            [
                new Label { Text = KDRLocalization.Get(LocKey.KDR.SETTINGS_THEME_SELECTOR), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                .. themeToggles,
                new ButtonRow
                {
                    Children =
                    [
                        cancelButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.CANCEL) },
                        previewButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.PREVIEW), Look = ButtonLook.Green },
                    ],
                },
            ],
        };
    }

    public KDRTMPButton cancelButton { get; }
    public KDRTMPButton previewButton { get; }
    /// <summary>
    /// The tiles read this only when one is switched, so it can be set after the panel is built;
    /// until then a switch is reported to nobody.
    /// </summary>
    public Action<int>? themeSelectedCB { get; set; }

    public int GetNumThemeButtons() => themeToggles.Length;

    public void SetSelectedTheme(int index)
    {
        foreach ((int i, KDRToggle toggle) in themeToggles.Index())
        {
            // Set silently, because this runs in answer to a toggle and must not start another
            // round of callbacks.
            toggle.SetSilently(i == index);
            // The chosen tile takes no input, so a second tap cannot switch it off and leave no
            // theme selected.
            toggle.Interactable = i != index;
        }
    }

    private KDRToggle CreateThemeButton(LocKey.Game title, int index)
    {
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        KDRCustomizationOptions options = game.playCustomizationOptions;
        int id = KDRThemeSelectorController.FirstThemeId + index;
        var table = new BackgroundPicture { Anchor = Anchor.Fill, Corner = Metrics.PictureCorner, Detail = SeenOfTable };
        SampleCards cards = SampleCards.InRow(columns: 3, faceDownCards: 2, CardWidth);
        (cards.Anchor, cards.AnchoredPosition) = (Anchor.Right, new(-Metrics.RowPadding, 0));
        table.Show(options.GetBackgroundForIdOrDefault(id));
        // Faces and back come from the theme, but the shadow is the one the player uses now.
        cards.Show(options.GetCardFaceForIdOrDefault(id), options.GetCardBackForIdOrDefault(id), game.currentCardShadow);
        // The name keeps clear of the cards: their width, one padding between them and the edge,
        // and one more between them and the text.
        var name = new Label
        {
            Anchor = Anchor.Fill, Inset = new(Metrics.RowPadding, 0, cards.Width + 2 * Metrics.RowPadding, 0), Align = Anchor.Left,
            Text = KDRLocalization.Get(title), Style = Typography.MainButton, Tone = Tones.OnFelt,
        };
        return new PictureChoice
        {
            PreferredHeight = TileHeight,
            Picture = new Box { Radius = Metrics.PictureCorner, Tone = Tones.Felt, Children = [table, cards, name] },
            onToggleValueChanged = (_, isOn) =>
            {
                // Switching off is ignored, as it only follows from another tile being chosen.
                if (isOn) themeSelectedCB?.Invoke(index);
            },
        };
    }
}

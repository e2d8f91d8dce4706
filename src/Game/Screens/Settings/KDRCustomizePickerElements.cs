/*
 * Builds the screen on which the player picks a look: tabs, a grid of choices, a preview of the
 * table and a dark mode switch. ShowChoices replaces the grid and puts one inactive row of
 * drawings per choice into a queue, from which Update activates one row per call. The grid, the
 * dictionary and the queue belong together and are emptied together. MarkChosen works on the
 * choices of the latest ShowChoices call, so it has to come after it.
 */
namespace Game.Screens;

/// <summary>Tabs above a grid of pictures, of which one is chosen.</summary>
public sealed class KDRCustomizePickerElements : ScreenElements
{
    private const float CardWidth = 172, LargeCardWidth = 336, HeightOfWidth = 1.4875f, Gap = 48, CardGap = 20;

    private readonly Grid optionsLayout;
    private readonly KDRListViewCollabsibleContainer darkMode = new();
    private readonly Dictionary<KDRResourceDefinition, PictureChoice> pictures = [];
    private readonly Queue<Row> hiddenPictures = new();

    public KDRCustomizePickerElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        Content =
        [
            tabView = new KDRToggleGroup(asTabs: true),
            optionsLayout = new Grid { Align = Anchor.Top, Padding = new(0, Gap), Spacing = new(Gap) },
            new Label
            {
                Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_PREVIEW), Style = Typography.SectionTitle, Tone = Tones.AccentText,
                MinHeight = Metrics.SectionTitleHeight, Align = Anchor.Left, Margins = new(Metrics.GroupInset, 0),
            },
            preview = new TablePreview(),
            new Element { PreferredHeight = Metrics.GroupGap },
            darkMode,
        ];
        darkMode.AddRow(darkModeRow);
        darkMode.RefreshEdges();
    }

    public KDRToggleGroup tabView { get; }

    internal TablePreview preview { get; }

    /// <summary>Changes everything at once.</summary>
    internal KDRListViewEntryViewToggle darkModeRow { get; } = new();

    /// <param name="picturesInRow">How many pictures, side by side, stand for one choice.</param>
    public void ShowChoices(IReadOnlyList<KDRResourceDefinition> choices, int picturesInRow, Action<KDRResourceDefinition> choose)
    {
        foreach (Node old in optionsLayout.Children.ToArray()) old.DestroyNow();
        // Rows of the destroyed pictures may still be waiting here, and Update would otherwise
        // activate them.
        hiddenPictures.Clear();
        pictures.Clear();
        bool isRow = picturesInRow > 1;
        // The first choice decides the height for the whole grid, so the list must not be empty.
        // Backgrounds get 336, a single picture 336 × 1.4875 = 499.8, and pictures in a row 172 ×
        // 1.4875 = 255.85.
        float height = choices[0] is KDRBackgroundDefinition ? LargeCardWidth : (isRow ? CardWidth : LargeCardWidth) * HeightOfWidth;
        // The last picture has no gap after it: four in a row need 4 × 192 − 20 = 748.
        optionsLayout.Cell = new(isRow ? picturesInRow * (CardWidth + CardGap) - CardGap : LargeCardWidth, height);
        foreach (KDRResourceDefinition choice in choices)
        {
            pictures[choice] = optionsLayout.Add(new PictureChoice
            {
                Picture = DrawPictures(choice),
                onToggleValueChanged = (_, isOn) =>
                {
                    // Being switched off is reported here too, but only the picture switched on
                    // makes a choice.
                    if (isOn) choose(choice);
                },
            });
        }
        scrollRect.Position = new(0, 1);
    }

    /// <summary>None of them, when the player's table shows something else.</summary>
    public void MarkChosen(KDRResourceDefinition current)
    {
        foreach ((KDRResourceDefinition choice, PictureChoice picture) in pictures) picture.SetSilently(choice == current);
    }

    /// <summary>One choice in each frame: large drawings would hold up the screen's entrance.</summary>
    protected override void Update(float seconds)
    {
        if (hiddenPictures.TryDequeue(out Row? next)) next.Active = true;
    }

    private Row DrawPictures(KDRResourceDefinition choice)
    {
        var row = new Row { Spacing = CardGap, StretchesAcross = true, Active = false };
        hiddenPictures.Enqueue(row);
        // The names fit the orientation at the time of this call; another orientation needs a new
        // ShowChoices.
        foreach (string drawing in choice.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation))
            row.Add(new Icon { Art = drawing, PreferredWidth = 1, FlexibleWidth = 1 });
        return row;
    }
}

/*
 * Shows a snapshot of a data source. Init stores the source and fills the labels and the bar
 * through ReloadViewData, which can be called again for fresh values. Nothing here listens for
 * changes, so a gain of experience shows only after such a call. The data source below supplies
 * just its readiness and leaves everything else to the default members of its interface.
 */
using Game.Goals;

namespace Game.LevelMap;

/// <summary>The player's title, level and experience in one line, as they were when the map opened.</summary>
public sealed class KDRSagaMapProgressionElement : Row
{
    private const float BarWidth = 300, BarHeight = 18, LevelDisc = 72;

    private readonly NumberDisc barLvlLabel; // not "Level 4", which would read as a level of the map
    private readonly Label textCurrentTitle, barXPLabel;
    /// <summary>
    /// Null until Init.
    /// </summary>
    private KDRIProgressionElementsDataSource? dataSource;

    public KDRSagaMapProgressionElement()
    {
        (Align, Spacing) = (Anchor.Left, Metrics.IconGap);
        barLvlLabel = Add(new NumberDisc { Size = new(LevelDisc), Tone = ButtonLook.Gold.Normal, TextTone = ButtonLook.Gold.Text });
        textCurrentTitle = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFelt });
        Add(new Column
        {
            PreferredWidth = BarWidth, MinWidth = BarWidth / 2,
            Children =
            [
                barXPLabel = new Label { Style = Typography.Badge with { Weight = FontWeight.SemiBold }, Tone = Tones.OnFeltSoft, Align = Anchor.Centre },
                sliderXP = new KDRHorizontalFill { PreferredHeight = BarHeight, BarTone = ButtonLook.Gold.Normal },
            ],
        });
    }

    public KDRHorizontalFill sliderXP { get; }

    public void Init(KDRIProgressionElementsDataSource source)
    {
        dataSource = source;
        ReloadViewData();
    }

    public void ReloadViewData()
    {
        // Before Init there is nothing to read, and the labels stay as they were made.
        if (dataSource is null) return;
        (uint since, uint toNext) = (dataSource.GetXpSinceLevel(), dataSource.GetXpToNextLevel());
        textCurrentTitle.Text = dataSource.GetCurrentTitle();
        barLvlLabel.Text = $"{dataSource.GetCurrentLevel()}";
        barXPLabel.Text = KDRLocalization.Get(LocKey.KDR.PROGRESSION_BAR_XP, since.ToDelimitedString(), toNext.ToDelimitedString());
        // The cast comes first, or whole numbers would be divided: 50 of 200 gives 0.25, not 0. A
        // requirement of 0 counts as 1, so that nothing is divided by zero.
        sliderXP.FillAmount = (float)since / Math.Max(1, toNext);
    }
}

/// <summary>No title can be chosen on the map.</summary>
public sealed class KDRSagaMapProgressionElementsDataSource : KDRIProgressionElementsDataSource
{
    public bool isInitialized => KDRProgressionManager.IsInitialized();
}

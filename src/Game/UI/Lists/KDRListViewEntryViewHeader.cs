/*
 * Shows a section's title and folds the rows that belong to it. A tap on the button that fills the
 * header, or SetCollapsibleContainerState, leads to ToggleCollapsibleContainer, which flips
 * isCollapsed in the model, lets SetContainerState adapt the view and then tells the model's
 * listener. The fold state lives in the model, so PopulateWithData must run before any of this.
 */
namespace Game.UI;

/// <summary>The title of a section. A tap folds the section and unfolds it again.</summary>
public sealed class KDRListViewEntryViewHeader : KDRListViewEntryBase
{
    private readonly Label headerLabel;
    private readonly Icon arrow;
    private readonly Box line;

    public KDRListViewEntryViewHeader()
    {
        PreferredHeight = Metrics.SectionTitleHeight;
        Add(new KDRButton { Anchor = Anchor.Fill, Clicked = ToggleCollapsibleContainer });
        line = Add(new Box { Anchor = Anchor.FillBottom, Height = Metrics.LineWidth, Tone = Tones.Line, Active = false });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.GroupInset, 0), Spacing = Metrics.RowGap,
            Children =
            [
                headerLabel = new Label { Style = Typography.SectionTitle, Tone = Tones.AccentText, FlexibleWidth = 1 },
                arrow = new Icon { Art = "icons/fold-up", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft },
            ],
        });
    }

    /// <summary>Holds the entries of the section.</summary>
    internal KDRListViewCollabsibleContainer? collabsibleContainer { get; set; }

    private KDRListViewEntryModelHeader Model => (KDRListViewEntryModelHeader)dataModel!;

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        headerLabel.Text = Model.header;
        arrow.Active = Model.isCollapsible;
        // Takes on the stored state at once, without an animation and without a call of
        // collapsibleStatusChanged.
        SetContainerState(Model.isCollapsed, instant: true);
    }

    /// <summary>As a tap would do it; nothing for a section that doesn't fold.</summary>
    public void SetCollapsibleContainerState(bool collapse)
    {
        if (Model.isCollapsible && Model.isCollapsed != collapse) ToggleCollapsibleContainer();
    }

    public void ToggleCollapsibleContainer()
    {
        // A tap during a running fold is dropped, not queued, so the model can't get ahead of the
        // animation.
        if (!Model.isCollapsible || collabsibleContainer is { isTweenInProgress: true }) return;
        Model.isCollapsed = !Model.isCollapsed;
        // Outside the active tree nobody would see the animation, so the fold is instant there.
        SetContainerState(Model.isCollapsed, instant: !ActiveInTree);
        Model.collapsibleStatusChanged?.Invoke(Model.isCollapsed);
    }

    private void SetContainerState(bool collapse, bool instant)
    {
        line.Active = collapse; // stands for the rows
        // A container already in the wanted state is left alone, so populating again starts no
        // second fold.
        if (collabsibleContainer is { } container && container.isCollapsed != collapse) container.Fold(collapse, arrow, instant);
    }
}

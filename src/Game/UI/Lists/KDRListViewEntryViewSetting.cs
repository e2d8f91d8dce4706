/*
 * Builds the rows of a settings list. The base class lays out icon, texts and badge place, and a
 * derived row adds its own control behind them with AddControl in its constructor.
 * PopulateWithData runs the base version first, after which Model can be read, and then fills the
 * control from the model's delegates. A row may be populated many times, so each call must
 * overwrite what the last one left. A tap goes from the button to OnRowClicked, which a derived
 * row may override.
 */
namespace Game.UI;

/// <summary>A row with an icon, a name, a second line where there is one, and a control at its right end.</summary>
public abstract class KDRListViewEntryViewSettingBase<T> : KDRListViewEntryBase where T : KDRListViewEntryModelSettingBase
{
    private const float DisabledOpacity = 0.5f;

    private readonly ListRowButton button;
    private readonly Row row;
    private readonly Column texts;
    private readonly Icon icon;
    private readonly Label descriptionLabel;
    private readonly Element badgePlace;
    private readonly Box line;

    protected KDRListViewEntryViewSettingBase()
    {
        MinHeight = Metrics.RowHeight;
        button = Add(new ListRowButton { Clicked = OnRowClicked });
        line = Add(new Box { Anchor = Anchor.FillTop, Height = Metrics.LineWidth, Tone = Tones.Line });
        row = Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, Metrics.RowInset), Spacing = Metrics.RowSpacing,
            Children =
            [
                icon = new Icon { Size = new(Metrics.Icon), Tone = Tones.TextSoft },
                texts = new Column
                {
                    FlexibleWidth = 1,
                    Children =
                    [
                        nameLabel = new Label { Style = Typography.RowTitle, Tone = Tones.Text },
                        descriptionLabel = new Label { Style = Typography.Caption, Tone = Tones.TextSoft, Wraps = true },
                    ],
                },
                badgePlace = new Element { Size = new(Metrics.BadgeHeight), Active = false },
            ],
        });
    }

    protected Label nameLabel { get; }

    protected T Model => (T)dataModel!;

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        nameLabel.Text = Model.name;
        descriptionLabel.Text = Model.description;
        descriptionLabel.Active = Model.description.Length > 0;
        icon.Art = Model.icon;
        icon.Active = Model.icon.Length > 0;
        // Two separate switches: interactable decides whether the row has its button, and with it
        // taps and long presses, while isOfUse decides whether the row is enabled or dimmed. A
        // model without isOfUse counts as enabled.
        button.Active = Model.interactable;
        Interactable = Model.isOfUse?.Invoke() ?? true;
        icon.Opacity = texts.Opacity = Interactable ? 1 : DisabledOpacity; // the control shows it by itself
        // Without clearing, each further populate would add one more handler, and a long press
        // would also reach the handlers of earlier models.
        button.onLongPress.ClearAll();
        if (Model.onLongPressed is { } longPressed) button.onLongPress.Subscribe(() => longPressed());
    }

    /// <summary>
    /// A count of 3 shows "3"; zero or less shows a dot.
    /// </summary>
    public override void AddBadgeToButton(int count) => AddBadge(count > 0 ? $"{count}" : "•");

    /// <summary>Before the control.</summary>
    public void AddBadge(string text)
    {
        badgePlace.Active = true;
        KDRBadge badge = KDRBadge.Attach(badgePlace, useDefaultText: false)!;
        badge.SetPosition(Anchor.Centre);
        badge.SetContent(text);
        // Measured only after SetContent, since the width depends on the text. The place starts as
        // a square of badge height and must grow for longer texts.
        badgePlace.Width = badge.WishOn(0).Preferred;
    }

    public override void RemoveBadgeFromButton()
    {
        badgePlace.Active = false;
        KDRBadge.Remove(badgePlace);
    }

    internal override void ShowPlace(bool isFirst, bool isLast)
    {
        // The line lies on the upper edge and parts the row from the one above, which the first
        // row doesn't have.
        line.Active = !isFirst;
        // A lone row is first and last at once and gets Top | Bottom; a row in the middle gets
        // None.
        button.RoundedCorners = (isFirst ? Corners.Top : Corners.None) | (isLast ? Corners.Bottom : Corners.None);
    }

    /// <summary>Puts something at the right end of the row.</summary>
    protected V AddControl<V>(V control) where V : Element => row.Add(control);

    protected virtual void OnRowClicked() => Model.onSelected?.Invoke();

    /// <summary>Keeps its width; the name gives way.</summary>
    protected sealed class ValueLabel : Label
    {
        /// <summary>
        /// Axis 0 is the width: its wish is made anew from the preferred value alone. The height
        /// stays as Label measures it.
        /// </summary>
        protected override Wish Measure(int axis) => axis == 0 ? new(base.Measure(axis).Preferred) : base.Measure(axis);
    }
}

public sealed class KDRListViewEntryViewLink : KDRListViewEntryViewSettingBase<KDRListViewEntryModelLink>
{
    private readonly Label value;
    private readonly Icon card;
    private readonly LatePicture picture;
    /// <summary>
    /// The path from the last populate, by which an unchanged picture is recognised.
    /// </summary>
    private string shownPath = "";

    public KDRListViewEntryViewLink()
    {
        value = AddControl(new ValueLabel { Style = Typography.RowValue, Tone = Tones.TextSoft, ReadsTags = false });
        // A square as high as the row less the inset above and below.
        card = AddControl(new Icon { Size = new(Metrics.RowHeight - 2 * Metrics.RowInset) });
        picture = AddControl(new LatePicture { Size = card.Size, Corner = Metrics.ThumbnailCorner });
        AddControl(new Icon { Art = "icons/next", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft });
    }

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        // The delegate is asked only here, so a changed value appears with the next populate.
        value.Text = Model.getValue?.Invoke() ?? "";
        value.Active = value.Text.Length > 0;
        // The path chooses the view: one that begins with "cards/" goes to the icon, another one
        // to the picture, and an empty or missing one hides both.
        string path = Model.getPicture?.Invoke() ?? "";
        bool isCard = path.StartsWith("cards/", StringComparison.Ordinal); // which has round corners of its own
        (card.Active, picture.Active) = (isCard, !isCard && path.Length > 0);
        card.Art = isCard ? path : "";
        if (Path.HasExtension(path)) picture.ShowWhole(path); // another photo may have its name
        else if (picture.Active && path != shownPath) picture.Show(path);
        shownPath = path;
    }
}

public sealed class KDRListViewEntryViewStat : KDRListViewEntryViewSettingBase<KDRListViewEntryModelStat>
{
    private readonly Label statLabel;

    public KDRListViewEntryViewStat()
    {
        MinHeight = Metrics.StatRowHeight;
        nameLabel.Style = Typography.RowText;
        statLabel = AddControl(new ValueLabel { Style = Typography.StatValue, Tone = Tones.Text, Align = Anchor.Right });
    }

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        // Unlike a link's optional getValue, stat is called without a check, so the model must
        // have it.
        statLabel.Text = Model.stat();
    }
}

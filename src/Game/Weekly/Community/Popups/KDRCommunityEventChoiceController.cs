/*
 * Lets the player pick one variant of the event and confirm it. The elements build an item view
 * for each variant, and the controller holds the selection and passes it to every layout after
 * each tap. Nothing reaches the event's data until Done is pressed; then the variant is stored and
 * the next popup in the queue is tried.
 */
using static Game.EngineServices.LocKey.KDR;
using static Game.Weekly.KDRCommunityEventAudioType;

namespace Game.Weekly;

/// <summary>A variant with its pictures, framed while it is chosen.</summary>
public sealed class KDRCommunityEventChoiceItemView : KDRButton
{
    private const float PictureHeight = 240;

    private readonly Box ground;
    private readonly Element checkMark;

    public KDRCommunityEventChoiceItemView(KDRCommunityEventVariant offered)
    {
        variant = offered;
        MinHeight = PictureHeight + 2 * Metrics.RowPadding;
        var resources = KDRCommunityEventTextureLoader.ForTheme(PictureHeight);
        resources.Load(variant.GetPreviewDefinitionsForRewards(includeNulls: false));
        ground = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = Tones.Raised });
        ground.Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding), Spacing = Metrics.RowSpacing,
            Children =
            [
                resources,
                new Label { Text = variant.displayName, Style = Typography.Button, Tone = Tones.Text, FlexibleWidth = 1, Wraps = true },
                checkMark = new Icon { Art = "icons/check", Size = new(Metrics.Icon), Tone = Tones.AccentText },
            ],
        });
        // Gives the frame and the check mark their unselected look; it must follow the assignments
        // above because Toggle uses both fields.
        Toggle(selected: false);
    }

    public KDRCommunityEventVariant variant { get; }

    public void Toggle(bool selected)
    {
        // Only the opacity changes, so the icon remains in the row whether or not the variant is
        // chosen.
        checkMark.Opacity = selected ? 1 : 0;
        (ground.BorderTone, ground.BorderWidth) = selected ? (ButtonLook.Green.Normal, Metrics.PictureFrame) : (Tones.Line, Metrics.LineWidth);
    }

    protected override void ShowState(ControlState state, bool instantly) => ground.Tone = Tones.Ground(state, Tones.Raised);
}

/// <summary>
/// Holds no selection of its own: SetSelectedVariant redraws everything from the variant it is
/// given, and null stands for none.
/// </summary>
public sealed class KDRCommunityEventChoiceElements : KDRCommunityEventElementsBase
{
    public KDRCommunityEventChoiceElements(KDRCommunityEventData data)
        : base(KDRLocalization.Get(COMMUNITY_EVENTS_CHOICE_POPUP_TITLE), KDRLocalization.Get(COMMUNITY_EVENTS_CHOICE_POPUP_BODY))
    {
        Column list = AddPart(new Column { Spacing = Metrics.RowGap });
        // Adding to the column returns the view, so one pass both fills the column and collects
        // the views for the controller.
        choiceViews = data.eventDefinition.variants.ConvertAll(variant => list.Add(new KDRCommunityEventChoiceItemView(variant)));
        buttonDone.Text = KDRLocalization.Get(COMMUNITY_EVENTS_CHOICE_POPUP_BUTTON);
        // Done starts disabled and is enabled only by a choice, which is why the controller can
        // count on a selection when it is pressed.
        SetSelectedVariant(null);
    }

    public List<KDRCommunityEventChoiceItemView> choiceViews { get; }

    public void SetSelectedVariant(KDRCommunityEventVariant? variant)
    {
        foreach (KDRCommunityEventChoiceItemView view in choiceViews) view.Toggle(view.variant == variant);
        buttonDone.Interactable = variant is not null;
    }
}

/// <summary>The player chooses the theme that he plays for.</summary>
public sealed class KDRCommunityEventChoiceController(KDRCommunityEventManager manager, KDRCommunityEventData data)
    : KDRCommunityEventControllerBase<KDRCommunityEventChoiceElements>(KDRCommunityEventPopupType.Choice, () => new(data))
{
    /// <summary>
    /// Kept here and not in the elements, so that the layouts share one selection.
    /// </summary>
    private KDRCommunityEventVariant? selected;

    protected override void SetUp(KDRCommunityEventChoiceElements elements) =>
        elements.choiceViews.ForEach(view => view.Clicked = () => HandleVariantClicked(view.variant));

    protected override void HandleDoneButtonClicked()
    {
        base.HandleDoneButtonClicked();
        // The choice must be stored before the queue is asked, or the choice popup would still be
        // due and open again. The base call has already dismissed this one.
        manager.OnVariantChosen(selected?.variantId);
        manager.AttemptToShowNextPopupInQueue(enableUnlockPopup: true);
    }

    protected override void PlayDoneButtonAudio() => KDRCommunityEventManager.PlayAudio(PickChoiceConfirmation);

    private void HandleVariantClicked(KDRCommunityEventVariant variant)
    {
        // Tapping the chosen variant again clears it: A, then A gives null and disables Done,
        // while A, then B gives B.
        selected = selected == variant ? null : variant;
        KDRCommunityEventManager.PlayAudio(selected is null ? PickChoiceCheckboxOff : PickChoiceCheckboxOn);
        ForEachLayout(elements => elements.SetSelectedVariant(selected));
    }
}

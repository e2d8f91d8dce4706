/*
 * Gives the event's popups a common panel and a common way to close. The elements class builds the
 * panel, and subclasses put their own parts in the middle with AddPart. The controller connects
 * Done in every layout during Init and then calls SetUp for what a popup adds. A press on Done is
 * reported, heard and then dismisses the popup; subclasses extend that by overriding
 * HandleDoneButtonClicked.
 */
namespace Game.Weekly;

public interface KDRICommunityEventController : KDRIPresentableUIView
{
    /// <summary>None leaves the usual sound.</summary>
    KDRCommunityEventAudioType GetAlternativeWindowInAudioHook();
}

/// <summary>What the popups share: a title, a text, what the popup adds, and one or two buttons.</summary>
public abstract class KDRCommunityEventElementsBase : PanelElements
{
    protected const float ThemePictureHeight = 300;

    private readonly Column middle;
    private readonly ButtonRow buttons;

    /// <summary>
    /// The panel is complete before a subclass constructor's body runs, so buttonDone, AddPart and
    /// AddActionButton can be used there.
    /// </summary>
    protected KDRCommunityEventElementsBase(string title, string text) => Panel = new()
    {
        Children =
        [
            new Label { Text = title, Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
            new Label { Text = text, Style = Typography.Body, Tone = Tones.TextSoft, Align = Anchor.Centre, Wraps = true },
            middle = new Column { Spacing = Metrics.GroupGap, Padding = new(0, Metrics.RowGap) },
            buttons = new ButtonRow { Children = [buttonDone = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green }] },
        ],
    };

    public KDRTMPButton buttonDone { get; }

    public virtual void DoUpdate(KDRTimeVals timeVals) { }

    /// <summary>
    /// Returns the part, so that a caller can keep it or go on with it in the same expression.
    /// </summary>
    protected T AddPart<T>(T part) where T : Element => middle.Add(part);

    protected void AddPicturesOfTheme(KDRCommunityEventData data) =>
        AddPart(KDRCommunityEventTextureLoader.ForTheme(ThemePictureHeight)).Load(data.GetPreviewDefinitionsForSelectedVariants(includeNulls: false));

    /// <summary>Done becomes the grey choice beside it.</summary>
    protected KDRTMPButton AddActionButton(LocKey.KDR text)
    {
        (buttonDone.Text, buttonDone.Look) = (KDRLocalization.Get(LocKey.KDR.CLOSE), ButtonLook.Grey);
        // The button comes without a handler; whoever adds it has to set Clicked.
        return buttons.Add(new KDRTMPButton { Text = KDRLocalization.Get(text), Look = ButtonLook.Green });
    }
}

/// <summary>Each is made for one showing, and only its buttons close it.</summary>
public abstract class KDRCommunityEventControllerBase<T>(KDRCommunityEventPopupType popupType, Func<T> build) : PopupController<T>(build), KDRICommunityEventController
    where T : KDRCommunityEventElementsBase
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            // Set before SetUp, so a subclass can still put another handler in its place.
            elements.buttonDone.Clicked = HandleDoneButtonClicked;
            SetUp(elements);
        });
    }

    public virtual KDRCommunityEventAudioType GetAlternativeWindowInAudioHook() => KDRCommunityEventAudioType.None;

    /// <summary>
    /// Only the layout on display is updated; a popup that changes over time can't rely on the
    /// others being current.
    /// </summary>
    public override void DoUpdate(KDRTimeVals timeVals) => currentlyDisplayedElement.DoUpdate(timeVals);

    protected virtual void SetUp(T elements) { }

    protected virtual void HandleDoneButtonClicked()
    {
        // This path always reports the plain button, so a popup with an action button has to
        // report that press itself.
        KDRCommunityEventAnalytics.DidClickPopupButton(popupType, isActionButton: false);
        PlayDoneButtonAudio();
        Dismiss();
    }

    protected virtual void PlayDoneButtonAudio() => UISounds.Play(hooks => hooks.defaultButtonTapSound);
}

namespace Game.Services;

/// <summary>A title and a text, and below them what a subclass adds.</summary>
public abstract class DataRightsElements : PanelElements
{
    protected DataRightsElements() => Panel = Content = new()
    {
        BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
        Children =
        [
            new Column
            {
                Spacing = Metrics.TextGap,
                Children = [titleText = Centred(Typography.PanelTitle, Tones.Text), mainText = Centred(Typography.Body, Tones.TextSoft)],
            },
        ],
    };

    public Label titleText { get; }
    public Label mainText { get; }

    protected Panel Content { get; }

    protected static Label Centred(TextStyle style, Tone tone) => new() { Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true, ReadsTags = false };

    protected static KDRTMPButton Button(LocKey.KDR text, ButtonLook look) => new() { Text = KDRLocalization.Get(text), Look = look };
}

/// <summary>A click beside these panels doesn't close them; the back key does.</summary>
public abstract class DataRightsController<T>(Func<T> elements) : PopupController<T>(elements) where T : DataRightsElements
{
    public override bool backKeyDismissesView => true;

    public void SetTitleText(string text) => ForEachLayout(layout => layout.titleText.Text = text);

    public void SetMainText(string text) => ForEachLayout(layout => layout.mainText.Text = text);
}

public sealed class KDRUserDataRightsRevokedElements : DataRightsElements;

/// <summary>The last word after a deletion. It stays, since nothing of this run can be saved any more.</summary>
public sealed class KDRUserDataRightsRevokedController() : DataRightsController<KDRUserDataRightsRevokedElements>(() => new())
{
    public override bool backKeyDismissesView => false;

    /// <summary>The end of an event clears all screens away.</summary>
    public override void ViewWasDismissed() => Stage.Post(() => KDRUIManager.instance?.ShowView(this, addTweenIfMissing: false));
}

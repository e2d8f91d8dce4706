/*
 * Builds a panel from a picture, a title, a scrolling text and the subclass's buttons. A click on
 * the text looks up the link under the pointer and hands it to FollowLink, which asks for the
 * matching legal page through PageWanted.
 */
namespace Game.Services;

/// <summary>What the panels of the consent screen share: a title, a text with links, and buttons. They are in English in every language.</summary>
public abstract class ConsentPopup : PanelElements
{
    private const string TEXT_LINK_TOS = "TOS", TEXT_LINK_PP = "PP";

    private readonly MessageBoxPicture picture = new();

    protected ConsentPopup(LocKey.KDR title, LocKey.KDR text, params KDRTMPButton[] buttons)
    {
        Panel = Content = new()
        {
            Spacing = Metrics.GroupGap,
            Children =
            [
                picture,
                new Label { Text = English(title), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
                Body = new ScrollingText(),
                new ButtonRow { Children = buttons },
            ],
        };
        picture.Show(MessageBoxPictures.Build(MessageBoxPictures.Kings));
        RoomAbove = picture.Rise;
        // The data-use text is put in for {1} first, so that the formatter gets it as part of the
        // whole.
        AppNameStringFormatter.SetFormatedString(Body.Label, English(text).Replace("{1}", English(LegalPage.DataUse)));
        Body.Label.TakesInput = true;
        Body.Label.Clicked = () => FollowLink(Body.Label.LinkAt(Stage.Pointer.Position));
    }

    /// <summary>
    /// The panel opens no page itself. While this is null, clicks on the links have no effect.
    /// </summary>
    public Action<LegalPage>? PageWanted { get; set; }

    public ScrollingText Body { get; }

    protected Panel Content { get; }

    protected static KDRTMPButton Button(LocKey.KDR text, ButtonLook look, Action clicked) => new() { Text = English(text), Look = look, Clicked = clicked };

    /// <summary>
    /// A link other than these two, or null, is ignored, so a subclass with more links has to
    /// override this.
    /// </summary>
    protected virtual void FollowLink(string? link)
    {
        if (link == TEXT_LINK_TOS) OnTermsOfServiceClicked();
        else if (link == TEXT_LINK_PP) OnPrivacyPolicyClicked();
    }

    protected void OnTermsOfServiceClicked() => PageWanted?.Invoke(LegalPage.TermsOfService);

    protected void OnPrivacyPolicyClicked() => PageWanted?.Invoke(LegalPage.PrivacyPolicy);

    private static string English(LocKey.KDR key) => KDRLocalization.GetEnglishString(key);
}

/*
 * Shows the status of an export request with its claim code, and a button to the results page
 * where there is one. The caller sets status and code and then shows the view, which wires up the
 * buttons in ViewWillBeShown.
 */
namespace Game.Services;

public sealed class KDRUserDataRightsRequestStatusElements : DataRightsElements
{
    public KDRUserDataRightsRequestStatusElements()
    {
        titleText.Text = KDRLocalization.Get(LocKey.KDR.GDPR_PORTABILITY_HEADER);
        mainText.Text = KDRLocalization.Get(LocKey.KDR.GDPR_PORTABILITY_STATUS_BODY);
        Content.Add(new Column
        {
            Spacing = Metrics.TextGap,
            Children = [statusText = Centred(Typography.ScreenTitle, Tones.AccentText), claimCodeText = Centred(Typography.RowTitle, Tones.Text)],
        });
        claimCodeText.MostLines = 2;
        Content.Add(new ButtonRow
        {
            Children = [urlButton = Button(LocKey.KDR.GDPR_PORTABILITY_OPEN_PAGE, ButtonLook.Grey), doneButton = Button(LocKey.KDR.DONE, ButtonLook.Green)],
        });
    }

    public Label statusText { get; }
    public Label claimCodeText { get; }
    public KDRTMPButton urlButton { get; }
    public KDRTMPButton doneButton { get; }
}

/// <summary>How far the copy of the player's data is, and the code by which he claims it.</summary>
public sealed class KDRUserDataRightsRequestStatusController() : DataRightsController<KDRUserDataRightsRequestStatusElements>(() => new())
{
    public void SetStatusText(string text) => ForEachLayout(layout => layout.statusText.Text = text);

    public void SetClaimCode(string code) => ForEachLayout(layout => layout.claimCodeText.Text = code);

    public override void ViewWillBeShown() => ForEachLayout(layout =>
    {
        layout.doneButton.Clicked = Dismiss;
        // HasResultsWebSite depends on the claim code the manager has stored, not on the one shown
        // here, so the code must be stored before the view is shown.
        layout.urlButton.Active = KDRUserDataRightsManager.instance is { HasResultsWebSite: true };
        // The manager is looked up at the click, and without one the click does nothing.
        layout.urlButton.Clicked = () => KDRUserDataRightsManager.instance?.GoToPortabilityResultsWebSite();
    });
}

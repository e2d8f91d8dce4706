/*
 * Lets the player opt out of the sale of his data with a check box. The box starts from the stored
 * choice, and Dismiss compares the two and, if they differ, stores the new one and tells the ads
 * and the data-rights manager.
 */
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.Services;

public sealed class KDRUserDataRightsOptOutElements : DataRightsElements
{
    public KDRUserDataRightsOptOutElements()
    {
        titleText.Text = KDRLocalization.Get(LocKey.KDR.CCPA_CALIFORNIA_RIGHTS_TITLE);
        mainText.Text = LegalPage.WithDataUse(KDRLocalization.Get(LocKey.KDR.CCPA_CALIFORNIA_RIGHTS_BODY));
        optOutButton = Content.Add(new CheckBoxRow { Text = KDRLocalization.Get(LocKey.KDR.CCPA_CALIFORNIA_OPT_OUT_RADIO) });
        doneButton = Content.Add(Button(LocKey.KDR.DONE, ButtonLook.Green));
    }

    public CheckBoxRow optOutButton { get; }
    public KDRTMPButton doneButton { get; }
}

/// <summary>Whether the player's data may be sold. Only what is chosen at the end counts, and only when it ends with Done.</summary>
public sealed class KDRUserDataRightsOptOutController() : DataRightsController<KDRUserDataRightsOptOutElements>(() => new())
{
    public override void ViewWillBeShown() =>
        ForEachLayout(layout => (layout.optOutButton.box.IsOn, layout.doneButton.Clicked) = (CCPA_HasUserOptedOut(), Dismiss));

    /// <summary>
    /// Calls the base method and so goes past the override below: leaving this way stores nothing.
    /// </summary>
    public override void ViewDismissedByClickingDimmer() => base.Dismiss();

    public override void Dismiss()
    {
        base.Dismiss();
        bool currentlyOptedOut = currentlyDisplayedElement.optOutButton.box.IsOn;
        if (currentlyOptedOut == CCPA_HasUserOptedOut()) return;
        // Stored before the manager is told, because it reads the flag for its analytics and for
        // the report to the service.
        if (currentlyOptedOut) CCPA_UserOptOut();
        else CCPA_UserOptIn();
        KDRAdManager.instance?.SetCCPAOptOutStatus(currentlyOptedOut);
        KDRUserDataRightsManager.instance?.OnCaliforniaRightsSettingChanged();
    }
}

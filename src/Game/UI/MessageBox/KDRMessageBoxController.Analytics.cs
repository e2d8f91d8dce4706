/*
 * Adds overloads of SetButton1 and SetButton2 that also report a click to the analytics. They set
 * up the button the plain way first and then append the report through Count.
 */
namespace Game.UI;

// buttons whose clicks are counted, after their actions
public partial class KDRMessageBoxController
{
    public KDRMessageBoxController SetButton1(
        string? labelText, string analyticsPopupName, string analyticsButtonName, Action? onClickAction, ButtonColor color) =>
        SetButton1(labelText, onClickAction, color).Count(elements => elements.button1, analyticsPopupName, analyticsButtonName);

    public KDRMessageBoxController SetButton2(
        string? labelText, string analyticsPopupName, string analyticsButtonName, Action? onClickAction, ButtonColor color) =>
        SetButton2(labelText, onClickAction, color).Count(elements => elements.button2, analyticsPopupName, analyticsButtonName);

    /// <summary>
    /// This must follow SetButton, which assigns Clicked and would wipe out a report added earlier.
    /// Being appended, the report is sent after the box has closed and the action has run.
    /// </summary>
    private KDRMessageBoxController Count(Func<KDRMessageBoxElements, KDRTMPButton> find, string popupName, string buttonName) =>
        With(elements => find(elements).Clicked += () => KDRAnalyticsManager.FirePopupClickedEvent(popupName, buttonName));
}

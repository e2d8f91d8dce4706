/*
 * Shows one of two heads, chosen in Populate by whether the current deal is a leagues game.
 * Populate comes before SetHeaderLabel, which writes to whichever head is active. An arrow press
 * only calls the listener given to Populate; the arrows change when SetArrowButtonInteraction is
 * called.
 */
namespace Game.Competition;

/// <summary>The head of a game's results: a title, or after a leagues game the tier. Results of two pages get arrows.</summary>
public sealed class ZRKResultsHeaderView : Row, KDRResultsController.IModularContent
{
    private readonly Label headerLabel;
    private readonly ZRKLeaguesResultsHeaderContentView leaguesHeaderContent;
    /// <summary>
    /// Both are null when the view was built without arrows, hence the null checks where they are
    /// used.
    /// </summary>
    private readonly KDRTMPButton? leftArrowButton, rightArrowButton;
    private Action<bool>? onArrowDownAction;

    public ZRKResultsHeaderView(bool hasArrowButtons = false)
    {
        (Align, Spacing) = (Anchor.Centre, Metrics.RowGap);
        if (hasArrowButtons) leftArrowButton = Add(Arrow("previous", isLeft: true));
        headerLabel = Add(new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, FlexibleWidth = 1 });
        leaguesHeaderContent = Add(new ZRKLeaguesResultsHeaderContentView { FlexibleWidth = 1 });
        if (hasArrowButtons) rightArrowButton = Add(Arrow("next", isLeft: false));
    }

    /// <param name="onArrow">Gets true for the left arrow.</param>
    public void Populate(Action<bool>? onArrow = null)
    {
        onArrowDownAction = onArrow;
        leaguesHeaderContent.Active = ZRKLeaguesManager.IsLeaguesEnabled() && ZRKLeaguesManager.instance!.IsCurrentDealLeaguesGame();
        headerLabel.Active = !leaguesHeaderContent.Active;
        if (leaguesHeaderContent.Active) leaguesHeaderContent.Populate();
        // Starts with the left arrow shown and the right one hidden.
        SetArrowButtonInteraction(leftPressed: false);
    }

    public void SetHeaderLabel(string text)
    {
        if (leaguesHeaderContent.Active) leaguesHeaderContent.SetHeaderLabel(text);
        else headerLabel.Text = text;
    }

    /// <summary>Only the arrow that leads back is seen.</summary>
    public void SetArrowButtonInteraction(bool leftPressed)
    {
        // After a press on the left arrow, true hides it and shows the right one; false does the
        // reverse.
        leftArrowButton?.Active = !leftPressed;
        rightArrowButton?.Active = leftPressed;
    }

    /// <summary>
    /// Lets a page be switched without a click on an arrow, by the same path that the arrows take.
    /// </summary>
    public void ControllerSwitchPage(bool leftPressed) => onArrowDownAction?.Invoke(leftPressed);

    private KDRTMPButton Arrow(string icon, bool isLeft) =>
        new() { Name = icon, IconOnly = $"icons/{icon}", Look = ButtonLook.Quiet, Clicked = () => ControllerSwitchPage(isLeft) };
}

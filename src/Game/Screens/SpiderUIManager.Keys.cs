namespace Game.Screens;

// What the keys do at the table. In the show after a won game they skip what a click would skip.
public partial class SpiderUIManager
{
    private double showMovedOnAt = double.NegativeInfinity;

    /// <summary>Who has sent the toolbar away by accident finds it with the back key, too. Who hurries through the show with that key sees
    /// each screen that follows before it closes.</summary>
    protected override void GoBack()
    {
        bool isShowInFront = IsShowInFront;
        double since = isShowInFront ? 0 : Stage.InputAfter - showMovedOnAt; // a frame may have taken long, and a key have waited
        if (isShowInFront) GameLogic.OnTouchStarted();
        else if (since < PopupShield.Seconds) return;
        else if (IsHUDSetToShow && !IsViewDisplayed()) SetToolbarShowing(true);
        else base.GoBack();
        if (since < 2 * PopupShield.Seconds) showMovedOnAt = Stage.Time.RealSeconds; // what comes next is new, too
    }

    private void FollowShowWithKeys()
    {
        if (!IsShowInFront) return;
        showMovedOnAt = Stage.Time.RealSeconds;
        if ((Stage.Keyboard.WentDown(Key.Space) || Stage.Keyboard.WentDown(Key.Enter)) && TakesBackKey) GameLogic.OnTouchStarted();
    }
}

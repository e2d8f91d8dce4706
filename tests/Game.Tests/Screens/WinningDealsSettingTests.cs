/*
 * Moves the slider of the menu for winnable deals and checks both the amount it stores and the
 * text it shows, with a local variable in place of the player's setting.
 */
using Game.Screens;
using Game.Tests.UI;

namespace Game.Tests.Screens;

public class WinningDealsSettingTests
{
    [Theory]
    [InlineData(0.004f, 0, "Choose each time")]
    [InlineData(0.15f, 0.15f, "15% of new deals")] // not 15.000001
    [InlineData(1, 1, "100% of new deals")]
    public void The_setting_follows_the_slider_in_whole_percents(float position, float stored, string text)
    {
        using var game = new UIGame();
        float amount = 0.5f;
        KDRWinningDealsSettingMenuController menu = game.UI.InstantiateMultiLayoutUI(() => new KDRWinningDealsSettingMenuController());
        menu.SetWinningDealsSettingAccessors(() => amount, value => amount = value);
        game.UI.ShowView(menu);
        Assert.NotNull(game.Game.Play(0.5f).FindShown("50% of new deals"));
        menu.currentlyDisplayedElement.slider.Value = position;
        // The position is rounded to whole percents: 0.004 is 0.4%, which becomes 0 and so reads
        // as choosing each time.
        Assert.Equal(stored, amount);
        Assert.NotNull(game.Game.FindShown(text));
    }
}

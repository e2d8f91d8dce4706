/*
 * Checks that a box keeps its tone but takes a new colour when the theme switches, and that the
 * flash of a button follows its curve.
 */
using Engine.Widgets;
using Game.UI;

namespace Game.Tests.UI;

public class ThemeTests
{
    [Fact]
    public void Switching_to_dark_mode_changes_the_colours_of_what_is_shown()
    {
        using var game = new HeadlessGame();
        var box = new Box { Tone = Tones.Surface };
        Assert.Equal(Color.Hex("#FBF8F0"), box.Color);
        Theme.Current.Switch(toDark: true);
        Assert.Equal(Color.Hex("#262C33"), box.Color);
    }

    /// <summary>
    /// Light rises evenly to 1 at 0.2, falls as fast to 0 at 0.4 and stays dark: 0.3 is halfway
    /// down, hence 0.5.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 0.25f)]
    [InlineData(0.1f, 0.5f)]
    [InlineData(0.2f, 1)]
    [InlineData(0.3f, 0.5f)]
    [InlineData(0.4f, 0)]
    [InlineData(0.7f, 0)]
    public void A_button_that_calls_for_a_press_lights_up_and_rests(float shareOfCycle, float light) =>
        Assert.Equal(light, KDRImageFlasher.Intensity(shareOfCycle, fullIntensityTime: 0.2f), 0.001f);
}

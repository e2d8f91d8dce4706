using Game.UI;

namespace Game.Tests.UI;

public class ThemeTests
{
    [Fact]
    public void Switching_to_dark_mode_fades_all_colours()
    {
        using var game = new HeadlessGame();
        Assert.Equal(Color.Hex("#FBF8F0"), Tones.Surface.Now);
        int changes = 0;
        Theme.Current.Changed += () => changes++;

        Theme.Current.Switch(toDark: true);
        game.Play(0.2f);
        Assert.InRange(Tones.Surface.Now.R, Color.Hex("#262C33").R + 0.1f, Color.Hex("#FBF8F0").R - 0.1f);
        game.Play(0.2f);
        Assert.Equal(Color.Hex("#262C33").Packed, Tones.Surface.Now.Packed);

        int fadeChanges = changes;
        game.Play(0.1f);
        Assert.Equal(fadeChanges, changes);
    }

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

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
}

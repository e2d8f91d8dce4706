/*
 * Takes screenshots of a 40 by 30 window and reads them back: a multiplier of 2 doubles both
 * sides, while the camera's picture keeps the window's size.
 */
using Engine.Desktop;

namespace Game.Tests.CardGame;

public class ScreenshotTests
{
    [Fact]
    public void A_screenshot_is_a_picture_of_the_wanted_size()
    {
        using var game = new HeadlessGame(40, 30, display: new OffscreenGraphics());
        KDRUtil.TakeScreenshot("window.png", sizeMultiplier: 2);
        KDRUtil.TakeScreenshot(game.Add(new Camera()), "camera.png");
        Assert.Equal([(80, 60), (40, 30)], [SizeOf("window.png"), SizeOf("camera.png")]);

        // A picture that cannot be loaded counts as (0, 0) and fails the comparison.
        static (int, int) SizeOf(string name) => KDRFileAssetLoader.LoadTexture(name).asset is { } picture ? (picture.Width, picture.Height) : default;
    }
}

/*
 * Checks how the interface picks one of several layouts by device, orientation and shape of the
 * window, and how it converts pixels to canvas units. Screen is a minimal view that gets its
 * prefabs from the test; each prefab pairs a layout type with a function that builds the Elements
 * for it. The current layout and the safe area are static in KDRUIManager, so a UIGame has to be
 * created before they are read.
 */
using Game.UI;
using static Game.UI.KDRLayout;

namespace Game.Tests.UI;

public class MultiLayoutTests
{
    private sealed class Elements(string name, LayoutDevices device, LayoutOrientations orientation) : KDRMultiLayoutElementBase
    {
        public static KDRLayoutPrefab<Elements> Prefab(string name, LayoutDevices device, LayoutOrientations orientation) =>
            new(new(device, orientation), () => new(name, device, orientation) { Name = name, layoutType = new(device, orientation) });

        public override string ToString() => $"{name} {device} {orientation}";
    }

    private sealed class Screen(params KDRLayoutPrefab<Elements>[] prefabs) : KDRMultiLayoutUI<Elements>(prefabs);

    [Theory]
    [InlineData(2048, 1536, LayoutOrientations.Landscape, LayoutAspectRatios.FourThree)]
    [InlineData(2732, 2048, LayoutOrientations.Landscape, LayoutAspectRatios.FourThree)]
    [InlineData(1280, 800, LayoutOrientations.Landscape, LayoutAspectRatios.SixteenNine)]
    [InlineData(1000, 1000, LayoutOrientations.Landscape, LayoutAspectRatios.FourThree)]
    [InlineData(1080, 2340, LayoutOrientations.Portrait, LayoutAspectRatios.SixteenNine)]
    public void The_window_decides_the_layout(int width, int height, LayoutOrientations orientation, LayoutAspectRatios ratio)
    {
        // The rows fix where the ratio changes: 2732 by 2048 is 1.33 and counts as four to three,
        // 1280 by 800 is 1.6 and counts as sixteen to nine. A square window is landscape.
        using var game = new UIGame(width, height);
        Assert.Equal((orientation, ratio), (KDRUIManager.currentLayout.orientation, KDRUIManager.currentLayout.aspectRatio));
    }

    [Fact]
    public void Turning_the_window_switches_to_the_set_that_fits_and_other_devices_get_none()
    {
        using var game = new UIGame(1280, 800);
        var screen = game.UI.InstantiateMultiLayoutUI(() => new Screen(
            Elements.Prefab("wide", LayoutDevices.Tablet, LayoutOrientations.Landscape),
            Elements.Prefab("high", LayoutDevices.Any, LayoutOrientations.Portrait),
            Elements.Prefab("phone", LayoutDevices.Phone, LayoutOrientations.Any)));
        // The set for phones is never built here, while the one for any device is. The order
        // differs from that of the prefabs, and the last assertion relies on it.
        Assert.Equal(["high", "wide"], screen.GetInstancedLayouts().Select(set => set.Name));
        Assert.Equal("wide", screen.currentlyDisplayedElement.Name);

        game.Game.Resize(800, 1280);
        // The screen is told of the new size by hand. Both sets exist already, so only their
        // activity has to change.
        screen.HandleScreenSizeChanged(KDRUIManager.currentLayout);
        Assert.Equal("high", screen.currentlyDisplayedElement.Name);
        Assert.Equal([true, false], screen.GetInstancedLayouts().Select(set => set.Active));
    }

    [Fact]
    public void The_canvas_and_its_safe_area_are_counted_in_canvas_units()
    {
        using var game = new UIGame(1080, 2340, new Insets(0, 0, 0, Top: 100));
        // The short side always measures 2048 units here: 1080 / 2048 gives the factor 0.5273,
        // 2340 / 0.5273 the height 4437.3, and the inset of 100 pixels becomes 189.6.
        Assert.Equal(new Vector2(2048, 4437.3f), game.UI.GetCanvasSize(), new Near());
        Assert.Equal(0.5273f, game.UI.GetCanvasScaleFactor().X, 4);
        Assert.Equal(189.6f, KDRUIManager.safeAreaTopOffset, 1);

        var screen = game.UI.InstantiateMultiLayoutUI(() => new Screen(
            new KDRLayoutPrefab<Elements>(new(), () => new("", LayoutDevices.Any, LayoutOrientations.Any) { constrainToSafeArea = true })));
        Assert.Equal(4437.3f - 189.6f, screen.Height, 0.1f);
    }

    private sealed class Near : IEqualityComparer<Vector2>
    {
        public bool Equals(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.1f;
        /// <summary>
        /// Values that count as equal must share a hash code, and with a tolerance only a constant
        /// can guarantee that.
        /// </summary>
        public int GetHashCode(Vector2 value) => 0;
    }
}

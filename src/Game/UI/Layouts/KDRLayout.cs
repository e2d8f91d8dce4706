/*
 * Compares two layouts on four independent axes: IsMatch asks the four instance checks, and each
 * of these passes its two values as integers to Share, which holds the one matching rule.
 */
namespace Game.UI;

/// <summary>Which screens a set of elements serves, or which screen there is now. The values are bits, so that one
/// set can serve several; a negative value means any.</summary>
public sealed class KDRLayout(
    KDRLayout.LayoutDevices device = KDRLayout.LayoutDevices.Any,
    KDRLayout.LayoutOrientations orientation = KDRLayout.LayoutOrientations.Any,
    KDRLayout.LayoutAspectRatios aspectRatio = KDRLayout.LayoutAspectRatios.Any,
    KDRLayout.LayoutPlatforms platform = KDRLayout.LayoutPlatforms.Any)
{
    [Flags]
    public enum LayoutDevices { Any = -1, Phone = 1, Tablet = 2 }

    [Flags]
    public enum LayoutOrientations { Any = -1, Portrait = 1, Landscape = 2 }

    [Flags]
    public enum LayoutAspectRatios { Any = -1, FourThree = 1, SixteenNine = 2 }

    [Flags]
    public enum LayoutPlatforms { Any = -1, iOS = 1, Android = 2 }

    public LayoutDevices device { get; set; } = device;

    public LayoutOrientations orientation { get; set; } = orientation;

    public LayoutAspectRatios aspectRatio { get; set; } = aspectRatio;

    public LayoutPlatforms platform { get; set; } = platform;

    /// <summary>
    /// A null on either side is no match, and a single axis without a common bit rejects the pair.
    /// The order of the two arguments makes no difference.
    /// </summary>
    public static bool IsMatch(KDRLayout? a, KDRLayout? b) =>
        a is not null && b is not null
        && a.IsDeviceMatch(b.device) && a.IsOrientationMatch(b.orientation)
        && a.IsAspectRatioMatch(b.aspectRatio) && a.IsPlatformMatch(b.platform);

    public bool IsDeviceMatch(LayoutDevices other) => Share((int)device, (int)other);

    public bool IsOrientationMatch(LayoutOrientations other) => Share((int)orientation, (int)other);

    public bool IsAspectRatioMatch(LayoutAspectRatios other) => Share((int)aspectRatio, (int)other);

    public bool IsPlatformMatch(LayoutPlatforms other) => Share((int)platform, (int)other);

    /// <summary>
    /// A negative number on either side matches everything. Otherwise one common bit is enough:
    /// Phone | Tablet (3) against Tablet (2) leaves 2, a match, while Phone (1) against Tablet (2)
    /// leaves 0, none.
    /// </summary>
    private static bool Share(int a, int b) => a < 0 || b < 0 || (a & b) != 0;
}

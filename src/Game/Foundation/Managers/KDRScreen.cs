namespace Game.Foundation;

/// <summary>The window's size in pixels.</summary>
public static class KDRScreen
{
    public static int width => (int)Stage.Current.WindowSize.X;

    public static int height => (int)Stage.Current.WindowSize.Y;
}

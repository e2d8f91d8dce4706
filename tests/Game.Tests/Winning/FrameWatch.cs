using Engine.Desktop;

namespace Game.Tests.Winning;

/// <summary>Compares the pictures of neighbouring frames. What vanishes, appears or changes place between two of them changes many
/// parts of the window at once.</summary>
internal sealed class FrameWatch(HeadlessGame game)
{
    private const int PartSize = 16, ClearChange = 24; // pixels, and the mean difference of a part, of 255

    private Texture last = Take(game);

    /// <summary>For a game that is watched. It draws nothing while nobody looks.</summary>
    public static OffscreenGraphics CreateDisplay() => new() { SkipsFrames = true };

    /// <summary>In how many parts the next frame clearly differs.</summary>
    public int CountChanges() => MeasureChanges().Count(change => change > ClearChange);

    /// <summary>By how much the next frame differs in each part, of 255.</summary>
    public float[] MeasureChanges()
    {
        Texture next = Take(game.RunFrame());
        int columns = next.Width / PartSize;
        var changes = new float[columns * (next.Height / PartSize)];
        for (int i = 0; i < next.Width * next.Height; i++)
        {
            (int y, int x) = Math.DivRem(i, next.Width);
            changes[y / PartSize * columns + x / PartSize] += Math.Abs(next.Pixels![4 * i] - last.Pixels![4 * i]) / (float)(PartSize * PartSize);
        }
        last = next;
        return changes;
    }

    private static Texture Take(HeadlessGame game)
    {
        game.Stage.Painter.FinishPictures();
        return game.Stage.Painter.TakePicture();
    }
}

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
        Texture before = last;
        last = Take(game.RunFrame());
        return MeasureParts(i => Math.Abs(last.Pixels![i] - before.Pixels![i]));
    }

    /// <summary>How bright each part of the next frame is, of 255.</summary>
    public float[] MeasureLight()
    {
        last = Take(game.RunFrame());
        return MeasureParts(i => last.Pixels![i]);
    }

    /// <param name="measure">Gets the place of a pixel's first colour.</param>
    private float[] MeasureParts(Func<int, int> measure)
    {
        int columns = last.Width / PartSize;
        var parts = new float[columns * (last.Height / PartSize)];
        for (int i = 0; i < last.Width * last.Height; i++)
        {
            (int y, int x) = Math.DivRem(i, last.Width);
            parts[y / PartSize * columns + x / PartSize] += measure(4 * i) / (float)(PartSize * PartSize);
        }
        return parts;
    }

    private static Texture Take(HeadlessGame game)
    {
        game.Stage.Painter.FinishPictures();
        return game.Stage.Painter.TakePicture();
    }
}

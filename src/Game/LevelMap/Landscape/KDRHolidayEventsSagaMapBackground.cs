/*
 * Paints a holiday's landscape behind the levels. UpdateBackgroundWithConfigData supplies the
 * scenery, and UpdateMaterialOffset moves it by a fraction of the levels' movement. Draw works out
 * which rows the view needs and paints ridges, then props, then the garland, so later layers cover
 * earlier ones. Ridges and props share one scrolling height, while the garland depends only on the
 * free area and so stays put.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>Rolling hills with their props, which drift slowly as the levels scroll, under a garland that hangs still.</summary>
public class KDRHolidayEventsSagaMapBackground : KDREventsHubSagaMapBackground
{
    private const float scrollSpeed = 0.1f; // of the levels' speed
    private const float CrestWidth = 2400, CrestHeight = 200, CrestStep = Scenery.PlotHeight / 2, CrestShift = 1000, Overlap = 4;
    private const float GarlandWidth = 600, GarlandHeight = 160, GarlandFrom = 420;

    private static readonly string[] RidgeColors = ["ridge1", "ridge2", "ridge3", "ridge2"];

    private readonly SceneryPainter scenery = new();

    /// <summary>
    /// Null keeps the scenery there is, so a config of another kind changes nothing. Until a first
    /// one arrives, Draw paints nothing.
    /// </summary>
    public Scenery? backgroundSprite { get; set => Set(ref field, value ?? field, Change.Look); }

    /// <summary>How far the hills have moved up, in canvas units.</summary>
    public float textureOffset { get; private set => Set(ref field, value, Change.Look); }

    public override void UpdateBackgroundWithConfigData(KDREventsHubSagaMapConfigData config) =>
        backgroundSprite = (config as KDRHolidayEventsSagaMapConfigData)?.backgroundSprite;

    /// <summary>
    /// The offset is added up, so each call must pass the latest movement and not the total.
    /// </summary>
    public override void UpdateMaterialOffset(float offset) => textureOffset += offset * MapMetrics.WorldUnit * scrollSpeed;

    protected override void Draw(Painter painter)
    {
        if (backgroundSprite is not { } landscape) return;
        Rect view = Rect;
        float height = textureOffset - Scenery.PlotHeight;
        scenery.Begin(painter, view);
        DrawRidges(landscape.Theme, view, height);

        // Rows go from one below the view's bottom edge to two past its top edge. The row number
        // can be negative, hence the Wrap when the plot is looked up.
        int lowest = (int)MathF.Floor((view.Bottom - height) / Scenery.PlotHeight) - 1;
        for (int row = lowest; height + (row - 2) * Scenery.PlotHeight < view.Top; row++)
            for (int column = 0; column < Scenery.Columns; column++)
                scenery.Add(landscape.PlotAt(Wrap(row, Scenery.Rows), column), height + row * Scenery.PlotHeight);
        scenery.Finish(landscape, height);
        DrawGarland(view);
    }

    /// <summary>From the top down; each is a crest, and plain colour as far as the next one may dip.</summary>
    private void DrawRidges(EventTheme theme, Rect view, float height)
    {
        // Starts with the first ridge whose foot is at or above the top edge and stops once even
        // the crest lies below the bottom edge.
        for (int row = (int)MathF.Ceiling((view.Top - height) / CrestStep); height + row * CrestStep + CrestHeight > view.Bottom; row--)
        {
            float foot = height + row * CrestStep;
            Color color = theme[RidgeColors[Wrap(row, RidgeColors.Length)]];
            // Reaches 4 units past its step at both ends, so that no gap shows between ridges.
            scenery.Draw(new PictureLayer("", new(0, foot - CrestStep / 2), new Vector2(view.Width, CrestStep + 2 * Overlap)) { Tint = color });
            var crest = new PictureLayer("parts/crest", default, new Vector2(CrestWidth + Overlap, CrestHeight)) { Tint = color };
            // Each row is shifted by a further 1000 units, so crests don't line up: rows 1, 2 and
            // 3 start 1000, 2000 and 600 left of the view. The start is never right of its edge,
            // so no gap opens there.
            for (float x = view.Left - Wrap(row * (int)CrestShift, (int)CrestWidth); x < view.Right; x += CrestWidth)
                scenery.Draw(crest, new(x + CrestWidth / 2, foot + CrestHeight / 2));
        }
    }

    private void DrawGarland(Rect view)
    {
        // The top edge lies 8 units above the free area's top.
        var garland = new PictureLayer("parts/garland", new(0, FreeArea.Top + 8 - GarlandHeight / 2), new Vector2(GarlandWidth, GarlandHeight));
        // Pieces are laid outwards in mirrored pairs, leaving the middle 840 units free. A view
        // whose right edge is at 420 or less gets none.
        for (float x = GarlandFrom; x < view.Right; x += GarlandWidth)
        {
            scenery.Draw(garland, new(x + GarlandWidth / 2, 0));
            scenery.Draw(garland, new(-x - GarlandWidth / 2, 0));
        }
    }

    /// <summary>
    /// Unlike plain %, it stays within 0 to count - 1 for negative values too: -1 with 4 gives 3.
    /// </summary>
    private static int Wrap(int value, int count) => (value % count + count) % count;
}

namespace Game.LevelMap;

/// <summary>The lengths of a level map, in canvas units.</summary>
public static class MapMetrics
{
    /// <summary>From one level up to the next.</summary>
    public const float LevelStep = 220;

    /// <summary>Speeds and margins of the scroller are counted in this.</summary>
    public const float WorldUnit = LevelStep / 1.5f;

    public const float Node = 160, NodeCentre = 0.72f * Node, Badge = 320;
    public const float CardWidth = 200, CardHeight = 280;
    public const float HeaderHeight = 124, SubheaderHeight = 88;

    private static readonly float[] Swing = [-100, 100, 300, 100, -100, -300];

    /// <summary>How far a level lies to the right of the map's middle.</summary>
    public static float Across(int level) => Swing[level % Swing.Length];
}

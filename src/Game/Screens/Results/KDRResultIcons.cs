namespace Game.Screens;

/// <summary>A plain win, or the crown of a solved daily challenge.</summary>
public enum KDRResultIcons
{
    Stars = 0,

    /// <summary>Solved on a later day.</summary>
    Crown = 1,

    /// <summary>Solved on its own day.</summary>
    JeweledCrown = 2,
    MultiplayerGameLost = 3,
    PuzzlePiece = 4,
    CrownPerfectLate = 5,
    CrownPerfectOnTime = 6,
}

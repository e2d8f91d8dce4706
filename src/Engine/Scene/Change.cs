namespace Engine.Scene;

/// <summary>What a write makes stale. Nothing is computed before somebody reads it.</summary>
[Flags]
public enum Change
{
    /// <summary>The picture only.</summary>
    Look = 1,

    /// <summary>Where things are, but no size.</summary>
    Place = 2 | Look,

    /// <summary>Sizes, and with them places.</summary>
    Size = 4 | Place,
}

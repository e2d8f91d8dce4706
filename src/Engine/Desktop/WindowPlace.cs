using System.Numerics;

namespace Engine.Desktop;

/// <summary>How the player left the window.</summary>
/// <param name="Size">In pixels, as it is when the window neither fills the screen nor is maximised; null before the first start.</param>
internal sealed record WindowPlace(Vector2? Size)
{
    public bool IsFullScreen { get; init; }

    public bool IsMaximized { get; init; }

    /// <summary>The size that it has when it does fill the screen or is maximised.</summary>
    public Vector2? Filling { get; init; }

    /// <summary>The size to which a window goes back that was turned for the game's orientation.</summary>
    public Vector2? BeforeTurn { get; init; }
}

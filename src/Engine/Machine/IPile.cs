using System.Numerics;

namespace Engine.Machine;

/// <summary>Things that lie on each other. A script finds the node by its name, and clicks or drags them.</summary>
public interface IPile
{
    int Count { get; }

    /// <summary>The screen point at which a person takes hold of so many from the top; for none, where he lets go of others.
    /// Null while that can't be done.</summary>
    Vector2? FindGrip(int count);
}

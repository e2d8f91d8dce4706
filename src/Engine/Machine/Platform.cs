namespace Engine.Machine;

/// <summary>All that the program needs of the computer it runs on. Nothing else calls a native library,
/// apart from text shaping and picture decoding, which work without a window.</summary>
public sealed record Platform(
    IWindow Window, IGraphics Graphics, ISoundOutput Sound, IFiles Files, IClock Clock, ILog Log, SystemFacts Facts)
{
    public Web Web { get; } = new();
}

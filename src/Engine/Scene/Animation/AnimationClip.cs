namespace Engine.Scene.Animation;

/// <summary>An authored movement of a node and of named nodes below it.</summary>
/// <param name="Length">In seconds.</param>
public sealed record AnimationClip(string Name, float Length, params ClipTrack[] Tracks);

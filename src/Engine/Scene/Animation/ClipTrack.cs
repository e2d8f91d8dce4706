using Engine.Drawing;
using Engine.Layout;
using Engine.Widgets;

namespace Engine.Scene.Animation;

/// <summary>What a clip does to one node.</summary>
/// <param name="Child">The name of a node below the one that is animated; empty for that one itself.</param>
/// <param name="Pose">Gives the node what belongs to a time in seconds. Called every frame, so it must not allocate.</param>
public sealed record ClipTrack(string Child, Action<Node, float> Pose)
{
    public static ClipTrack AnchoredPosition(string child, Curve x, Curve y) => new(child, (node, time) =>
        ((Element)node).AnchoredPosition = new(x.Evaluate(time), y.Evaluate(time)));

    /// <summary>The same on all axes.</summary>
    public static ClipTrack Scale(string child, Curve scale) => new(child, (node, time) => node.Scale = scale.Evaluate(time));

    public static ClipTrack Opacity(string child, Curve opacity) => new(child, (node, time) =>
        ((Element)node).Opacity = opacity.Evaluate(time));

    /// <param name="share">0 shows the first colour, 1 the second.</param>
    public static ClipTrack Color(string child, Color from, Color to, Curve share) => new(child, (node, time) =>
        ((Graphic)node).Color = Drawing.Color.Lerp(from, to, share.Evaluate(time)));

    /// <summary>Each picture from its time on; the first one also before.</summary>
    public static ClipTrack Pictures(string child, params (float Time, Sprite Picture)[] pictures) => new(child, (node, time) =>
    {
        int shown = pictures.Length - 1;
        while (shown > 0 && pictures[shown].Time > time) shown--;
        ((Image)node).Sprite = pictures[shown].Picture;
    });

    /// <summary>Active between two times.</summary>
    public static ClipTrack Active(string child, float from, float to) => new(child, (node, time) =>
        node.Active = time >= from && time <= to);
}

namespace Engine.Scene.Animation;

/// <summary>Poses its parent, and the nodes below that one, as its clips say.</summary>
public sealed class ClipPlayer : Node
{
    private readonly List<Node?> posed = [];
    private AnimationClip? current;

    public AnimationClip? DefaultClip { get; set; }

    /// <summary>Shows the moment at a share from 0 to 1 of the clip's length. Named nodes that don't exist are left out.</summary>
    public void Pose(AnimationClip clip, float share)
    {
        if (clip != current) Bind(clip);
        for (int i = 0; i < clip.Tracks.Length; i++)
            if (posed[i].Live()) clip.Tracks[i].Pose(posed[i]!, share * clip.Length);
    }

    private void Bind(AnimationClip clip)
    {
        current = clip;
        posed.Clear();
        foreach (ClipTrack track in clip.Tracks) posed.Add(track.Child.Length == 0 ? Parent : Parent?.FindNamed(track.Child));
    }
}

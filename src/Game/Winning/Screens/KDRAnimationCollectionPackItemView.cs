namespace Game.Winning;

/// <summary>The tile of one animation: a lock, a question mark, or its picture on felt, which can be clicked.</summary>
public sealed class KDRAnimationCollectionPackItemView : Button
{
    private const float UnlockSeconds = 0.8f;

    private static readonly AnimationClip Unlock = new("Unlock", UnlockSeconds,
        ClipTrack.Scale("", new(new(0, 0.7f, 0, 2), new(0.25f, 1.08f), new(0.45f, 1))),
        ClipTrack.Opacity(nameof(light), new(new(0.1f, 1), new(UnlockSeconds, 0))));

    private readonly Box face, light;

    public KDRAnimationCollectionPackItemView(KDRWinningAnimationObject animation, CollectionState state)
    {
        (dataObject, collectionState, Name) = (animation, state, animation.name);
        bool isCollected = Interactable = state == CollectionState.Collected;
        face = Add(Tile(isCollected ? Tones.Accent : Tones.Sunk));
        if (isCollected) face.Add(new LatePicture { Anchor = Anchor.Fill, Inset = new(Metrics.RowInset) }).Show(animation.winningAnimationIcon);
        else face.Add(new Icon { Art = state == CollectionState.Locked ? "icons/lock" : "icons/help", Size = new(Metrics.ToolbarIcon), Tone = Tones.TextSoft });
        light = face.Add(Tile(Tones.Glow));
        (light.Name, light.Opacity) = (nameof(light), 0);
    }

    public enum CollectionState { Locked, Uncollected, Collected }

    public KDRWinningAnimationObject dataObject { get; }

    public CollectionState collectionState { get; }

    /// <summary>The tile springs out of a flash of gold.</summary>
    public void PlayUnlockedAnimation() => new KDRClipAnimationTweener(face.Add(new ClipPlayer()), Unlock).Start();

    protected override void ShowState(ControlState state, bool instantly)
    {
        if (state == ControlState.Disabled) return;
        face.Tone = state == ControlState.Highlighted ? ButtonLook.Green.Highlighted : Tones.Accent;
        face.Scale = state == ControlState.Pressed ? Metrics.PressedScale : 1;
    }

    private static Box Tile(Tone tone) => new() { Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = tone };
}

/*
 * Builds a felt tile whose contents depend on the collection state, and reacts to the pointer by
 * changing the felt's tone and scale. Only a collected tile is interactable and shows the
 * animation's picture; the others show a card back, fainter when locked. A glow of the same shape
 * lies invisibly on top until PlayUnlockedAnimation runs the shared clip.
 */
namespace Game.Winning;

/// <summary>The tile of one animation: a piece of felt with its picture, which can be clicked, or with the back of a card.</summary>
public sealed class KDRAnimationCollectionPackItemView : Button
{
    private const float UnlockSeconds = 0.8f;
    private const float PictureProportions = 1.6f, BackShare = 0.55f, LockedBackOpacity = 0.22f; // the second of the tile's height

    /// <summary>
    /// The tile starts at 0.7 of its size, overshoots to 1.08 at 0.25 seconds and settles at 0.45.
    /// The glow is full at 0.1 and gone at 0.8.
    /// </summary>
    private static readonly AnimationClip Unlock = new("Unlock", UnlockSeconds,
        ClipTrack.Scale("", new(new(0, 0.7f, 0, 2), new(0.25f, 1.08f), new(0.45f, 1))),
        ClipTrack.Opacity(nameof(light), new(new(0.1f, 1), new(UnlockSeconds, 0))));

    private readonly Box face, light;

    public KDRAnimationCollectionPackItemView(KDRWinningAnimationObject animation, CollectionState state, float height)
    {
        (PreferredHeight, FlexibleWidth) = (height, 1);
        (dataObject, collectionState, Name) = (animation, state, animation.name);
        bool isCollected = Interactable = state == CollectionState.Collected;
        face = Add(Tile(state == CollectionState.Locked ? Tones.LockedFelt : Tones.Felt));
        // If the height less both insets is 100, the picture is 160 by 100.
        Vector2 size = (height - 2 * Metrics.RowInset) * new Vector2(PictureProportions, 1);
        if (isCollected) face.Add(new LatePicture { Size = size, Tone = Tones.CardsInDrawing }).Show(animation.winningAnimationIcon);
        else face.Add(new CardPicture(CardPicture.Back, BackShare * height) { Opacity = state == CollectionState.Locked ? LockedBackOpacity : 1 });
        // Added last, so it covers the picture. The clip finds it by its name, which must stay the
        // same as in the track.
        light = face.Add(Tile(Tones.Glow));
        (light.Name, light.Opacity) = (nameof(light), 0);
    }

    /// <summary>
    /// Locked means that the pack isn't open yet, Uncollected that it is open but this animation is
    /// still missing.
    /// </summary>
    public enum CollectionState { Locked, Uncollected, Collected }

    public KDRWinningAnimationObject dataObject { get; }

    public CollectionState collectionState { get; }

    /// <summary>The tile springs out of a flash of gold.</summary>
    public void PlayUnlockedAnimation() => new KDRClipAnimationTweener(face.Add(new ClipPlayer()), Unlock).Start();

    protected override void ShowState(ControlState state, bool instantly)
    {
        // A disabled tile keeps the tone from the constructor; going on would give locked tiles
        // the ordinary felt.
        if (state == ControlState.Disabled) return;
        face.Tone = state == ControlState.Highlighted ? Tones.FeltLit : Tones.Felt;
        face.Scale = state == ControlState.Pressed ? Metrics.PressedScale : 1;
    }

    private static Box Tile(Tone tone) => new() { Anchor = Anchor.Fill, Radius = Metrics.PictureCorner, Tone = tone };
}

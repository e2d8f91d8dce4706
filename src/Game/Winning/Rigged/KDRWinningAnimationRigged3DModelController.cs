/*
 * Builds a node tree of camera, turning parent and skinned mesh, and maps the model's encoded
 * texture coordinates onto the current card atlas. The constructor decodes the corners, draws one
 * card for each distinct face and fills the mesh; later atlas changes redo only the mapping, so
 * the cards stay the same. PlayAnimation starts the looping clip, the growth and a delayed outro,
 * which PlayOutro can reschedule until it begins. Turning and sliding act on the parent, while
 * sideways moves act on the mesh inside it.
 */
namespace Game.Winning;

/// <summary>One rigged model on the table, with its camera: dresses it in the player's cards, lets it grow, play and slide away.</summary>
public sealed class KDRWinningAnimationRigged3DModelController : Node
{
    private static readonly Vector2 SensorSize = new(30, 24); // in the unit of the focal length; all of it is always seen

    private readonly RiggedModel.Staging staging;
    private readonly Node parentNode;
    private readonly SkinnedMeshNode modelRenderer;
    private readonly FaceCode[] processedUVInfo;
    /// <summary>
    /// Every corner that carries the same face code looks its card up here, so a card can't show
    /// two different pictures.
    /// </summary>
    private readonly Dictionary<int, (KDRCard.Suit Suit, KDRCard.Rank Rank)> cardFaces;
    private readonly KDRCardLoader cardLoader = KDRGameManagerBase.instance!.gameLogicBase.playfieldBase.cardLoader;
    private KDRTweenerBase? clipTweener, outroMoveTweener;
    private bool outroBegan;
    /// <summary>
    /// The product of all factors given to Zoom so far.
    /// </summary>
    private float zoom = 1;

    public KDRWinningAnimationRigged3DModelController(RiggedModel model, RiggedModel.Staging staging)
    {
        this.staging = staging;
        animationCamera = Add(ShowCameras.Create("Model camera"));
        (animationCamera.LocalPosition, animationCamera.Far) = (new(0, 0, -staging.CameraDistance), 4 * staging.CameraDistance);
        Zoom(1);
        parentNode = Add(new Node());
        modelRenderer = parentNode.Add(model.CreateNode());
        (modelRenderer.Layer, modelRenderer.Material) = (ShowCameras.Card3DLayer, ShowCameras.CreateSolidMaterial(null));
        // The file's u and v hold both the face and the place within its picture. The corners'
        // order is kept, since the mesh takes its coordinates by index.
        processedUVInfo = Array.ConvertAll(model.Corners, corner => FaceCode.Read(corner[3], corner[4]));
        cardFaces = processedUVInfo.Select(code => code.Face).Distinct().ToDictionary(face => face, ChooseCard);
        cardLoader.onCardAtlasChanged.Subscribe(ApplyAtlasToMesh);
        ApplyAtlasToMesh();
    }

    public Camera animationCamera { get; }

    /// <summary>What the camera's sensor takes in where the model stands.</summary>
    public float ViewWidth => staging.CameraDistance * SensorSize.X / (staging.FocalLength * zoom);

    public void RotateAroundY(float angle) => parentNode.LocalEuler += new Vector3(0, angle, 0);

    /// <summary>To the viewer's right, however the model is turned.</summary>
    public void MoveSideways(float way) =>
        modelRenderer.LocalPosition += Vector3.Transform(new(way, 0, 0), Quaternion.Inverse(parentNode.LocalRotation));

    /// <param name="factor">Above 1 the model looks larger.</param>
    public void Zoom(float factor)
    {
        zoom *= factor;
        Vector2 window = animationCamera.PixelSize;
        // The height grows in narrow windows so that the sensor's width still fits. At 1600 by 900
        // it is max(24, 16.9) = 24; at 900 by 1600 it is 53.3.
        float height = Math.Max(SensorSize.Y, SensorSize.X * window.Y / window.X);
        animationCamera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(height / 2 / (staging.FocalLength * zoom)));
    }

    /// <summary>
    /// The zoom multiplies what was set before, so a second call with the same rectangles scales
    /// again. On a 1600 by 900 screen with a playfield 720 high the factor is 0.8.
    /// </summary>
    public void PositionAndScaleToFitRects(Rect screenRect, Rect playfieldRect)
    {
        animationCamera.LensShift = (screenRect.Centre - playfieldRect.Centre) / screenRect.Size;
        Zoom(screenRect.Width < screenRect.Height ? playfieldRect.Width / screenRect.Width : playfieldRect.Height / screenRect.Height);
    }

    /// <param name="duration">Until the model has slid away.</param>
    public void PlayAnimation(AnimationClip clip, float duration, Action outroFinishedCallback)
    {
        clipTweener = new KDRClipAnimationTweener(modelRenderer.Add(new ClipPlayer()), clip, style: PlayStyle.Loop);
        clipTweener.Start();
        new KDRScaleTweener(new(1, 0, 1), Vector3.One, parentNode, tweenInWorldSpace: false, staging.IntroTime, 0, TweenEasing.QuadOut).Start();
        // The slide is counted within the duration: with 5 seconds and an outro of 0.5 it starts
        // after 4.5.
        PlayOutro(duration - staging.OutroTime, outroFinishedCallback);
    }

    /// <summary>Changes nothing once the model is sliding.</summary>
    public void PlayOutro(float delay, Action outroFinishedCallback)
    {
        if (outroBegan) return;
        // An outro that still waits is replaced without its callback, so only the latest caller
        // hears of the end.
        outroMoveTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        outroMoveTweener = new KDRPositionTweener(Vector3.Zero, new(staging.OutroSlideDistance, 0, 0), parentNode, tweenInWorldSpace: false,
            staging.OutroTime, delay, TweenEasing.QuadIn, () => outroFinishedCallback());
        // Set when the slide begins, not when it is scheduled, which is what keeps a waiting outro
        // replaceable.
        outroMoveTweener.onTweenBegan += () => outroBegan = true;
        outroMoveTweener.Start();
    }

    /// <summary>
    /// Tweens are removed without completing, so an early end doesn't report a finished outro.
    /// Without the unsubscribing, an atlas change would still reach this node.
    /// </summary>
    protected override void Destroying()
    {
        cardLoader.onCardAtlasChanged.Unsubscribe(ApplyAtlasToMesh);
        clipTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        outroMoveTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
    }

    private (KDRCard.Suit, KDRCard.Rank) ChooseCard(int face)
    {
        (int suit, int rank) = Math.DivRem(face - FaceCode.FirstOfDeck, KDRCard.allRanks.Length);
        // Counting from 10 with 13 ranks, face 23 gives suit 1 and rank 0, the second suit's first
        // card. Faces outside the deck, or any face when randomizing, go on below.
        if (!staging.RandomizeNormalCards && face >= FaceCode.FirstOfDeck && suit < KDRCard.allSuits.Length)
            return (KDRCard.allSuits[suit], KDRCard.allRanks[rank]);
        RiggedModel.CustomCard? custom =
            face <= FaceCode.CUSTOM_CARD_4_FACE_ID ? staging.CustomCards.ElementAtOrDefault(face - FaceCode.CUSTOM_CARD_1_FACE_ID) : null;
        // Suit and rank are settled separately: a custom card with only its suit given gets a
        // random rank. Without a custom card both are random.
        return (custom is { Suit: not KDRCard.Suit.None } ? custom.Suit : KDRCard.allSuits.SelectRandom(),
            custom is { Rank: not KDRCard.Rank.None } ? custom.Rank : KDRCard.allRanks.SelectRandom());
    }

    private void ApplyAtlasToMesh()
    {
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        // Without an atlas the mesh keeps what it has; the subscription brings another try.
        if (game.GetCardBackAtlasImageData() is not { } back) return;
        modelRenderer.Material!.Texture = back.Texture; // the faces are in the same one
        modelRenderer.Mesh!.Coordinates = Array.ConvertAll(processedUVInfo, code =>
        {
            (KDRCard.Suit suit, KDRCard.Rank rank) = cardFaces[code.Face];
            // The back is tested first, so the card drawn for its face code is never used. A front
            // that the atlas lacks shows the back instead.
            Rect area = (code.Face == FaceCode.CARD_BACK_FACE_ID ? back : game.GetCardFrontAtlasImageData(suit, rank) ?? back).Coordinates;
            return area.Min + code.PlaceInPicture * area.Size;
        });
    }
}

namespace Game.Winning;

/// <summary>A creature made of cards, as its file describes it. Its camera sees about 2.4 units from top to bottom.</summary>
/// <param name="Bones">Each after its parent.</param>
/// <param name="Corners">For each: x, y, z, u, v (see <see cref="FaceCode"/>), two bones, and the share of the second.</param>
/// <param name="Controller">How it is shown; without that it can't be.</param>
public sealed record RiggedModel(RiggedModel.Bone[] Bones, float[][] Corners, int[] Triangles, RiggedModel.Clip[] Clips, RiggedModel.Staging? Controller)
{
    /// <param name="Parent">-1 for none.</param>
    /// <param name="Place">Within the parent.</param>
    public sealed record Bone(string Name, int Parent, float[] Place);

    public sealed record Clip(string Name, float Length, Track[] Tracks);

    /// <summary>Repeats itself after so many seconds, over which its poses are spread evenly.</summary>
    /// <param name="Poses">For each: three angles, and the way from the bone's place.</param>
    public sealed record Track(string Bone, float Seconds, float[][] Poses);

    /// <summary>None stands for any.</summary>
    public sealed record CustomCard(KDRCard.Rank Rank, KDRCard.Suit Suit);

    /// <param name="CustomCards">Faces 1 to 4.</param>
    /// <param name="RandomizeNormalCards">Faces 10 to 61 are any cards instead of the deck in its order.</param>
    public sealed record Staging(float CameraDistance, float FocalLength, CustomCard[] CustomCards,
        float IntroTime = 0.5f, float OutroTime = 0.5f, float OutroSlideDistance = 8, bool RandomizeNormalCards = true);

    /// <summary>With bones named as in the file. The mesh has no pictures yet.</summary>
    public SkinnedMeshNode CreateNode()
    {
        var node = new SkinnedMeshNode
        {
            Mesh = new() { Positions = Array.ConvertAll(Corners, corner => new Vector3(corner)), Coordinates = new Vector2[Corners.Length], Triangles = Triangles },
        };
        node.Mesh.Fill(Color.White);
        var bones = new Node[Bones.Length];
        for (int i = 0; i < bones.Length; i++)
            bones[i] = (Bones[i].Parent < 0 ? node : bones[Bones[i].Parent]).Add(new Node { Name = Bones[i].Name, LocalPosition = new(Bones[i].Place) });
        node.Bind(bones, Array.ConvertAll(Corners, corner => new BoneWeight((int)corner[5], (int)corner[6], corner[7])));
        return node;
    }

    /// <summary>Null when the model has none of that name.</summary>
    public AnimationClip? CreateClip(string name) =>
        Array.Find(Clips, clip => clip.Name == name) is { } found ? new(name, found.Length, Array.ConvertAll(found.Tracks, CreateTrack)) : null;

    private ClipTrack CreateTrack(Track track)
    {
        Vector3 rest = new(Bones.First(bone => bone.Name == track.Bone).Place);
        return new(track.Bone, (node, time) =>
        {
            float place = time / track.Seconds * track.Poses.Length;
            ReadOnlySpan<float> from = track.Poses[(int)place % track.Poses.Length], to = track.Poses[((int)place + 1) % track.Poses.Length];
            node.LocalEuler = Vector3.Lerp(new(from), new(to), place % 1);
            node.LocalPosition = rest + Vector3.Lerp(new(from[3..]), new(to[3..]), place % 1);
        });
    }
}

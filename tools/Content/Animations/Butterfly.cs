/*
 * Builds a winged figure out of flat cards, with bones and two looping clips, and turns it into
 * the text of one JSON file. Build adds the wings of each side, then the body, and makes the clips
 * last, because Fly writes a track for each bone that exists by then. Cards enter through AddCard,
 * which appends to the shared lists and moves the shared depth forward, so the order of calls
 * decides which card covers which.
 */
using System.Numerics;
using System.Text.Json;
using Game.CardGame;
using Game.Winning;
using static Content.Animations.AnimationTool;

namespace Content.Animations;

/// <summary>Seen from above, with its head upwards. Its wings are fans of cards, faces within a rim of backs.</summary>
internal sealed class Butterfly
{
    private const int Body = 0, Back = FaceCode.CARD_BACK_FACE_ID, Queen = 1, Ace = 2;
    private const float WingSpan = 1.3f, Bend = 0.55f, ClipSeconds = 7.2f;
    private const float Layer = 0.003f; // from one card to the next

    /// <summary>
    /// Corners and child bones refer to a bone by its index here, so the body has to stay first to
    /// match Body.
    /// </summary>
    private readonly List<RiggedModel.Bone> bones = [new("body", -1, [0, 0, 0])];
    /// <summary>
    /// Eight numbers each: place and depth, two picture coordinates, bone, tip, and the tip's
    /// share.
    /// </summary>
    private readonly List<float[]> corners = [];
    private readonly List<int> triangles = [];
    /// <summary>
    /// Runs on through the whole figure: the middle fans take 9 for each side and the feelers 12
    /// together, 30 cards of the deck.
    /// </summary>
    private int nextFace = FaceCode.FirstOfDeck;
    private float depth;

    public static (string, string) File() =>
        ("rigged/butterfly.json", JsonSerializer.Serialize(new Butterfly().Build(), AnimationJson.Default.RiggedModel).Replace("]},", "]},\n"));

    private RiggedModel Build()
    {
        foreach (int side in (int[])[-1, 1])
        {
            // Both sides start at the same depth and use 28 cards, so they end level and the body
            // can go in front of either.
            depth = 0;
            AddWing($"hind{side}", side, from: -72, to: -14, length: 0.98f, longestAt: 0.4f, rim: 7);
            AddWing($"fore{side}", side, from: 4, to: 58, length: WingSpan, longestAt: 0.7f, rim: 8);
        }
        AddBody();
        RiggedModel.CustomCard[] special = [new(KDRCard.Rank.Queen, KDRCard.Suit.Hearts), new(KDRCard.Rank.Ace, KDRCard.Suit.None)];
        return new([.. bones], [.. corners], [.. triangles], [Fly("flutter", beats: 8, loops: 1), Fly("glide", beats: 6, loops: -1)],
            new(CameraDistance: 5.6f, FocalLength: 50, special));
    }

    /// <summary>Three fans, the outermost first. A second bone lets the tip follow late.</summary>
    private void AddWing(string name, int side, float from, float to, float length, float longestAt, int rim)
    {
        int root = bones.Count;
        bones.AddRange([new(name, Body, [0, 0, 0]), new($"{name}tip", root, [side * Bend, 0, 0])]);
        foreach ((float reach, int count) in ((float, int)[])[(0.81f, rim), (0.58f, rim - 3), (0.3f, 2)])
        {
            for (int i = 0; i < count; i++)
            {
                // Cards sit in the middle of equal parts of the fan and get shorter away from
                // longestAt. The last of the hind rim has share 6.5 / 7 = 0.93, which leaves about
                // 85 % of the length.
                float share = (i + 0.5f) / count, own = length * (1 - 0.55f * MathF.Pow(share - longestAt, 2));
                Vector2 up = Towards(float.Lerp(from, to, share)) * new Vector2(side, 1);
                // The fans are told apart by their counts alone, so rim - 3 must not be 2, or the
                // middle fan would turn into aces.
                AddCard(count == rim ? Back : count == 2 ? Ace : nextFace++, up * own * reach, up, 0.37f * length, root, root + 1);
            }
        }
    }

    private void AddBody()
    {
        depth -= 0.05f;
        for (int i = 0; i < 5; i++) AddCard(Back, new(0, -0.55f + 0.17f * i), Vector2.UnitY, 0.2f + 0.025f * i, Body, Body);
        AddCard(Queen, new(0, 0.38f), Vector2.UnitY, 0.28f, Body, Body);
        foreach (int side in (int[])[-1, 1])
        {
            Vector2 place = new(side * 0.04f, 0.53f);
            for (int i = 0; i < 6; i++)
            {
                // Each card leans 7 degrees further outwards, and place moves on along it before
                // the card is set, so the six form a curved feeler.
                Vector2 up = Towards(86 - 7 * i) * new Vector2(side, 1);
                AddCard(nextFace++, place += up * 0.065f, up, i == 5 ? 0.11f : 0.075f, Body, Body);
            }
        }
    }

    /// <summary>In front of all before it, and with a back behind it.</summary>
    private void AddCard(int face, Vector2 middle, Vector2 up, float height, int bone, int tip)
    {
        depth -= Layer;
        foreach ((int shown, int mirror) in ((int, int)[])[(face, 1), (Back, -1)])
        {
            // AddRange reads corners.Count before the four corners below are added, so the indices
            // point at those: 0 to 3 for the first face, 4 to 7 for its back.
            triangles.AddRange(((int[])[0, 1, 2, 1, 3, 2]).Select(corner => corners.Count + corner));
            for (int corner = 0; corner < 4; corner++)
            {
                var code = new FaceCode(shown, corner);
                Vector2 own = (code.PlaceInPicture - new Vector2(0.5f)) * new Vector2(mirror * CardProportions, 1) * height;
                // Up must have length 1; turned by a quarter it gives the card's right.
                Vector2 place = middle + own.X * new Vector2(up.Y, -up.X) + own.Y * up;
                // The tip's share is 0 up to 0.275 from the middle, 0.5 at 0.55 and 1 from 0.825
                // on.
                float share = Math.Clamp((Math.Abs(middle.X) - Bend / 2) / Bend, 0, 1); // the whole card alike, so that it stays flat
                corners.Add(Rounded(place.X, place.Y, depth, code.Coordinate.X, code.Coordinate.Y, bone, tip, share));
            }
        }
    }

    /// <summary>The wings beat while the body drifts through a figure eight and leans into its curves.</summary>
    private RiggedModel.Clip Fly(string name, int beats, int loops) => new(name, ClipSeconds,
    [
        Track("body", ClipSeconds, 144, time => [
            18 + 8 * Wave(2 * time), 16 * Wave(loops * time + 0.1f), -14 * Wave(loops * time + 0.25f),
            0.3f * Wave(loops * time), 0.08f * Wave(2 * time) + 0.035f * Wave(beats * time) - 0.04f, 0]),
        .. bones.Skip(1).Select(bone =>
        {
            // The side is read from the minus in names such as "hind-1tip", so no other bone may
            // have one.
            int side = bone.Name.Contains('-') ? -1 : 1;
            // A track lasts one beat, 0.9 s at 8 beats, and so fits into the clip a whole number
            // of times. The wing swings between -6 and 66, and the tip by 10 either way, a fifth
            // of a beat later.
            return Track(bone.Name, ClipSeconds / beats, 24, time =>
                [0, side * (bone.Parent == Body ? 30 + 36 * Wave(time) : 10 * Wave(time - 0.2f)), 0, 0, 0, 0]);
        }),
    ]);

    /// <summary>
    /// The last pose falls one step short of the end, because the end equals the first pose; the
    /// curves must therefore close after a time of 1.
    /// </summary>
    private static RiggedModel.Track Track(string bone, float seconds, int poses, Func<float, float[]> pose) =>
        new(bone, seconds, [.. Enumerable.Range(0, poses).Select(i => Rounded(pose((float)i / poses)))]);

    private static float Wave(float turns) => float.SinPi(2 * turns);
}

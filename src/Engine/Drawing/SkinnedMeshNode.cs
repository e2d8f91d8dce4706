using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>The two bones that a corner follows, as places in the list of bones.</summary>
public readonly record struct BoneWeight(int First, int Second, float ShareOfSecond);

/// <summary>Shows a mesh whose corners follow bones: nodes anywhere below it, which are moved like any others.</summary>
public sealed class SkinnedMeshNode : MeshNode
{
    private Node[] bones = [];
    private BoneWeight[] weights = [];
    private Matrix4x4[] fromRest = [], moves = [];
    private Vector3[] restPositions = [];

    /// <summary>Takes the bones, as they stand now, and the mesh's corners for the pose at rest. From here on the node writes
    /// into its mesh, which nobody else may show.</summary>
    /// <param name="weights">One for each corner.</param>
    public void Bind(Node[] bones, BoneWeight[] weights)
    {
        (this.bones, this.weights, restPositions) = (bones, weights, [.. Mesh!.Positions]);
        moves = new Matrix4x4[bones.Length];
        fromRest = Array.ConvertAll(bones, bone => Matrix4x4.Invert(PoseOf(bone), out Matrix4x4 inverse) ? inverse : Matrix4x4.Identity);
    }

    protected override void Draw(Painter painter)
    {
        for (int i = 0; i < bones.Length; i++) moves[i] = fromRest[i] * PoseOf(bones[i]);
        for (int i = 0; i < weights.Length; i++)
        {
            (Vector3 rest, BoneWeight weight) = (restPositions[i], weights[i]);
            Mesh!.Positions[i] = Vector3.Lerp(
                Vector3.Transform(rest, moves[weight.First]), Vector3.Transform(rest, moves[weight.Second]), weight.ShareOfSecond);
        }
        base.Draw(painter);
    }

    /// <summary>Relative to this node, also while that is flat or has no size.</summary>
    private Matrix4x4 PoseOf(Node bone) => bone == this ? Matrix4x4.Identity
        : Matrix4x4.CreateScale(bone.LocalScale) * Matrix4x4.CreateFromQuaternion(bone.LocalRotation)
            * Matrix4x4.CreateTranslation(bone.LocalPosition) * PoseOf(bone.Parent!);
}

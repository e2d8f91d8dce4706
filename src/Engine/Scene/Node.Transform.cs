using System.Numerics;

namespace Engine.Scene;

// One unit is one pixel; x right, y up, z away from the viewer. Angles are degrees; z turns first, then x, then y.
public partial class Node
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 worldMatrix;
    private int worldVersion;

    /// <summary>Relative to the parent's origin; for elements that is the parent's pivot.</summary>
    public virtual Vector3 LocalPosition { get => localPosition; set => Set(ref localPosition, value, Change.Place); }

    public Quaternion LocalRotation { get => localRotation; set => Set(ref localRotation, value, Change.Place); }

    /// <summary>Any values can be written; read back they lie from 0 to below 360.</summary>
    public Vector3 LocalEuler { get => Angles.ToEuler(localRotation); set => LocalRotation = Angles.FromEuler(value); }

    public Vector3 LocalScale
    {
        get => localScale;
        set => Set(ref localScale, value, Parent is Layout.Group { CountsScale: true } ? Change.Size : Change.Place);
    }

    /// <summary>The same scale on all axes.</summary>
    public float Scale { get => localScale.X; set => LocalScale = new(value); }

    public Vector3 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion WorldRotation
    {
        get => Parent is null ? localRotation : Parent.WorldRotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.WorldRotation) * value;
    }

    public Vector3 WorldEuler { get => Angles.ToEuler(WorldRotation); set => WorldRotation = Angles.FromEuler(value); }

    public Vector3 WorldScale => Parent is null ? localScale : Parent.WorldScale * localScale;

    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            if (worldVersion == Stage.PlaceVersion) return ref worldMatrix;

            Matrix4x4 matrix = localRotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(localRotation);
            matrix.M11 *= localScale.X; matrix.M12 *= localScale.X; matrix.M13 *= localScale.X;
            matrix.M21 *= localScale.Y; matrix.M22 *= localScale.Y; matrix.M23 *= localScale.Y;
            matrix.M31 *= localScale.Z; matrix.M32 *= localScale.Z; matrix.M33 *= localScale.Z;
            matrix.Translation = LocalPosition;
            worldMatrix = Parent is null ? matrix : matrix * Parent.WorldMatrix;
            worldVersion = Stage.PlaceVersion;
            return ref worldMatrix;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    /// <summary>Without an answer where a scale is 0: then the node's origin.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out Matrix4x4 inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) ReadWorldPlace() => (WorldPosition, WorldRotation, WorldScale);

    private void WriteWorldPlace((Vector3 Position, Quaternion Rotation, Vector3 Scale) place)
    {
        WorldPosition = place.Position;
        WorldRotation = place.Rotation;
        Vector3 above = Parent?.WorldScale ?? Vector3.One;
        LocalScale = new(Divide(place.Scale.X, above.X), Divide(place.Scale.Y, above.Y), Divide(place.Scale.Z, above.Z));
    }

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}

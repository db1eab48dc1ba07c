namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A turn added to the rotation that the transform has when it begins.</summary>
internal sealed class TurnTween : ValueTween<Transform, Vector3>
{
    private readonly bool inWorld;
    private Quaternion rest;

    public TurnTween(Transform transform, Vector3 degrees, float seconds, bool inWorld)
        : base(transform, ValueKind.Vector3, static _ => Vector3.Zero, static (_, _) => { }, degrees, seconds)
    {
        this.inWorld = inWorld;
        rest = Present;
    }

    private Quaternion Present => inWorld ? Item.Rotation : Item.LocalRotation;

    private protected override void Begin()
    {
        base.Begin();
        if (!HasStart) rest = Present;      // given a start, it stands there already
    }

    private protected override void Write(Vector3 degrees)
    {
        var turn = Angles3.ToRotation(degrees);
        if (inWorld) Item.Rotation = turn * rest;
        else Item.LocalRotation = rest * turn;
    }
}

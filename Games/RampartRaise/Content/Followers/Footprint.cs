namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>How much room something takes up on the desk, and how one gets out of it.</summary>
internal sealed class Footprint : Component
{
    /// <summary>Over what is lower one walks. Who is up there comes down only so far beyond its edge, and never through it.</summary>
    private const float Climbable = .7f, Ledge = .14f;

    private const float Body = .4f, Spare = .2f, Heads = 1.2f;

    public required Liftable Thing { get; init; }

    /// <summary>How wide it is along x and z.</summary>
    public required Vector2 Sides { get; init; }

    /// <summary>From the desk to its top.</summary>
    public required float High { get; init; }

    /// <summary>Those of all that lies about or is carried.</summary>
    public static List<Footprint> Everywhere => World.Current.Get<Register>().All;

    /// <summary>Whether it lies there to be tidied away.</summary>
    public bool IsInTheWay => !Thing.ConstructionPart && !Thing.BeingLifted;

    protected override void OnEnabled() => Everywhere.Add(this);

    protected override void OnDisabled() => Everywhere.Remove(this);

    /// <summary>Whether somebody there would stand on it.</summary>
    /// <param name="isUp">Whether he has climbed something already.</param>
    public bool IsBelow(Vector3 at, bool isUp)
    {
        var off = Vector3.Abs(at - Transform.Position);
        float beyond = isUp ? Ledge : 0;
        return High < Climbable && off.Y < High && off.X < Sides.X / 2 + beyond && off.Z < Sides.Y / 2 + beyond;
    }

    /// <summary>Whether it is just carried over somebody there, so low that his head would be in it.</summary>
    public bool IsCarriedOver(Vector3 at)
    {
        if (!Thing.BeingLifted || Thing._liftOffset > Heads) return false;
        var off = Vector3.Abs(at - Transform.Position);
        return off.X < Sides.X / 2 + Ledge && off.Z < Sides.Y / 2 + Ledge;
    }

    public bool IsInside(Vector3 at)
    {
        var off = Vector3.Abs(at - Transform.Position);
        return off.X < Sides.X / 2 + Body && off.Z < Sides.Y / 2 + Body;
    }

    /// <summary>The shortest way out of it.</summary>
    public Vector3 Outside(Vector3 at)
    {
        var (middle, off) = (Transform.Position, at - Transform.Position);
        float wide = Sides.X / 2 + Body + Spare, deep = Sides.Y / 2 + Body + Spare;
        return wide - MathF.Abs(off.X) < deep - MathF.Abs(off.Z)
            ? at with { X = middle.X + (off.X < 0 ? -wide : wide) } : at with { Z = middle.Z + (off.Z < 0 ? -deep : deep) };
    }

    private sealed class Register
    {
        public List<Footprint> All { get; } = [];
    }
}

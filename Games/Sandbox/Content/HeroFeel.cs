namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns the player to what he digs, and lifts him out when sand has run over him.</summary>
public sealed class HeroFeel : Component
{
    private const float TurnRate = 12, Standing = .2f, Chest = .45f, LiftRate = 9, MostRise = 1.5f;

    private Body body = null!;
    private CapsuleCollider skin = null!;

    public required GridManager Grid { get; init; }

    protected override void OnStarted() => (body, skin) = (Object.Require<Body>(), Object.Require<CapsuleCollider>());

    /// <summary>Blocks that push him aside must not throw him into the sky: those he is inside of do not touch him, and nobody jumps here.</summary>
    protected override void OnPhysicsStep()
    {
        var place = Transform.Position;
        var block = Grid.GetBlock(Grid.grid.WorldToCell(place + new Vector3(0, Chest, 0)));
        bool isBuried = block != null && !block.dead;
        skin.Meets = isBuried ? ~Layers.Mask(Layers.Blocks) : Layers.Everything;
        if (isBuried) Transform.Position = place with { Y = MathF.Min(block!.coordinates.Z + block.size.Z, place.Y + LiftRate * Clock.Delta) };
        var speed = body.Velocity;
        if (isBuried || speed.Y > MostRise) body.Velocity = speed with { Y = isBuried ? 0 : MostRise };
    }

    protected override void OnUpdate()
    {
        if (!Digger.Exists(out var digger) || !digger.active || (body.Velocity with { Y = 0 }).Length() > Standing) return;
        var target = digger.Target;
        if (target == null) return;
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        if (way.Length() > .05f) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles3.Look(way), Math.Clamp(TurnRate * Clock.Delta, 0, 1));
    }
}

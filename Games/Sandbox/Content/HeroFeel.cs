namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Turns the player to what he digs, lifts him out when sand has run over him, and brings him back to where he stood when he has stepped off
/// the island or into a hole: with the axe in his hand he could not climb out.
/// </summary>
public sealed class HeroFeel : Component
{
    private const float TurnRate = 12, Standing = .2f, Chest = .45f, LiftRate = 9, MostRise = 1.5f, Deep = .5f, Patience = .5f, Drop = .3f;

    private Body body = null!;
    private CapsuleCollider skin = null!;
    private readonly SoundSource source = new();
    private Vector3 dry;
    private float wet;

    public required GridManager Grid { get; init; }

    protected override void OnStarted()
    {
        (body, skin, dry) = (Object.Require<Body>(), Object.Require<CapsuleCollider>(), Transform.Position);
        Object.Add(source);
    }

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
        ComeAshore(place);
    }

    private void ComeAshore(Vector3 place)
    {
        var ground = Grid.grid.WorldToCell(place - new Vector3(0, Deep, 0));
        if (place.Y > Deep)
        {
            wet = 0;
            if (Grid.GetBlock(ground) != null) dry = Grid.CoodinatesToWorldPosition(ground) with { Y = ground.Z + 1 };
            return;
        }

        if (wet == 0) source.Play(SoundBook.Splash);
        wet += Clock.Delta;
        if (wet < Patience) return;
        Transform.Position = dry + new Vector3(0, Drop, 0);
        source.Play(SoundBook.Jump);
    }

    protected override void OnUpdate()
    {
        if (!Digger.Exists(out var digger) || !digger.active || (body.Velocity with { Y = 0 }).Length() > Standing) return;
        var target = digger.Target;
        if (target == null) return;
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        if (way.Length() > .05f) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles3.Look(way), Clock.Share(TurnRate));
    }
}

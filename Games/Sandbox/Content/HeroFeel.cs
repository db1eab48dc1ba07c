namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Shows the player turned to what he digs, and to us while he has nothing to dig, lifts him out when something has closed over him or around
/// him, and brings him back to where he stood when he has stepped off the island or into a hole: with the axe in his hand he could not climb out.
/// </summary>
public sealed class HeroFeel : Component
{
    /// <summary>
    /// Degrees between us and where he is seen to strike: the blow goes across the picture, before the block, and we see his face. What lies straight
    /// beyond him he strikes to the right of the picture, or his own body would hide the axe.
    /// </summary>
    private const float MostAway = 82, Beyond = 125;

    /// <summary>The same while he rests, and how soon he comes round.</summary>
    private const float MostAtRest = 35, Rests = .35f;

    private const float TurnRate = 12, Standing = .2f, Chest = .45f, LiftRate = 9, MostRise = 1.5f, Deep = .5f, Patience = .5f, Drop = .3f;

    /// <summary>A block at this height closes over him, though there is room for his legs.</summary>
    private const float Head = 1.2f, Sole = .01f;

    private static readonly Vector3Int Up = new(0, 0, 1);
    private static readonly Vector3Int[] Sides = [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0)];

    private Body body = null!;
    private CapsuleCollider skin = null!;
    private readonly SoundSource source = new();
    private Vector3 dry;
    private Quaternion facing;
    private float wet, shut, restsFor;
    private bool isBuried;

    public required GridManager Grid { get; init; }

    /// <summary>On the player; his look follows it.</summary>
    public required Transform Stance { get; init; }

    protected override void OnStarted()
    {
        (body, skin, dry) = (Object.Require<Body>(), Object.Require<CapsuleCollider>(), Transform.Position);
        facing = Transform.Rotation;
        Object.Add(source);
    }

    /// <summary>Blocks that push him aside must not throw him into the sky: those he is inside of do not touch him, and nobody jumps here.</summary>
    protected override void OnPhysicsStep()
    {
        var place = Transform.Position;
        var block = At(place, isBuried ? Sole : Chest);     // once he rises, he rises until he stands on it
        if (block == null) block = At(place, Head);
        isBuried = block != null;
        skin.Meets = isBuried ? ~Layers.Mask(Layers.Blocks) : Layers.Everything;
        if (isBuried) Transform.Position = place with { Y = MathF.Min(block!.coordinates.Z + block.size.Z, place.Y + LiftRate * Clock.Delta) };
        var speed = body.Velocity;
        if (isBuried || speed.Y > MostRise) body.Velocity = speed with { Y = isBuried ? 0 : MostRise };
        ComeAshore(place);
        if (!isBuried) ClimbOut(place);
    }

    private Block? At(Vector3 place, float height)
    {
        var block = Grid.GetBlock(Grid.grid.WorldToCell(place + new Vector3(0, height, 0)));
        return block == null || block.dead ? null : block;
    }

    /// <summary>Over the walls of a building that has grown around him: no axe breaks them.</summary>
    private void ClimbOut(Vector3 place)
    {
        var cell = Grid.grid.WorldToCell(place + new Vector3(0, Chest, 0));
        shut = Array.TrueForAll(Sides, side => WallAt(cell + side) != null) ? shut + Clock.Delta : 0;
        if (shut < Patience) return;
        shut = 0;
        var ahead = Sides.MaxBy(side => Vector3.Dot(Transform.Forward, new(side.X, 0, side.Y)));
        var top = Grid.GetTopmostBlock(WallAt(cell + ahead)!.coordinates)!;
        Transform.Position = Grid.CoodinatesToWorldPosition(cell + ahead) with { Y = top.coordinates.Z + top.size.Z + Drop };
        source.Play(SoundBook.Jump);
    }

    private Block? WallAt(Vector3Int cell)
    {
        var block = Grid.GetBlock(cell);
        if (block == null) block = Grid.GetBlock(cell + Up);
        return block != null && block.indestructible ? block : null;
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
        if (!Digger.Exists(out var digger)) return;
        bool stands = (body.Velocity with { Y = 0 }).Length() <= Standing;
        var target = stands ? digger.Target : null;
        restsFor = stands && target == null ? restsFor + Clock.Delta : 0;
        if (!stands) facing = Transform.Rotation;
        if (target != null) facing = Turned(facing, target.Transform.Position - Transform.Position, MostAway, Beyond);
        else if (restsFor > Rests) facing = Turned(facing, Vector3.Transform(Vector3.UnitZ, facing), MostAtRest);
        Stance.Rotation = facing;
    }

    /// <summary>Nearer to a way, or to where he may turn away from us at most.</summary>
    private static Quaternion Turned(Quaternion from, Vector3 way, float mostAway, float beyond = 180)
    {
        way.Y = 0;
        if (way.Length() < .05f) return from;
        float heading = Angles3.From(Angles3.Look(way)).Y, toUs = Sites.Heading + 180, away = Angles3.Difference(toUs, heading);
        heading = toUs + (MathF.Abs(away) > beyond ? -mostAway : Math.Clamp(away, -mostAway, mostAway));
        return Quaternion.Slerp(from, Angles3.ToRotation(0, heading, 0), Clock.Share(TurnRate));
    }
}

namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A whale that likes company: swims along before the player's raft, where else there is only water, and dives when somebody comes near.
/// </summary>
internal sealed class Escort : Component
{
    private const float Haste = 1.1f, Turning = 2.5f, Size = 2.1f, Room = 2.6f, Deep = -1.4f, Wandering = .7f;

    /// <summary>From the last block of the raft, where the picture would be empty.</summary>
    private static readonly Vector3 Beside = new(1.6f, 0, 3.4f);

    private float depth = Deep, heading;

    public required Raft Raft { get; init; }
    public required IReadOnlyList<Raft> Others { get; init; }
    public required IReadOnlyList<(Vector2 Middle, float Radius)> Lands { get; init; }

    public static SceneObject Build(Raft raft, IReadOnlyList<Raft> others, IReadOnlyList<(Vector2 Middle, float Radius)> lands)
    {
        var spout = new Particles { Style = Spray, IsEmitting = true };
        return new("Whale", raft.Transform.LocalPosition + Beside + new Vector3(0, Deep, 0))
        {
            new Escort { Raft = raft, Others = others, Lands = lands },
            new SceneObject("Floating", scale: Size) { new Afloat { Liveliness = 1.8f }, BathToys.Whale.Drawn() },
            new SceneObject("Spout", new Vector3(0, .75f, .1f)) { spout },
            new SceneObject("Foam", scale: .8f) { Waves.Ripple.Airy() },
        };
    }

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, new(0xC8, 0xF0, 0xFF)], Size = .09f, Speed = 2.6f, Spread = 16, Gravity = 6, Life = .8f,
        Radius = .03f, Rate = 14, Glow = .5f, Spin = 0,
    };

    protected override void OnUpdate()
    {
        var (sin, cos) = MathF.SinCos(Clock.Time * .45f);
        float far = 0;
        foreach (var block in Raft.Blocks) far = MathF.Max(far, block.Transform.Position.Z - Raft.Transform.Position.Z);
        var goal = Raft.Transform.Position + Beside + new Vector3(sin * Wandering * 2, 0, far + cos * Wandering * .4f);
        var place = Transform.Position;
        var way = (goal - place) with { Y = 0 };
        depth = depth.Nearing(IsCrowded(place) || Raft.Dead ? Deep : 0, Haste * 2);
        Transform.Position = (place + way * MathF.Min(1, Haste * Clock.Delta)) with { Y = depth };
        float wanted = way.Length() > 1.5f ? MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 180 : 25 * sin;     // it looks towards its own -z
        heading += Angles3.Difference(heading, wanted) * MathF.Min(1, Turning * Clock.Delta);
        Transform.Angles = new(0, heading, 0);
    }

    private bool IsCrowded(Vector3 place)
    {
        foreach (var other in Others)
            foreach (var block in other.Blocks)
                if (Vector3.Distance(block.Transform.Position, place) < Room) return true;
        foreach (var block in Raft.Blocks)
            if (Vector3.Distance(block.Transform.Position, place) < Room * .55f) return true;
        foreach (var (middle, radius) in Lands)
            if (Vector2.Distance(middle, new(place.X, place.Z)) < radius + 1) return true;
        return false;
    }
}

namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A whale that wants to see how the island grows. It swims before it where we see the whole of it, dives as soon as anything is in its way, and
/// comes up elsewhere.
/// </summary>
public sealed class Onlooker : Component
{
    private const float Size = 1.9f, Pace = 9, BetweenLooks = .3f;

    /// <summary>Smaller it is below the water: a tiny whale would be a puzzle.</summary>
    private const float Least = .35f;

    /// <summary>From its middle to that of a column beside it.</summary>
    private const float Room = 2.05f;

    /// <summary>It is so much smaller than a raft.</summary>
    private const float OfRaft = .85f;

    /// <summary>It holds its face up to us.</summary>
    private const float High = .2f, NoseUp = 28;

    private const float Swell = .04f, WavesPerSecond = 1.7f, Sway = 8;

    /// <summary>From the player; the best first.</summary>
    private static readonly Vector3[] Places =
        [new(-2.1f, 0, -4.1f), new(2.1f, 0, -4.1f), new(0, 0, -4.1f), new(-2.5f, 0, -3.3f), new(2.5f, 0, -3.3f), new(-3.4f, 0, -2), new(3.4f, 0, -2)];

    private static readonly ParticleStyle Spout = new()
    {
        Mesh = Play.PlainBall, Size = .07f, SizeSpread = .4f, Speed = 1.7f, Spread = 16, Gravity = 4, Life = .8f, Radius = .02f, Rate = 34,
        Glow = .5f, Colours = [Palette.White, 0xD8FBF4],
    };

    private readonly SceneObject whale = new("Whale") { BathToys.Whale.Drawn() };

    private float size, next;
    private bool isUp;

    public required GridManager Grid { get; init; }
    public required Transform Player { get; init; }
    public required Promises Promises { get; init; }
    public required Bud Bud { get; init; }

    protected override void OnCreated()
    {
        Object.Add(whale);
        whale.Add(new SceneObject("Spout", new Vector3(0, .36f, -.06f)) { new Particles { Style = Spout, IsEmitting = true } });
        Object.Add(new SceneObject("Foam", scale: .42f) { Waves.Ripple.Airy(0x8CF2D4) });
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next)
        {
            next = Clock.Time + BetweenLooks;
            isUp = isUp && IsFree(Transform.Position) || size < Least && FindPlace();
        }

        size = (isUp ? MathF.Max(size, Least) : size).Nearing(isUp ? 1 : 0, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size * Size);
        float wave = MathF.Sin(Clock.Time * WavesPerSecond);
        (whale.Transform.LocalPosition, whale.Transform.LocalAngles) = (new(0, High + wave * Swell, 0), new(NoseUp, wave * Sway, 0));
    }

    private bool FindPlace()
    {
        foreach (var way in Places)
        {
            var place = (Player.Position + way) with { Y = IslandScene.Sea };
            if (!IsFree(place)) continue;
            Transform.Position = place;
            return true;
        }

        return false;
    }

    private bool IsFree(Vector3 place)
    {
        if (!Promises.IsWhole(place, OfRaft) || Promises.IsNear(place, Room)) return false;
        if (Bud.Place is { } bud && Vector3.Distance(bud, place) < Room) return false;
        foreach (var cell in Grid.cells)
            if (cell.ground != null && Vector3.Distance(cell.Transform.Position with { Y = place.Y }, place) < Room) return false;
        return true;
    }
}

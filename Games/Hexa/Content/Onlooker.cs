namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>
/// Somebody in the sea who wants to see how the island grows. He comes up where the picture shows the most open water, dives as soon as anything
/// is in his way, and comes up elsewhere.
/// </summary>
public sealed class Onlooker : Component
{
    private const float Pace = 9, BetweenLooks = .3f;

    /// <summary>Smaller he is below the water: somebody tiny would be a puzzle.</summary>
    private const float Least = .35f;

    /// <summary>He is so much smaller than a raft.</summary>
    private const float OfRaft = .85f;

    /// <summary>Where he looks for water, from the player, and how much he rather comes up near us than far away.</summary>
    private const float Aside = 4.2f, Before = 7, Behind = 13, Step = .7f, Nearer = .12f;

    /// <summary>More water than this around him makes no place better.</summary>
    private const float Plenty = 3;

    /// <summary>We look down aslant: what stands before him hides him from farther away, and he what lies behind him.</summary>
    private const float Hides = .5f, Hidden = .85f;

    private const float Swell = .04f, WavesPerSecond = 1.7f;

    /// <summary>Land that is more places away hides nobody.</summary>
    private const int Around = 2, Ahead = 3;

    private Vector3 rest, turn;
    private float size, next;
    private bool isUp;

    public required GridManager Grid { get; init; }
    public required Transform Player { get; init; }
    public required Promises Promises { get; init; }
    public required Bud Bud { get; init; }

    /// <summary>All that share the sea with him, and he.</summary>
    public required List<Onlooker> All { get; init; }

    /// <summary>What the waves move.</summary>
    public required Transform Body { get; init; }

    public required float Size { get; init; }

    /// <summary>From his middle to that of a column beside him.</summary>
    public float Room { get; init; } = 2.1f;

    /// <summary>Degrees that he turns with the waves.</summary>
    public float Sway { get; init; }

    protected override void OnCreated()
    {
        All.Add(this);
        (rest, turn) = (Body.LocalPosition, Body.LocalAngles);
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next)
        {
            next = Clock.Time + BetweenLooks;
            isUp = isUp && IsWhole(Transform.Position) && WaterAround(Transform.Position) > Room || size < Least && FindPlace();
        }

        size = (isUp ? MathF.Max(size, Least) : size).Nearing(isUp ? 1 : 0, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size * Size);
        float wave = MathF.Sin(Clock.Time * WavesPerSecond + Size);
        (Body.LocalPosition, Body.LocalAngles) = (rest + new Vector3(0, wave * Swell, 0), turn + new Vector3(0, wave * Sway, 0));
    }

    private static bool IsWhole(Vector3 place) => Promises.IsWhole(place, OfRaft);

    private bool FindPlace()
    {
        float most = float.MinValue;
        for (float x = -Aside; x <= Aside; x += Step)
            for (float z = -Before; z <= Behind; z += Step)
            {
                var place = (Player.Position + new Vector3(x, 0, z)) with { Y = IslandScene.Sea };
                if (!IsWhole(place) || WaterAround(place) is var free && free < Room) continue;
                float worth = MathF.Min(free, Plenty) - z * Nearer;
                if (worth > most) (most, Transform.Position) = (worth, place);
            }

        return most > float.MinValue;
    }

    /// <summary>How far away the nearest thing is, as we see it.</summary>
    private float WaterAround(Vector3 place)
    {
        float nearest = float.MaxValue;
        foreach (var raft in Promises.Rafts) Keep(raft.Transform.Position);
        if (Bud.Place is { } bud) Keep(bud);
        foreach (var other in All)
            if (other != this && other.isUp) Keep(other.Transform.Position);
        var middle = HexGrid.CellAt(new(place.X, place.Z), Grid.grid.Size);
        for (int x = -Around; x <= Around; x++)
            for (int y = -Ahead; y <= Around; y++)
            {
                var cell = Grid.GetCell(middle + new Vector3Int(x, y, 0));
                if (cell != null && cell.ground != null) Keep(cell.Transform.Position);
            }

        return nearest;

        void Keep(Vector3 thing)
        {
            var way = place - thing;
            nearest = MathF.Min(nearest, new Vector2(way.X, way.Z * (way.Z > 0 ? Hides : Hidden)).Length());
        }
    }
}

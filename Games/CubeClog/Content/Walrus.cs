namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Looks out of the ice wherever the crowd has left him room; never so large that the eye finds him before the crowd, but the fewer are left, the
/// larger. He dives below whoever has to pass, and comes up again behind him.
/// </summary>
public sealed class Walrus : Component
{
    /// <summary>Of the free square.</summary>
    private const float Filled = .8f, Largest = 1.35f, LargestAlone = 2.1f;

    /// <summary>So many are still a crowd.</summary>
    private const float Crowd = 26;

    private const float Pace = 13, Worth = 1.3f, Sway = 7, SwayPace = 1.7f, Gone = .5f, HalfCell = .4f;
    private const int Heads = 6;

    /// <summary>How far behind his feet a walker's head is seen, and how near he may come.</summary>
    private const float HeadBehind = .35f, Room = .45f;

    /// <summary>And how much farther behind them for each unit that he is up in the air.</summary>
    private const float PerHeight = .8f;

    /// <summary>Who stands before him hides the front of his place.</summary>
    private const float Back = .12f;

    /// <summary>At the end only two are left, one on either side of whoever tells how it went.</summary>
    private static readonly Vector3 AtTheEnd = new(1.6f, 0, 2.2f);

    private const float WideAtTheEnd = 1.25f;

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, 0xBFE9FF, 0x7CCBF5], Size = .16f, SizeSpread = .5f, Speed = 4.2f, SpeedSpread = .4f,
        Spread = 55, Gravity = 11, Life = .55f, Radius = .8f, Glow = .3f,
    };

    /// <summary>1 wide, looks up at us out of his hole.</summary>
    private static readonly MeshRecipe Face = new("Rink Walrus", 5200, static () =>
    {
        Rgba skin = 0x9C8890, light = 0xC9B6BA, muzzle = 0xFFEBD6;
        var face = new Shape(
            Kit.Ball(1, 3).Scale(.50f, .47f, .34f).Paint(skin, light),
            Kit.Ball(1, 2).Scale(.11f, .12f, .07f).At(0, -.29f, -.29f).Paint(0xB5324A),
            Kit.Ball(1, 2).Scale(.085f, .060f, .06f).At(0, -.015f, -.455f).Paint(Palette.Ink).Gloss(.8f));
        foreach (int side in FigureParts.Sides)
        {
            face.Add(
                Kit.Ball(1, 3).Scale(.185f, .145f, .14f).At(side * .145f, -.13f, -.33f).Paint(muzzle),
                Kit.Cone(.052f, .018f, .27f, .015f, 10).TurnX(180).At(side * .135f, -.20f, -.39f).Paint(Palette.White).Gloss(.6f),
                Kit.Ball(1, 2).Scale(.062f, .085f, .04f).At(side * .20f, .115f, -.305f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(1, 1).Scale(.022f, .028f, .015f).At(side * .20f + .02f, .150f, -.340f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 1).Scale(.070f, .045f, .03f).At(side * .345f, -.01f, -.235f).Paint(0xFF8E86),
                Kit.Tube([new(side * .14f, .235f, -.300f), new(side * .20f, .262f, -.285f), new(side * .26f, .235f, -.265f)], .017f, 5, cap: 1)
                    .Paint(0x5C4A58));
            for (int i = 0; i < 3; i++)
                face.Add(Kit.Ball(.013f, 1).At(side * (.12f + i * .055f), -.10f - i % 2 * .05f, -.470f + i * .017f).Paint(0x5C4A58));
        }

        return face.TurnX(40).At(0, .02f, .02f);
    });

    /// <summary>Dark water with a rim of broken snow.</summary>
    private static readonly MeshRecipe Hole = new("Rink Hole", 900, static () =>
    {
        var hole = Kit.Lathe([(.60f, .012f, 0), (0, .012f, 0)], 28, null, 1).Paint(0x1F6FC2);
        for (int i = 0; i < 14; i++)
            hole.Add(Kit.Ball(1, 1).Scale(.10f + i % 3 * .015f, .045f, .055f).At(0, .02f, .60f).TurnY(i * 360f / 14).Paint(Palette.White));
        return hole;
    });

    private Transform head = null!;
    private Vector3 place;
    private float width, wanted;
    private int seen = -1;

    public required CubeClogEngine Engine { get; init; }
    public required Walkers Walkers { get; init; }
    public required Particles Water { get; init; }

    /// <summary>The elders, who choose first.</summary>
    public required Walrus[] Before { get; init; }

    /// <summary>A mother and her calves, down to the smallest: as many as there is room for.</summary>
    public static IEnumerable<SceneObject> Family(CubeClogEngine engine, Walkers walkers)
    {
        List<Walrus> all = [];
        for (int i = 0; i < Heads; i++)
        {
            var water = new Particles { Style = Drops };
            var walrus = new Walrus { Engine = engine, Walkers = walkers, Water = water, Before = [.. all] };
            all.Add(walrus);
            yield return new("Walrus", scale: 0)
            {
                walrus, Hole.Airy(), new SceneObject("Head") { Face.Drawn() }, new SceneObject("Water", angles: new(-90, 0, 0)) { water },
            };
        }
    }

    /// <summary>Only his head: the rest of him sits in something.</summary>
    public static SceneObject Pup() => new("Pup") { Face.Drawn(), new Breathing { Amount = .03f, PerSecond = 1 } };

    protected override void OnCreated() => head = Object.Find("Head")!.Transform;

    protected override void OnUpdate()
    {
        if (Engine.IsOver) TakeLeave();
        else if (seen != Engine.Blocks.Count) LookForRoom();
        bool isMoving = place != Transform.Position, wasHidden = width < Gone;
        width = width.Nearing(isMoving || IsCrossed() ? 0 : wanted, Pace);
        if (isMoving && width < Gone) Transform.Position = place;
        if (wasHidden && width >= Gone) Water.Emit(26);
        Transform.LocalScale = new(width < Gone ? 0 : width);       // a tiny one would look like dirt
        head.LocalAngles = new(0, MathF.Sin(Clock.Time * SwayPace) * Sway, 0);
    }

    private bool IsCrossed()
    {
        foreach (var walker in Walkers.All)
        {
            if (walker == null) continue;
            var at = walker.Transform.Position;
            if (Takes(new(at.X, 0, at.Z + HeadBehind + PerHeight * MathF.Max(0, at.Y)), Room)) return true;
        }

        return false;
    }

    private void TakeLeave()
    {
        bool stays = Before.Length < FigureParts.Sides.Length;
        wanted = stays ? WideAtTheEnd : 0;
        if (stays) place = AtTheEnd with { X = AtTheEnd.X * FigureParts.Sides[Before.Length] };
    }

    /// <summary>The largest free square of the board; he moves only when it is larger than his, or when an elder wants his place.</summary>
    private void LookForRoom()
    {
        seen = Engine.Blocks.Count;
        if (Array.Exists(Before, elder => elder.Takes(place, wanted / 2))) wanted = 0;
        var size = Engine._gridSize;
        Span<int> free = stackalloc int[size.X * size.Y];
        int best = 0, last = 0;
        for (int i = 0; i < free.Length && i < Engine._cells.Count; i++)
        {
            var cell = Engine._cells[i];
            if (cell.MyBlock != null || Array.Exists(Before, elder => elder.Takes(cell.Transform.Position, HalfCell))) continue;
            bool isEdge = i % size.X == 0 || i < size.X;
            free[i] = isEdge ? 1 : 1 + Math.Min(free[i - 1], Math.Min(free[i - size.X], free[i - size.X - 1]));
            if (free[i] > best) (best, last) = (free[i], i);
        }

        float room = MathF.Min(float.Lerp(LargestAlone, Largest, MathF.Min(seen / Crowd, 1)), best * Filled);
        if (best < 1 || room <= wanted * Worth) return;
        var (near, far) = (Engine._cells[last - (best - 1) * (size.X + 1)].Transform.Position, Engine._cells[last].Transform.Position);
        (wanted, place) = (room, (near + far) / 2 + Back * Vector3.UnitZ);
    }

    private bool Takes(Vector3 point, float around) => wanted > 0 && Vector3.Distance(point, place) < wanted / 2 + around;
}

namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Whatever rare thing waits in the sea around the island already drifts there on a raft: something to build towards. It comes up out of the water
/// as soon as the whole of it fits into the picture.
/// </summary>
public sealed class Promises : Component
{
    /// <summary>One sees farther ahead than to the sides.</summary>
    private const int Around = 4, Ahead = 7;
    private const float Bob = .07f, BobPerSecond = 1.6f, Lean = 3, Size = .92f;

    /// <summary>From the middle of a raft to its ends and to the top of what it bears; how fast it comes up, and how large it is at first.</summary>
    private const float Wide = 1.15f, Tall = 2, Rises = 9, Sunk = .35f;

    /// <summary>
    /// So much nearer another one has to be to become what one builds towards instead: else it would change with every step. And so much nearer one
    /// that isn't in the picture, than one that is.
    /// </summary>
    private const float Loyalty = 5, Unseen = 3;

    /// <summary>What has been seen, and lies outside the picture now, makes room only for what is nearer by so much.</summary>
    private const float Sight = 10;

    /// <summary>The share of the picture's height in which words stand at its foot.</summary>
    private const float Words = .09f;

    private static readonly MeshRecipe Raft = new("Promise Raft", 1000, static () =>
    {
        var raft = new Shape();
        for (int i = -3; i <= 3; i++)
            raft.Add(Kit.Capsule(.155f, 2 * MathF.Sqrt(1.15f - i * i * .07f), 8).TurnX(90).At(i * .28f, 0, -MathF.Sqrt(1.15f - i * i * .07f))
                .Paint(i % 2 == 0 ? (Rgba)0xC98F5A : 0xDDA56C));
        foreach (int end in FigureParts.Sides) raft.Add(Kit.Box(1.9f, .09f, .13f, .03f, 1).At(0, .11f, end * .68f).Paint(Palette.Cream));
        return raft.Occlude(.3f, .15f);
    });

    private readonly Dictionary<Vector3Int, SceneObject> drifting = [];
    private SceneObject? next;
    private bool hasGrown;

    public required GridManager Grid { get; init; }
    public required Transform Player { get; init; }

    /// <summary>Where something drifts.</summary>
    public IReadOnlyCollection<Vector3Int> Places => drifting.Keys;

    /// <summary>What land has risen under last, and when.</summary>
    public (string Name, float Time, Vector3 Place) Reached { get; private set; } = ("", float.MinValue, default);

    /// <summary>The one to build towards now, once any land has risen.</summary>
    public (string Name, Vector3 Place)? Next => next == null ? null : (NameOf(next), next.Transform.Position);

    /// <summary>The land whose arrow points at that one; it alone can be built on towards it.</summary>
    public Cell? Neighbour => next == null ? null
        : Grid.cellsWithFillableNeighbor.Find(land => drifting.TryGetValue(land.cellToFillCoodinates, out var raft) && raft == next);

    /// <summary>Whether one sees that one.</summary>
    public bool ShowsNext => next != null && IsShown(next);

    /// <summary>The way towards us is shown first: there one sees land rise, and the woods stand behind him who builds it.</summary>
    private float Effort(SceneObject raft)
    {
        var way = raft.Transform.Position - Player.Position;
        return way.Length() + MathF.Max(0, way.Z) * .6f;
    }

    protected override void OnStarted()
    {
        foreach (var cell in Grid.cells.ToArray())
            if (cell.ground != null) LookAround(cell);
        TakeAwayTwins();
        Grid.Filled += land =>
        {
            hasGrown = true;
            if (drifting.Remove(land.coordinates, out var raft)) raft.Destroy();
            if (RareLand.At(land.coordinates) is { } rare) Reached = (rare.Name.ToLowerInvariant(), Clock.Time, land.Transform.Position);
            LookAround(land);
            TakeAwayTwins();
        };
    }

    protected override void OnUpdate()
    {
        next = hasGrown ? FindNext() : null;
        foreach (var (place, raft) in drifting)
        {
            float phase = Clock.Time * BobPerSecond + place.X * 2.3f + place.Y;
            raft.Transform.Position = raft.Transform.Position with { Y = IslandScene.Sea + MathF.Sin(phase) * Bob };
            raft.Transform.Angles = new(MathF.Cos(phase) * Lean, 0, MathF.Sin(phase * .8f) * Lean);
            float size = raft.Transform.LocalScale.X;
            if (IsUp(raft) || IsWhole(raft.Transform.Position)) raft.Transform.LocalScale = new(MathF.Max(size, Sunk).Nearing(Size, Rises));
        }
    }

    private SceneObject? FindNext()
    {
        var (found, least) = ((SceneObject?)null, float.MaxValue);
        foreach (var raft in drifting.Values)
        {
            float effort = Effort(raft) + (raft == next && IsUp(raft) ? -Loyalty : IsShown(raft) ? 0 : Unseen);
            if (effort < least) (found, least) = (raft, effort);
        }

        return found;
    }

    public bool IsAt(Vector3Int place) => drifting.ContainsKey(place);

    /// <summary>Whether all of a raft would be in the picture there, above the words at its foot.</summary>
    public static bool IsWhole(Vector3 raft, float share = 1)
    {
        var camera = Stage.Current.Camera;
        float wide = Wide * share;
        Vector3 foot = Stage.Current.CurvedScreenPoint(raft - (camera.Forward with { Y = 0 }).Direction() * wide),
            left = Stage.Current.CurvedScreenPoint(raft - camera.Right * wide), right = Stage.Current.CurvedScreenPoint(raft + camera.Right * wide),
            top = Stage.Current.CurvedScreenPoint(raft + Vector3.UnitY * Tall);
        return left.X > -GameView.Beside && right.X < GameView.Size.X + GameView.Beside
            && foot.Y > GameView.Size.Y * Words && top.Y < GameView.Size.Y;
    }

    /// <summary>"Build to the lighthouse" and "the lighthouse is yours" are told of one: of several only one stays, and whatever one sees.</summary>
    private void TakeAwayTwins()
    {
        foreach (var twins in drifting.OrderBy(raft => Rank(raft.Value)).GroupBy(static raft => NameOf(raft.Value)).ToArray())
            foreach (var (place, raft) in twins.Skip(twins.Key == Reached.Name ? 0 : 1))
                if (!IsSeen(raft) && drifting.Remove(place)) raft.Destroy();

        float Rank(SceneObject raft) => IsSeen(raft) ? float.MinValue : Effort(raft) - (IsUp(raft) ? Sight : 0);
    }

    private static bool IsShown(SceneObject raft) => IsUp(raft) && WayOut.IsSeen(raft.Transform.Position);

    private static bool IsUp(SceneObject raft) => raft.Transform.LocalScale.X > 0;

    /// <summary>Whether any of it is in the picture now.</summary>
    private static bool IsSeen(SceneObject raft)
    {
        var stage = Stage.Current;
        Frustum picture = new(stage.Camera, (GameView.Width + 2 * GameView.Beside) / GameView.Height, stage.Curve);
        return IsUp(raft) && picture.Sees(raft.Transform.Position, Tall);
    }

    private static string NameOf(SceneObject raft) => raft.Find("Load")!.Children[0].Name.ToLowerInvariant();

    private void LookAround(Cell land)
    {
        for (int x = -Around; x <= Around; x++)
            for (int y = -Around; y <= Ahead; y++)
            {
                var place = land.coordinates + new Vector3Int(x, y, 0);
                if (drifting.ContainsKey(place) || Grid.GetCell(place) is { } cell && cell.ground != null) continue;
                if (RareLand.At(place) is { } rare && rare.Name.ToLowerInvariant() != Reached.Name) Set(place, rare);
            }
    }

    private void Set(Vector3Int place, SceneObject rare)
    {
        var raft = new SceneObject("Promise", Grid.grid.CentreOf(place) with { Y = IslandScene.Sea }, default, 0)
        {
            Raft.Drawn(), new SceneObject("Load", new Vector3(0, .15f, 0)) { rare },
        };
        drifting.Add(place, raft);
        Object.Add(raft);
    }
}

namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Stands there as long as the land is the player's and he has put nothing in its place.</summary>
internal sealed class MakesWay : Component
{
    private const float LooksEvery = .5f, Seconds = .4f;

    private static readonly Vector3 Cell = new(Plot.Cell, 0, Plot.Cell);

    private GridSectionVisualBehaviour? land, rival;
    private float nextLook;

    public bool IsStanding { get; private set; } = true;

    public required string Land { get; init; }

    /// <summary>The land that makes it needless.</summary>
    public string? Until { get; init; }
    public required float Reach { get; init; }

    /// <summary>What the player has put up.</summary>
    public required SceneObject Items { get; init; }
    public required SceneObject Model { get; init; }
    public Collider? Solid { get; init; }

    protected override void OnStarted()
    {
        var sections = Scenes.FindAll<GridSectionVisualBehaviour>();
        land = sections.Find(section => section._linkedId == Land);
        rival = sections.Find(section => section._linkedId == Until);
        Look(0);
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) Look(Seconds);
    }

    private void Look(float seconds)
    {
        nextLook = Clock.Time + LooksEvery;
        bool isWanted = IsOpen(land) && !IsOpen(rival) && !IsTaken();
        if (isWanted == IsStanding) return;
        IsStanding = isWanted;
        if (Solid != null)
        {
            Solid.Enabled = isWanted;
            if (Scenes.Find<WalkGround>() is { } ground) ground.Refresh();
        }

        Model.Transform.KillTweens();
        Model.Transform.TweenScale(isWanted ? 1 : 0, seconds).Ease(isWanted ? Ease.OutBack : Ease.InBack);
    }

    private static bool IsOpen(GridSectionVisualBehaviour? section) => section != null && section._gridVisualization.Object.ActiveSelf;

    private bool IsTaken()
    {
        foreach (var item in Items.Children)
        {
            if (item.Get<GridItemHolder>() is not { } thing) continue;
            Vector3 way = Vector3.Abs(thing.Place - Transform.Position), half = thing.HalfFloor(Cell);
            if (new Vector2(MathF.Max(0, way.X - half.X), MathF.Max(0, way.Z - half.Z)).Length() < Reach) return true;
        }

        return false;
    }
}

namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Ground = Hexa.Ground;

/// <summary>
/// Land that wants to rise: where the next place is offered a column already looks out of the sea. It grows while it is paid, and stays until the
/// island itself has come up there.
/// </summary>
public sealed class Bud : Component
{
    /// <summary>How high over the sea it stands at first, and by how much more once all is paid; below the third nobody sees it.</summary>
    private const float Peeks = .46f, Grows = .3f, Hidden = -.4f, Rests = -.48f;

    /// <summary>So far from the player it waits for him, and by how much it rather comes up before him than behind or beside him.</summary>
    private const float Farthest = 11, Behind = .8f, Aside = .6f, Loyalty = .8f;

    private const float Pace = 10, Swell = .04f, Foaming = .05f, Breaks = .3f, WavesPerSecond = 3.1f;

    private readonly Coat soil = new();
    private readonly SceneObject land, foam, look;

    private Cell? source;
    private Vector3Int place;
    private float height = Hidden;

    public Bud()
    {
        land = new("Land", scale: IslandScene.Size) { soil, Basalt.Column.Drawn(0xBFEA62), Basalt.RunOff.Airy() };
        foam = new("Foam", scale: IslandScene.Size) { Basalt.Splash.Airy() };
        look = new("Look", active: false) { land, foam };
    }

    public required GridManager Grid { get; init; }
    public required Transform Player { get; init; }
    public required Promises Promises { get; init; }

    /// <summary>Its middle, while it is to be seen.</summary>
    public Vector3? Place => look.ActiveSelf ? Transform.Position : null;

    protected override void OnCreated() => Object.Add(look);

    protected override void OnUpdate()
    {
        var wanted = FindNext();
        if (!look.ActiveSelf && wanted != null) MoveTo(wanted);
        height = HasRisen() ? Hidden : height.Nearing(FindHeight(wanted), Pace);
        if (look.ActiveSelf != height > Hidden) look.SetActive(height > Hidden);
        float wave = MathF.Sin(Clock.Time * WavesPerSecond);
        land.Transform.LocalPosition = new(0, height + wave * Swell, 0);
        foam.Transform.LocalScale = new Vector3(1 + wave * Foaming, 1 - wave * Foaming * 2, 1 + wave * Foaming)
            * (IslandScene.Size * Math.Clamp((height - Hidden) / Breaks, 0, 1));
    }

    private Ground? FindLand()
    {
        var cell = Grid.GetCell(place);
        return cell == null ? null : cell.ground;
    }

    /// <summary>Whether the island has come up as high as this.</summary>
    private bool HasRisen()
    {
        var land = FindLand();
        return land != null && land.Transform.LocalPosition.Y > IslandScene.Sea + height;
    }

    private float FindHeight(Cell? wanted)
    {
        if (source == null) return Rests;
        if (source.cellUI == null || FindLand() != null) return Peeks + Grows;
        return wanted == source ? Peeks + Grows * Paid(source) : Rests;
    }

    private static float Paid(Cell cell) => cell.requiredResources[0].filled / (float)cell.requiredResources[0].amount;

    private void MoveTo(Cell cell)
    {
        (source, place) = (cell, cell.cellToFillCoodinates);
        Transform.Position = cell.cellUI!.worldPos with { Y = IslandScene.Sea };
        soil.Cover = Region.At(Transform.Position - Grid.cells[0].Transform.Position).Soil;
        height = Hidden;
    }

    /// <summary>Whatever drifts on a raft keeps its place to itself.</summary>
    private Cell? FindNext()
    {
        var paid = GameManager.Exists(out var game) ? game.activeCell : null;
        var (found, least) = ((Cell?)null, Farthest);
        foreach (var cell in Grid.cellsWithFillableNeighbor)
        {
            if (cell.cellUI == null || Promises.IsAt(cell.cellToFillCoodinates)) continue;
            var way = cell.cellUI.worldPos - Player.Position;
            float effort = Vector3.Distance(cell.depositPoint.Position, Player.Position) + MathF.Max(0, way.Z) * Behind
                + MathF.Abs(way.X) * Aside;
            if (cell == source) effort -= Loyalty;
            if (cell == paid && effort < Farthest) effort = 0;
            if (effort < least) (found, least) = (cell, effort);
        }

        return found;
    }
}

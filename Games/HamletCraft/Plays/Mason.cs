namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.HamletCraft;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>Plays HamletCraft as anybody would: looks what is asked for, and taps where it can be built.</summary>
public static class Mason
{
    private const float LandTop = .5f, BetweenTaps = .35f, Patience = 300;

    /// <summary>So much land one lays out before one builds upwards, and so much of it stays free for fields.</summary>
    private const int Ground = 4, Fields = 2;

    private static readonly HamletCraftLevelData.TaskType[] Homes =
        [HamletCraftLevelData.TaskType.Buildings, HamletCraftLevelData.TaskType.Villagers];

    /// <summary>Tapped last. If there is still no land, a house hides it.</summary>
    private static Vector3Int tapped;

    private static int painted;

    public static HamletCraftEngine Village => Scenes.Find<HamletCraftEngine>()!;

    /// <summary>Until all tasks of the level are done.</summary>
    public static async Task FinishLevel(Player player)
    {
        var village = Village;
        await Build(player, () => village.LevelProgress.CurrentValue >= 1);
    }

    /// <summary>Until so many tasks are done.</summary>
    public static Task FinishTasks(Player player, int count) => Build(player, () => Village.CurentTask >= count);

    /// <summary>Where a tap builds on top of a block.</summary>
    public static Vector2 TopOf(Block block) => See(block.Transform.Position + new Vector3(0, LandTop - .02f, 0));

    private static async Task Build(Player player, Func<bool> isDone)
    {
        float end = Clock.Time + Patience;
        while (!isDone())
        {
            await Step(player);
            if (Clock.Time > end)
                throw new PlayException(
                    $"Nobody can finish this village: {Village.Coins} coins, {Village.LevelBlocks.Count} blocks, task {Village.CurentTask}");
        }
    }

    private static async Task Step(Player player)
    {
        var village = Village;
        if (village.CurentTask >= village.GetCurrentLevel().Tasks.Length || village.Coins < village.NextBlockCost || village.IsBusy)
        {
            await player.Rest(.5);
            return;
        }

        if (village._ftueIndicator.ActiveSelf)
        {
            await player.Tap(See(village._ftueIndicator.Find("Mark")!.Transform.Position));
            await player.Rest(BetweenTaps);
            return;
        }

        var task = village.GetCurrentLevel().Tasks[village.CurentTask];
        var place = task.Type switch
        {
            HamletCraftLevelData.TaskType.Land => FindWater(village),
            HamletCraftLevelData.TaskType.BuildingHeight => FindTop(village, highest: true),
            HamletCraftLevelData.TaskType.FarmCount => CountFree(village) <= task.Amount ? FindWater(village)
                : CountStoreys(village) <= task.Amount ? FindTop(village, highest: true) : null,
            _ => IsSmall(village) && village.LevelBlocks.Count < Ground ? FindWater(village) : FindTop(village, highest: false),
        } ?? (task.Type == HamletCraftLevelData.TaskType.FarmCount ? null : FindWater(village));
        if (IsSmall(village) && Homes.Contains(task.Type)) await ChangeColour(player);
        if (place is { } tap) await player.Tap(tap);
        await player.Rest(BetweenTaps);
    }

    /// <summary>No two houses alike.</summary>
    private static async Task ChangeColour(Player player)
    {
        var colours = Scenes.FindAll<BlockTypeButton>();
        if (colours.Count < 2 || Village.LevelBlocks.Count == painted) return;
        painted = Village.LevelBlocks.Count;
        await player.Press(() => colours[painted % colours.Count].Get<Button>()!, "another colour");
    }

    /// <summary>A great village leaves no money for a fine spread.</summary>
    private static bool IsSmall(HamletCraftEngine village) => village.LevelIndex < 3;

    private static int CountFree(HamletCraftEngine village) =>
        village.LevelBlocks.Count(static block => block.Coordinates.Y == 0 && block.BlockAbove == null);

    /// <summary>Whoever works in a field lives somewhere.</summary>
    private static int CountStoreys(HamletCraftEngine village) => village.LevelBlocks.Count(static block => block.Coordinates.Y > 0);

    /// <summary>The top of a block that can be seen. One piece of land stays free for each field that may be wanted.</summary>
    private static Vector2? FindTop(HamletCraftEngine village, bool highest)
    {
        var tops = village.LevelBlocks.Where(block => block.BlockAbove == null
            && block.Coordinates.Y < village.Settings.MaxBuildingHeight && IsSeen(block));
        tops = highest ? tops.OrderByDescending(static block => block.Coordinates.Y)
            : tops.OrderBy(block => block.Coordinates.Y == 0 && (!IsSmall(village) || CountFree(village) <= Fields) ? 1 : 0)
            .ThenBy(static block => block.Coordinates.Y)
            .ThenByDescending(static block => Vector3.Dot(block.Coordinates, Stage.Current.Camera.Forward with { Y = 0 }));    // fields lie in front
        foreach (var block in tops) return TopOf(block);
        return null;
    }

    /// <summary>Open water beside the land, nearest to the first piece.</summary>
    private static Vector2? FindWater(HamletCraftEngine village)
    {
        if (village.LevelBlocks.Count == 0) return See(village.Transform.Position);
        Vector3Int? best = null;
        foreach (var block in village.LevelBlocks)
            for (int side = 0; block.Coordinates.Y == 0 && side < BlockDirections.SIDESCOUNT; side++)
            {
                var cell = block.Coordinates + ((BlockDirection)side).ToVector3Int();
                if (cell == tapped || village.GetBlock(cell) != null || HitAt(See(village._grid.CentreOf(cell))) != null) continue;
                if (best is not { } other || ((Vector3)cell).LengthSquared() < ((Vector3)other).LengthSquared()) best = cell;
            }

        tapped = best ?? default;
        return best is { } found ? See(village._grid.CentreOf(found)) : null;
    }

    private static bool IsSeen(Block block) => HitAt(TopOf(block)) == block;

    private static Block? HitAt(Vector2 pixel)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit) && hit.Point.Y > Village.Transform.Position.Y ? hit.Object.Get<Block>() : null;
    }

    private static Vector2 See(Vector3 place)
    {
        var point = Stage.Current.ScreenPoint(place);
        return new(point.X, point.Y);
    }
}

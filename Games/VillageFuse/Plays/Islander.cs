namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.VillageFuse;

/// <summary>Somebody who merges whatever he can reach, and raises land as soon as it shines.</summary>
public static class Islander
{
    private const int MostRounds = 400;
    private const float HoldSeconds = 1.2f;

    public static VillageFuseEngine Board => Scenes.Find<VillageFuseEngine>()!;

    /// <summary>All units that lie on the board, in pieces of the lowest level.</summary>
    public static int Worth(string line) => Board.Blocks.Where(block => block.ID == line).Sum(static block =>
    {
        int one = 1;
        for (int i = 0; i < block.Level; i++) one *= 3;
        return one * (block.StackCount + 1);
    });

    /// <summary>Taps until so many houses stand, side by side and on top of each other.</summary>
    public static async Task BuildVillage(Player player, int houses)
    {
        for (int i = 0; Board.HouseCount < houses; i++)
        {
            var cell = new Vector3(i * 2 % 3 - 1, 0, 1 - i / 3 % 3);
            await player.Tap(Seen(cell));
            await player.Rest(.3);
        }
    }

    public static async Task RaiseLand(Player player)
    {
        foreach (var land in Board.Blocks.FindAll(static block => block.Ground && block.Sunken && block.UnlockLevel <= Board.PlayerLevel))
        {
            if (!land.Sunken) continue;
            if (FindSpot(land) is { } spot) await player.Tap(spot);
            await player.Rest(.2);
        }
    }

    /// <summary>Fetches boxes, empties them and merges, until there is what he wants.</summary>
    public static async Task Merge(Player player, Func<bool> isDone, string what)
    {
        for (int round = 0; !isDone(); round++)
        {
            if (round > MostRounds) throw new PlayException($"Merged {MostRounds} times, and still waits for {what}");
            while (IsSomebodyShown) await player.Rest(1);
            if (FindPair() is { } pair) await Hold(player, pair, HoldSeconds);
            else if (Board.Blocks.Find(static block => block.ContainerContent is not null) is { } box) await Hold(player, box, HoldSeconds);
            else
            {
                await player.Press("Add");
                await player.Rest(.6);
            }

            await RaiseLand(player);
        }
    }

    /// <summary>From near by one sees little of the board.</summary>
    private static bool IsSomebodyShown =>
        Board.Characters.Exists(static villager => villager.CloseUpCamera != null && villager.CloseUpCamera.Enabled);

    /// <summary>The highest piece that others of its kind can come to.</summary>
    public static VillageFuseBlock? FindPair() => Board.Blocks
        .Where(static block => !block.Ground && !block.NonInteractable && block.ContainerContent is null && block.House == null
            && block.Character == null)
        .Where(static block => block.Object.IsActive && Board.Blocks.Count(block.CanTakeBlock) > 1).MaxBy(static block => block.Level);

    public static Task Hold(Player player, VillageFuseBlock block, float seconds) => player.Hold(Find(block), seconds);

    private static Vector2 Seen(Vector3 place)
    {
        var seen = Stage.Current.ScreenPoint(place);
        return new(seen.X, seen.Y);
    }

    /// <summary>A spot where nothing stands before it.</summary>
    public static Vector2 Find(VillageFuseBlock block) =>
        FindSpot(block) ?? throw new PlayException($"{block.Object.Path} cannot be touched anywhere.");

    private static Vector2? FindSpot(VillageFuseBlock block)
    {
        foreach (var aside in (Vector3[])[default, new(0, .3f, 0), new(-.3f, .1f, -.3f), new(.35f, .1f, 0), new(0, .1f, -.35f), new(-.35f, .2f, .2f),
            new(.3f, .35f, .3f)])
        {
            var spot = Seen(block.Transform.Position + aside);
            var ray = Stage.Current.ScreenRay(spot);
            if (!Input.IsOverElement(spot) && Physics.Raycast(ray.Origin, ray.Direction, out var hit) && hit.Object == block.Object) return spot;
        }

        return null;
    }
}

namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.CubeClog;
using Quandrel.Runtime;

/// <summary>Sends a crowd home: first those whose car is there, else those who can wait, and at last whoever stands in the way. Then once more, and
/// out.</summary>
public sealed class CubeClog : Playthrough
{
    private static CubeClogEngine Rink => Scenes.Find<CubeClogEngine>()!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Cube Clog");
        await player.Until(static () => Scenes.Find<CubeClogEngine>() is var rink && rink != null && rink.Blocks.Count == 64, "the crowd");
        await player.Rest(1);
        await player.Picture("cubeclog-1-crowd");
        for (int taps = 0; !Rink.IsOver; taps++)
        {
            if (taps == 12) await player.Picture("cubeclog-2-going");
            if (taps == 30) await player.Picture("cubeclog-3-half");
            if (Choose() is { } chosen) await player.Tap(Find(chosen));
            await player.Rest(.35);
            if (taps > 600) throw new PlayException($"The crowd does not get home: {Rink.Blocks.Count} are left, {Rink.Tally}");
        }

        Player.Note("Home and gone", Rink.Tally.ToString());
        Player.Expect(true, Rink.Tally.Home >= 18, "At least six cars were filled");
        await player.Rest(1.5);
        await player.Picture("cubeclog-4-end");
        await player.Press("Try again", 5);
        await player.Until(static () => Rink.Blocks.Count == 64 && !Rink.IsOver, "a new crowd");
        await player.Rest(1);
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
    }

    /// <summary>None: it is better to wait for the next car.</summary>
    private static Block? Choose()
    {
        var free = Rink.Blocks.Where(static block => block.CanMove).ToList();
        if (free.Count == 0 || Rink.CurrentVehicle == null) return null;
        var colour = Rink.CurrentVehicle.Type;
        if (Rink.GetFreeVehicleSlot() is null) return null;
        return free.Find(block => block.Type == colour) ?? free.MinBy(block => WayTo(colour, block));
    }

    /// <summary>How near somebody of the wanted colour stands behind him.</summary>
    private static float WayTo(Block.BlockType colour, Block block) => Rink.Blocks.Where(other => other.Type == colour)
        .Select(other => Vector3.Distance(other.Transform.Position, block.Transform.Position)).DefaultIfEmpty(99).Min();

    private static Vector2 Find(Block block)
    {
        var seen = Stage.Current.ScreenPoint(block.Transform.Position + new Vector3(0, .55f, 0));
        return new(seen.X, seen.Y);
    }
}

/*
 * Loads the yard scene directly, without the save or the game's usual start, and carries logs in
 * two trips. Each trip walks to the pile, waits for a full stack, walks to the store and waits for
 * its count. Afterwards the stick is tried by itself, and the final figures are noted.
 */
namespace Quandrel.Playtest;

using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>Brings twelve logs to the store of the showroom's yard, with the keys and with the stick.</summary>
public sealed class Errand : Playthrough
{
    /// <summary>
    /// Wanted must be a multiple of Load, and the "12" looked for on the screen must follow it.
    /// </summary>
    private const int Wanted = 12, Load = 6;

    public override async Task Start(CancellationToken ct)
    {
        AllContent.Register();
        Quandrel.Art.Icons.Use();
        Scenes.Active = await Scenes.Load(YardContent.Key, ct);
    }

    public override async Task Play(Player player)
    {
        var store = Scenes.Find<LogStore>()!;
        var porter = Scenes.Find<Porter>()!;
        var pile = Scenes.Find<LogPile>()!;
        await player.Rest(.5);
        await player.Picture("errand-1-clearing");
        // Here wanted is the running total, not the trip's share: 6, then 12.
        for (int wanted = Load; wanted <= Wanted; wanted += Load)
        {
            await player.Walk(porter.Transform, pile.Transform.Position, 1);
            await player.Until(() => porter.IsFull, "a full stack");
            await player.Picture($"errand-2-loaded-{wanted}");
            await player.Walk(porter.Transform, store.Transform.Position with { X = .4f }, .4f);
            await player.Picture($"errand-3-store-{wanted}");
            await player.Until(() => store.Count == wanted, $"{wanted} logs in the store");
        }

        await player.See("12");
        var before = porter.Transform.Position;
        await player.Drag(Player.At(.5f, .2f), Player.At(.3f, .25f), 1);
        // Proves that the drag alone moved the porter, by more than half a unit.
        Player.Expect(true, System.Numerics.Vector3.Distance(before, porter.Transform.Position) > .5f, "The stick moves the porter");
        await player.Picture("errand-4-done");
        Player.Note("Logs", store.Count);
        Player.Note("Porter", $"{porter.Transform.Position:0.000}");
        Player.Note("Frames", Clock.FrameCount);
    }
}

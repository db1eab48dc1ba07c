/*
 * Plays two races from start to end, taking pictures and checking the outcome on the way. A
 * LeafPilot steers the first over the rim four times and into the pool; the second leaves the
 * flume once, turns away and ends below the ground. The waits tie the steps to the state of the
 * race, so their order matters.
 */
namespace Quandrel.Playtest;

using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;

/// <summary>
/// Down the flume with two short cuts through the air and into the pool; then once more, over the wrong rim, and
/// into the wood.
/// </summary>
public sealed class Slide : Playthrough
{
    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Leaf Slide", "Start");
        await player.Picture("slide-01-start");
        await player.Press("Start");
        await player.Rest(.6);
        await player.Picture("slide-02-jump");
        await player.Rest(.7);
        await player.Picture("slide-03-counting");
        await player.Rest(.9);
        await player.Picture("slide-03-ready");
        await player.Until(static () => LeafPilot.Rider.active, "the start");
        await player.Rest(3.2);
        await player.Picture("slide-04-ride");
        var pilot = new LeafPilot(player);
        int pictures = 0;
        // Taken after the rest and picture above, so the seconds noted leave out the beginning of
        // the ride.
        float began = Clock.Time;
        // The callback runs .9 seconds into a flight, before anything can catch him, so four
        // flights give pictures 1 to 4.
        await pilot.Ride(flights: 4, () => player.Picture($"slide-05-air-{++pictures}"));
        Player.Note("Seconds to the pool", MathF.Round(Clock.Time - began));
        Player.Expect(4, pilot.Flights, "Short cuts");
        Player.Note("Rivals before him", Scenes.FindAll<SlideNPC>().Count(static rival => rival.HasArrived));
        await player.Rest(1);
        await player.Picture("slide-06-dive");
        await player.Rest(1.1);
        await player.Picture("slide-07-splash");
        await player.See("Into the lake!", 20);
        await player.Rest(.6);
        await player.Picture("slide-08-pool");
        // The water stands at height 0, so ground below 0 under him means lake.
        Player.Expect(true, RedWood.Floor(LeafPilot.Rider.Transform.Position.X, LeafPilot.Rider.Transform.Position.Z) < 0, "He swims in the lake");
        await player.Press("Begin Again");
        await player.Until(static () => LeafPilot.Rider.active, "the next race");
        // A new pilot, as the old one's Flights already stands at 4.
        await new LeafPilot(player) { IsLost = true }.Ride(flights: 1);
        await player.See("Into the leaves!");
        await player.Rest(.9);
        await player.Picture("slide-10-lost");
        // A catch would have set flying to false.
        Player.Expect(true, LeafPilot.Rider.flying, "Nobody catches him");
        await ArcadeDoor.Leave(player);
    }
}

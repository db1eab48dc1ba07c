/*
 * Walks the player to things instead of tapping them, so that the crowd lifts them and follows
 * him. The first loop makes whole trips to the shredder until six people have joined; Tidy then
 * looks at the desk afresh each round and goes wherever something is needed, until the night ends.
 * Both pick the nearest thing that the free followers can lift.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// The same desk on foot: the crowd runs after the player, takes what he touches, and follows him with it to the shredder and to the house, until
/// all is tidy.
/// </summary>
public sealed class FollowersOnFoot : Playthrough
{
    /// <summary>
    /// In seconds of the game clock, counted from the start of Tidy and not of the night.
    /// </summary>
    private const float LongestNight = 900;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Followers on Foot", "Walk to the pencil!");
        var (crowd, leader) = (Foreman.Crowd, PlayerController.Instance!.Transform);
        int first = crowd._followers.Count;
        for (int trip = 1; crowd._followers.Count < first + 6; trip++)
        {
            // With nothing that fits, MinBy gives null and the trip fails here; with 5 free
            // people, a thing with 6 slots is passed over.
            var thing = crowd.Liftables.Where(thing => !thing.ConstructionPart && thing.LiftSlots.Count <= crowd._availableFollowers.Count)
                .MinBy(thing => Vector3.Distance(thing.Transform.Position, leader.Position)) ?? throw new PlayException("Nothing is left to carry");
            await Go(player, leader, thing.Transform.Position, Reach(thing));
            // The crowd may have taken it during the walk. If it is still there and not called
            // for, he steps closer than the carriers' ring.
            if (thing != null && !thing.IsCalledFor) await Go(player, leader, thing.Transform.Position, .7f);
            await player.Until(() => thing == null || thing.BeingLifted, "the thing to rise");
            if (trip == 2) await player.Picture("onfoot-1-lifted");
            await player.FindWay(leader, crowd.Shredder!.Transform.Position + new Vector3(0, 0, -.6f), .4f);
            if (trip == 2) await player.Picture("onfoot-2-shredder");
            // A destroyed thing compares equal to null, which is how the shredding shows.
            await player.Until(() => thing == null, "the thing to be shredded");
        }

        await Tidy(player, crowd, leader);
        Player.Note("Seconds of the night", MathF.Round(Clock.Time));
        await player.Picture("onfoot-3-tidy");
        await ArcadeDoor.Leave(player);
    }

    private static async Task Tidy(Player player, FollowersEngine crowd, Transform leader)
    {
        float end = Clock.Time + LongestNight;
        while (Sight.Find("All tidy!") is null)
        {
            if (Clock.Time > end) throw new PlayException($"The night has no end: {Foreman.Describe()}");
            var carried = Scenes.FindAll<Liftable>().FindAll(static thing => thing.BeingLifted);
            // Building parts are led to the house first, then other loads to the shredder; one
            // round can do both walks.
            if (carried.Exists(static thing => thing.ConstructionPart) && crowd.CurrentCostruction != null)
                await Go(player, leader, crowd.CurrentCostruction.Transform.Position with { Y = 0, Z = 3.2f }, .5f);
            if (carried.Exists(static thing => !thing.ConstructionPart))
                await Go(player, leader, crowd.Shredder!.Transform.Position + new Vector3(0, 0, -.6f), .4f);
            // Finding nothing is no failure here, since things may still be on their way or people
            // busy.
            var thing = crowd.Liftables.Where(thing => !thing.ConstructionPart && thing.LiftSlots.Count <= crowd._availableFollowers.Count)
                .MinBy(thing => Vector3.Distance(thing.Transform.Position, leader.Position));
            if (thing != null)
            {
                await Go(player, leader, thing.Transform.Position, Reach(thing));
                if (thing != null && !thing.IsCalledFor) await Go(player, leader, thing.Transform.Position, .7f);
            }
            // out of everybody's way
            else if (carried.Count == 0) await Go(player, leader, new(Dice.Range(-2f, 2), 0, Dice.Range(-5f, -2)), .7f);
            await player.Rest(1);
        }
    }

    /// <summary>Where those stand who carry it: he need not climb onto it.</summary>
    private static float Reach(Liftable thing) => thing.LiftSlots.Min(slot => Vector3.Distance(slot.Position, thing.Transform.Position));

    /// <summary>As near as the crowd lets him.</summary>
    private static async Task Go(Player player, Transform leader, Vector3 place, float near)
    {
        // A blocked walk is no failure: he stays where he got to, and the caller's next wait or
        // round decides. The short rest lets time pass before another try.
        try { await player.FindWay(leader, place, near, 5); }
        catch (PlayException) { await player.Rest(.1); }
    }
}

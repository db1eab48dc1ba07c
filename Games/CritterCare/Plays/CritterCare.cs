/*
 * Plays the game by script, from the first button to the way back to the choice of games, and
 * takes pictures on the way. Play waits for the field, walks on until a health bar tells of a
 * fight, and waits for a boar to be gone; then PushThrough tries a plant and ChaseAllAway follows
 * the herds until the field is quiet. The steps build on each other, as each starts from where the
 * last one left the walker.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.CritterCare;
using Quandrel.CritterCare.Content;
using Quandrel.Runtime;

/// <summary>A walk through the lavender: something wild is met and beaten off, the plants part and rise again, and the way home is open.</summary>
public sealed class CritterCare : Playthrough
{
    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["crittercare"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    /// <summary>
    /// Looked up anew at each use; it needs a PetEngine in the scene, which is why Play waits for
    /// one before the first walk.
    /// </summary>
    private static Transform Walker => Scenes.Find<PetEngine>()!.PlayerTransform;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Critter Care");
        await player.Until(static () => Scenes.Find<PetEngine>() != null, "the field");
        await player.Rest(2.5);
        await player.Picture("critter-1-clearing");
        await player.Walk(Walker, new(3.4f, 0, 4.2f), .6f);
        await player.Picture("critter-2-way");
        await player.Walk(Walker, new(4.6f, 0, 7.4f), .8f);
        await player.Until(static () => Scenes.Find<HealthBar>() != null, "a fight", 60);
        await player.Rest(.35);
        await player.Picture("critter-3-fight");
        // Counted while the fight is on, so that one boar fewer, say 2 after 3, ends the wait. A
        // beaten creature's object stays for 2 seconds after the last blow, so the count falls a
        // little late.
        int wild = CountWild();
        await player.Until(() => CountWild() < wild, "a boar to give up", 90);
        await PushThrough(player);
        await ChaseAllAway(player);
        await player.Walk(Walker, new(-1.4f, 0, 11.2f), .8f);
        await player.Walk(Walker, new(-2.4f, 0, 18), .8f);
        await player.Picture("critter-5-end-of-the-field");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
    }

    /// <summary>Herd after herd: up to the nearest boar, and near the pets until it has had enough.</summary>
    private static async Task ChaseAllAway(Player player)
    {
        const float near = 3.6f, beside = 1.8f;
        var field = Scenes.Find<Inhabitants>()!;
        while (!field.IsQuiet)
        {
            await player.Until(() => field.IsQuiet || field.Boars.Count > 0, "the next herd", 30);
            // The wait above also ends when the field turns quiet with no boar left, and MinBy
            // would then give null.
            if (field.IsQuiet) break;
            var boar = field.Boars.MinBy(static boar => Vector3.Distance(boar.Transform.Position, Walker.Position))!;
            if (Vector3.Distance(boar.Transform.Position, Walker.Position) > near)
            {
                // Who wants to see the fight doesn't stand before it.
                var there = boar.Transform.Position + new Vector3(boar.Transform.Position.X < Walker.Position.X ? beside : -beside, 0, 0);
                // The spot beside the boar lies on the walker's side: boar at x 2, walker at x 6,
                // spot at x 3.8. Without ground there, he heads for the boar itself with the wider
                // distance of 3.6.
                bool isFree = Scenes.Find<WalkGround>()!.FindNearest(there, .1f, out _);
                await player.Walk(Walker, isFree ? there : boar.Transform.Position, isFree ? .7f : near);
            }

            await player.Rest(1.5);
        }

        await player.Rest(1);
        await player.Picture("critter-6-quiet");
    }

    private static int CountWild() => Scenes.FindAll<PetBehavior>().Count(static pet => pet.MyTeam == PetBehavior.Team.Wild);

    /// <summary>Straight into the rows: the nearest plant gives way, and later stands there again.</summary>
    private static async Task PushThrough(Player player)
    {
        var plant = Scenes.FindAll<Plant>().MinBy(static plant => Vector3.Distance(plant.Transform.Position, Walker.Position))!;
        var from = Walker.Position;
        await player.Walk(Walker, plant.Transform.Position, .5f);
        await player.Until(() => plant.IsHit || !plant._collider.Enabled, "a plant to give way");
        await player.Picture("critter-4-plants");
        await player.Walk(Walker, from, .5f);
        // A PlantFeel keeps the collider off while the walker is 7 or more from the plant's root,
        // so his starting place has to be nearer than that.
        await player.Until(() => plant._collider.Enabled, "the plant to rise again");
    }
}

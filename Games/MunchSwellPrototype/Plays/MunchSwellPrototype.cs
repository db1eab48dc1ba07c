/*
 * Plays the feast and then the storm by way of the arcade's screens and takes pictures as it goes.
 * Feast walks the eater to food until he has reached size 6; for the storm, TakeAll then skips the
 * rest of the walking by raising its level and handing it all that is left.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Eats his way out from the middle of the world, then does it once more as a whirlwind.</summary>
public sealed class MunchSwellPrototype : Playthrough
{
    private const int Sizes = 6, Tries = 5, MostMisses = 20;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Big Appetite", "Drag to eat what shines!");
        await player.Picture("munchproto-1-crumbs");
        await Feast(player, "munchproto-2");
        await player.Press("Again");
        await player.See("LV.1");
        await ArcadeDoor.Leave(player);
        await player.PickGame("Arcade");
        await player.PickFromList("Hungry Storm");
        await player.See("Drag to suck it all in!");
        await player.Rest(1);
        await player.Picture("munchproto-3-storm");
        await Feast(player, "munchproto-4");
        await TakeAll(player);
        await ArcadeDoor.Leave(player);
    }

    /// <summary>A storm that has grown enough for all there is: what comes down in the end, and the next world.</summary>
    private static async Task TakeAll(Player player)
    {
        const int largest = 9;
        // Touch turns away what is above the storm's capacity, so the levels have to come before
        // the food.
        var storm = Scenes.Find<MunchSwellCharacter>()!;
        while (storm.Level < largest) storm.LevelUp();
        foreach (var food in Scenes.FindAll<Eatable>().FindAll(static food => food.IsAlive)) storm.Touch(food);
        await player.See("What a mess!", 10);
        await player.Rest(2.5);
        await player.Picture("munchproto-5-falling");
        await player.Rest(3);
        await player.Picture("munchproto-5-mess");
        await player.Press("Begin Again");
        await player.See("Drag to suck it all in!");
        await player.Rest(1);
        await player.Picture("munchproto-6-next");
    }

    private static async Task Feast(Player player, string picture)
    {
        var eater = Scenes.Find<MunchSwellCharacter>() ?? throw new PlayException("Nobody eats here");
        float start = Clock.Time;
        int misses = 0;
        // The size moves on only when the eater's level has changed; until then each round looks
        // for food afresh. Two levels gained in one round give one note and one picture.
        for (int size = eater.Level; size < Sizes;)
        {
            var here = eater.Transform.Position;
            var food = Scenes.FindAll<Eatable>().Where(food => food.IsAlive && food.GrowthValue <= eater.EatCapacity)
                .MinBy(food => Vector3.Distance(food.Transform.Position, here) / (.3f + food.GrowthValue))
                ?? throw new PlayException("Nothing is small enough");
            // With a radius of .3 and a value of 1 the reach is .5, and the five walks are given
            // .5, .375, .25, .2 and .2: each try goes nearer, down to the floor of .2.
            float reach = eater._eatCollider.Radius + food.GrowthValue * .2f;
            for (int i = 0; i < Tries && food.IsAlive; i++)
                await player.Walk(eater.Transform, food.Transform.Position, MathF.Max(reach * (1 - i / (Tries - 1f)), .2f));
            // Misses add up over the whole feast, not for one thing; what runs away may cost a
            // few.
            if (food.IsAlive && ++misses > MostMisses) throw new PlayException($"{food.Object.Name} cannot be reached");
            if (eater.Level == size) continue;
            size = eater.Level;
            Player.Note($"Seconds to size {size}", MathF.Round(Clock.Time - start));
            await player.Rest(.8);
            await player.Picture($"{picture}-size-{size}");
        }
    }
}

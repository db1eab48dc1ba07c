/*
 * Measures two things: single cuts through seven different shapes, and whole frames of a played
 * game in which somebody keeps cutting. The first builds, cuts and clears away one thing per run;
 * the second opens the game in a PlayedHouse and leaves Eat running while frames are measured.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.ShardCarve.Content;
using Quandrel.Shared.Slicing;

/// <summary>One cut through whatever stands about in the town, and the frames of somebody who never stops.</summary>
internal sealed class Carving : GameBenchmark
{
    public override void Measure(Table table)
    {
        using (var world = new World { Random = new Random(1) })
        {
            MeshRecipe[] things = [Town.Cottage, Vehicles.Car, Nature.RoundTree, Leisure.Piano, Pastry.Citizen, Outdoors.Wheelbarrow, Melon.Whole];
            int next = 0;
            table.Add("A cut through a house, a car, a tree and others, in layers, with both parts in their places", Stopped.Median(() =>
            {
                // The shapes take turns, so that the median is of them all: the eighth run cuts
                // the cottage again.
                var shape = things[next++ % things.Length];
                var thing = new SceneObject(shape.Name) { shape.Drawn(), new Sliceable { Inside = Pastry.Cake(1) } };
                Scenes.Active.Add(thing);
                var middle = thing.Require<MeshRenderer>().Bounds.Centre;
                // The blade goes through the middle of the bounds at a random slant. A cut that
                // fails must not pass for a quick one, so it stops the measurement.
                if (!thing.Require<Sliceable>().Cut(Blade.Through(middle, Dice.InSphere())))
                    throw new InvalidOperationException($"{shape} was not cut");
                while (Scenes.Active.Roots.Count > 0) Scenes.Active.Roots[0].DestroyNow();
            }), 4, "ms");
        }

        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse("""{ "SessionCount": 3 }"""))
        {
            house.Drive(house.Player.PickGame("ShardCarve"));
            house.Drive(house.Player.See("It's all cake. Chop it!"));
            var eater = new Gourmet(house.Player);
            house.Drive(eater.Cut());
            // Not awaited, as it never ends by itself: it goes on while the frames are measured.
            var meal = Eat(eater);
            table.Add("A frame of somebody who eats his way through the town, without drawing", house.MeasureFrame(), 3, "ms");
            // If the eating broke off, the frames were of somebody idle, and the figure is worth
            // nothing.
            if (meal.IsFaulted) throw meal.Exception;
        }

        // The switch is static and outlives the house, so it is put back once that is disposed of.
        Worker.RunsAtOnce = false;
    }

    private static async Task Eat(Gourmet eater)
    {
        while (true) await eater.Cut();
    }
}

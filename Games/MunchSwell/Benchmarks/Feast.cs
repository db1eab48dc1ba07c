/*
 * Starts Munch Swell from a prepared save, has the house play into a level, and reports how long a
 * frame takes and how many draw calls it needs. Up to sixty of the loose blocks get a component
 * that throws them up whenever they come near the ground, so they don't settle while the house
 * measures. The frame is timed before the window is made, the draw calls are counted with it.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.MunchSwell.Level;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>The level with the most things in it, while somebody juggles with some of them.</summary>
internal sealed class Feast : GameBenchmark
{
    private const int Juggled = 60;

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse("""
            { "SessionCount": 3, "UnlockedGames": ["munchswell"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true }, "GameSaveStates": { "munchswell": { "Level": 8, "TotalBossFights": 1 } } }
            """))
        {
            house.Drive(house.Player.PickGame("Munch Swell"));
            house.Drive(new Glutton(house.Player).Start());
            var food = Scenes.FindAll<MunchSwellEdibleBlock>();
            foreach (var thing in food.Take(Juggled))
            {
                thing.Fall(0);
                thing.Object.Add(new Juggling());
            }

            house.Drive(house.Player.Rest(1));
            table.Add($"A level's frame with {food.Count} loose things, {Juggled} of them in the air, without drawing",
                house.MeasureFrame(), 3, "ms");
            using var window = new GameWindow("Benchmark", 960, isHidden: true);
            table.Add("  ... its draw calls", house.CountDrawCalls(window), 200, "calls");
        }

        Worker.RunsAtOnce = false;
    }

    /// <summary>Up again as soon as it lies.</summary>
    private sealed class Juggling : Component
    {
        private const float Floor = .12f, Speed = 6;

        protected override void OnPhysicsStep()
        {
            // The whole velocity is replaced, not added to: a block below .12 goes straight up at
            // 6 and loses its sideways drift.
            if (Transform.Position.Y < Floor) Object.Require<Body>().Velocity = new(0, Speed, 0);
        }
    }
}

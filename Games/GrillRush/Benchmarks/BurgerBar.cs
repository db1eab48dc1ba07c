/*
 * Lets the restaurant run for ten minutes, then reports the time of a frame without drawing and
 * the draw calls in a hidden window. Measure first picks the game and waits for the home button,
 * so the ten minutes begin on the restaurant's own screen. The guests and things counted at the
 * end go into the row's title, because the frame's cost depends on them.
 */
namespace Quandrel.Benchmarks;

using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>The restaurant with everything that can be bought, after ten minutes in which nobody has picked up the money.</summary>
internal sealed class BurgerBar : GameBenchmark
{
    private const int Minutes = 10, MostSeconds = 60;

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        using (var house = new PlayedHouse(GrillRushForLong.FullRestaurant))
        {
            house.Drive(house.Player.PickGame("Grill Rush"));
            house.Drive(house.Player.See("Return Home Button", MostSeconds));
            // Not awaited: the gifts are taken while the next line lets the minutes pass.
            Waiter.TakeGifts(house.Player).Forget();        // the house rests while a chest is shown
            house.Drive(house.Player.Rest(Minutes * 60));
            int guests = Scenes.FindAll<CustomerBehaviour>().Count, things = Scenes.FindAll<PileOfThings>().Sum(static pile => pile.Amount);
            // A frame of an empty restaurant would look cheap and say nothing, so no row is added.
            if (guests == 0) throw new InvalidOperationException("Nobody has come to the restaurant.");
            table.Add($"A restaurant's frame with {guests} guests and {things} things without drawing", house.MeasureFrame(), 2, "ms");
            using var window = new GameWindow("Benchmark", 960, isHidden: true);
            table.Add("  ... its draw calls", house.CountDrawCalls(window), 150, "calls");
        }

        // The switch is static and outlives the house, so it is set back after the block has
        // disposed of it.
        Worker.RunsAtOnce = false;
    }
}

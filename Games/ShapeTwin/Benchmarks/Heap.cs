/*
 * Measures the time of a frame with the last heap in the tub, against a limit of 2.5 ms. It goes
 * through the arcade menu as a player would, then swaps the level and starts the visit again.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Runtime;
using Quandrel.ShapeTwin;
using Quandrel.ShapeTwin.Content;
using Quandrel.Shared.Legacy;

/// <summary>The largest heap while it falls into the tub.</summary>
internal sealed class Heap : GameBenchmark
{
    private const double Limit = 2.5;

    public override void Measure(Table table)
    {
        using var house = new PlayedHouse("""{"SessionCount":3}""");
        house.Drive(house.Player.Press("Arcade"));
        house.Drive(house.Player.PickFromList("Shape Twin"));
        house.Drive(house.Player.Until(static () => TempDataHolder.Instance != null, "the tub"));
        // Has to come before BeginAgain, so that the new visit finds it; with thirty heaps it is
        // 29.
        TempDataHolder.Instance!.Level = Heaps.All.Levels.Length - 1;
        ArcadeVisit.Current.BeginAgain();
        // The index above zero keeps the wait from ending at a tub that still holds the first
        // heap.
        house.Drive(house.Player.Until(static () => Scenes.Find<ShapeTwinEngine>() is var tub && tub != null && tub.LevelIndex > 0, "the last heap"));
        table.Add($"A frame with {Scenes.FindAll<Item>().Count} toys that fall into the tub without drawing", house.MeasureFrame(), Limit, "ms");
    }
}

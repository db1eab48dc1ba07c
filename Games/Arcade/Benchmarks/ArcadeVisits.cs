/*
 * Visits the arcade twice in one process and puts the times, and the memory of the first visit,
 * into the table. Visit builds a new house each time, so the second visit differs from the first
 * by what the process already holds.
 */
namespace Quandrel.Benchmarks;

using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>How long somebody waits for the choice of small games, at first and after one of them, and what it keeps in memory.</summary>
internal sealed class ArcadeVisits : GameBenchmark
{
    private const double Megabyte = 1 << 20;
    private const string Game = "Climber";

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = MeshCatalogue.MakesAhead = true;        // as for players
        var first = Visit();
        // The memory is left out here, since only the first visit's is reported.
        var (opening, back, frame, _) = Visit();
        Worker.RunsAtOnce = MeshCatalogue.MakesAhead = false;
        table.Add("The arcade opens for the first time in", first.Opening.All, 3000, "ms");
        table.Add("  ... the longest frame of it", first.Opening.Longest, "ms");
        table.Add("  ... with so much in memory", first.Memory, 60, "MB");
        table.Add("The arcade opens in", opening.All, 1000, "ms");
        table.Add("  ... the longest frame of it", opening.Longest, "ms");
        table.Add("  ... again after a game in", back.All, 1000, "ms");
        table.Add("A frame in the arcade without drawing", frame, 1, "ms");
    }

    private static ((double All, double Longest) Opening, (double All, double Longest) Back, double Frame, double Memory) Visit()
    {
        using var house = new PlayedHouse("""{"SessionCount":3}""");
        house.Drive(house.Player.Rest(1));
        // Full collections before and after leave only what is still held in the difference;
        // 62,914,560 bytes more would give 60.
        long before = GC.GetTotalMemory(forceFullCollection: true);
        house.Drive(house.Player.PickGame("Arcade"));
        var opening = house.Drive(Reach());
        house.Drive(house.Player.Rest(2));
        double memory = (GC.GetTotalMemory(forceFullCollection: true) - before) / Megabyte, frame = house.MeasureFrame();
        house.Drive(house.Player.PickFromList(Game));
        house.Drive(house.Player.Rest(3));
        house.Drive(house.Player.Press("Back"));
        // The way back is driven and timed here, after Back was pressed; opening was measured
        // before the game was picked.
        return (opening, house.Drive(Reach()), frame, memory);

        // The arcade counts as reached once the button of the game to be picked can be found.
        Task Reach() => house.Player.Until(static () => Sight.FindButton(Game) is not null, "the games");
    }
}

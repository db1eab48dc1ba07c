/*
 * Runs the benchmarks named in the arguments, or the whole list when there are none, and prints
 * one table. Three first words lead elsewhere: "first-picture" and "visits" are what the
 * benchmarks pass to Branch for their child processes, and "pictures" lists games one by one. The
 * exit code is 0 when the limits hold, 1 when one is missed and 2 when no name fits.
 */
using Quandrel.Benchmarks;
using Quandrel.Runtime;

if (args is ["first-picture", var what]) return FirstPicture.Show(what == "game");
if (args is ["visits"]) return Visits.Play();
if (args is ["pictures", .. var places]) return GamePictures.Tell(places);

Action<Table>[] all =
[
    Updates.Measure, Restaurant.Measure, Crowd.Measure, Coins.Measure, Garbage.Measure, Saving.Measure, Household.Measure,
    .. GameBenchmark.All.Select(static game => (Action<Table>)game.Measure), Drawing.Measure, GamePictures.Measure, FirstPicture.Measure,
    Visits.Measure,
];
var chosen = args.Length == 0 ? all : Array.FindAll(all, one => args.Contains(Name(one), StringComparer.OrdinalIgnoreCase));
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"There are: {string.Join(", ", all.Select(Name))}; \"pictures\" with the names of games tells what a picture of each takes.");
    return 2;
}

var table = new Table();
foreach (var measure in chosen) measure(table);
table.Print();
return table.Holds ? 0 : 1;

// A game's benchmark is an instance, so its target gives the type; a static Measure has no target
// and goes by its declaring class.
static string Name(Action<Table> measure) => (measure.Target?.GetType() ?? measure.Method.DeclaringType!).Name;

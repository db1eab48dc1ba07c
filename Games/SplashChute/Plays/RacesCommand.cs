namespace Quandrel.Playtest;

using System.Globalization;
using Quandrel.SplashChute.Content;

/// <summary>
/// Races a good and a clumsy player a hundred times down every track, and tells how close it was: rivals are to be rivals, on the first
/// track and on the last. <c>./playtest races [WORLD.TRACK] [COUNT]</c>
/// </summary>
internal static class RacesCommand
{
    private const int Usual = 100;
    private const double MostLead = 3;

    public static int Run(string[] arguments)
    {
        string? only = arguments.FirstOrDefault(static word => word.Contains('.'));
        int count = arguments.Select(static word => int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : 0)
            .FirstOrDefault(static number => number > 0, Usual);
        Console.WriteLine($"{"Track",-22}{"length",8}{"",10}{"seconds",9}{"place",7}{"won",6}{"lead",7}{"crashed",9}{"in air",8}{"out",6}");
        bool isFair = true;
        for (int world = 0; world < Tracks.All.Length; world++)
            for (int track = 0; track < Tracks.All[world].Length; track++)
            {
                string number = $"{world + 1}.{track + 1}";
                if (only is not null && only != number) continue;
                var plan = Tracks.All[world][track];
                foreach (var (name, isClumsy) in ((string, bool)[])[("good", false), ("clumsy", true)])
                {
                    var results = new ChuteResult[count];
                    Parallel.For(0, count, seed => results[seed] = ChuteRace.Run(world, track, seed + 1, () => new() { IsClumsy = isClumsy }));
                    var arrived = results.Where(static result => result.Place > 0).ToList();
                    var won = results.Where(static result => result.Place == 1).ToList();
                    double lead = won.Count > 0 ? won.Select(static result => result.Lead).Order().ElementAt(won.Count / 2) : 0;
                    double Average(Func<ChuteResult, double> what) => arrived.Count > 0 ? arrived.Average(what) : 0;
                    Console.WriteLine(
                        $"{number + " " + plan.Name,-22}{plan.Chute.Length,8:0}{name,10}{Average(static r => r.Seconds),9:0.0}"
                        + $"{Average(static r => r.Place),7:0.0}{won.Count * 100 / count,5}%{lead,7:0.0}{(count - arrived.Count) * 100 / count,8}%"
                        + $"{Average(static r => r.FlyRatio),8:0.00}{Average(static r => r.Kills),6:0.0}");
                    isFair &= isClumsy || lead <= MostLead;
                }
            }

        return isFair ? 0 : 1;
    }
}

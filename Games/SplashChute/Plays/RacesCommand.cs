namespace Quandrel.Playtest;

using System.Globalization;
using Quandrel.SplashChute.Content;

/// <summary>
/// Races a good player, one who is careful and never flies, a clumsy one, a beginner, some who steer only once, into the middle or beside it, and one
/// who never steers a hundred times down every track, and tells how close it was. Rivals are to be rivals, on the first track and on the last, and
/// steering is to decide: a good player is among the first three in nine of ten races, a careful one in two of three, whoever has only steered into
/// the middle wins no more than one of five, and without a finger no more than one of five ends in the first half.
/// <c>./playtest races [WORLD.TRACK] [COUNT] [RACER]</c>
/// </summary>
internal static class RacesCommand
{
    private const int Usual = 100;
    private const int Podium = 3, Half = 4, NineOfTen = 90, TwoInThree = 66, OneInFive = 20;
    private const double MostLead = 3;
    private const string Good = "good", Careful = "careful", Beginner = "beginner", Once = "once", HandsOff = "hands off";

    private static readonly (string Name, Func<ChuteRacer> Racer)[] Racers =
        [
            (Good, static () => new()), (Careful, static () => new() { Flies = false }), ("clumsy", static () => new() { IsClumsy = true }),
            (Beginner, static () => new() { IsBeginner = true, Flies = false }), (Once, static () => new() { SteersOnceTo = 0 }),
            ("left", static () => new() { SteersOnceTo = -1.2f }), ("right", static () => new() { SteersOnceTo = 1.2f }),
            (HandsOff, static () => new() { HandsOff = true }),
        ];

    public static int Run(string[] arguments)
    {
        string? only = arguments.FirstOrDefault(static word => word.Contains('.'));
        int count = arguments.Select(static word => int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : 0)
            .FirstOrDefault(static number => number > 0, Usual);
        Console.WriteLine(
            $"{"Track",-22}{"length",8}{"",10}{"seconds",9}{"place",7}{"won",6}{"1-3",6}{"5-8",6}{"lead",7}{"crashed",9}{"in air",8}{"out",6}");
        bool isFair = true;
        for (int world = 0; world < Tracks.All.Length; world++)
            for (int track = 0; track < Tracks.All[world].Length; track++)
            {
                string number = $"{world + 1}.{track + 1}";
                if (only is not null && only != number) continue;
                var plan = Tracks.All[world][track];
                foreach (var (name, racer) in Racers)
                {
                    if (Racers.Any(one => arguments.Contains(one.Name)) && !arguments.Contains(name)) continue;
                    var results = new ChuteResult[count];
                    Parallel.For(0, count, seed => results[seed] = ChuteRace.Run(world, track, seed + 1, racer));
                    int Share(int from, int to) => results.Count(result => result.Place >= from && result.Place <= to) * 100 / count;
                    var arrived = results.Where(static result => result.Place > 0).ToList();
                    var won = results.Where(static result => result.Place == 1).ToList();
                    double lead = won.Count > 0 ? won.Select(static result => result.Lead).Order().ElementAt(won.Count / 2) : 0;
                    double Average(Func<ChuteResult, double> what) => arrived.Count > 0 ? arrived.Average(what) : 0;
                    Console.WriteLine(
                        $"{number + " " + plan.Name,-22}{plan.Chute.Length,8:0}{name,10}{Average(static r => r.Seconds),9:0.0}"
                        + $"{Average(static r => r.Place),7:0.0}{Share(1, 1),5}%{Share(1, 3),5}%{Share(5, 8),5}%{lead,7:0.0}{(count - arrived.Count) * 100 / count,8}%"
                        + $"{Average(static r => r.FlyRatio),8:0.00}{Average(static r => r.Kills),6:0.0}");
                    isFair &= name switch
                    {
                        Good => lead <= MostLead && Share(1, Podium) >= NineOfTen, HandsOff => Share(1, Half) <= OneInFive,
                        Careful => Share(1, Podium) >= TwoInThree, Once => Share(1, 1) <= OneInFive, _ => true,
                    };
                }
            }

        return isFair ? 0 : 1;
    }
}

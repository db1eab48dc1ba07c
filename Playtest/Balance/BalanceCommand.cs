/*
 * Runs shifts of the chosen trades at two skills, averages them into wages, prints these and
 * judges how far the pay of different games lies apart. Without arguments it then lives many
 * simulated lives on those wages, for both skills and for the other habits, and judges the middle
 * one. Verdicts go through Judge, which can only clear the shared isBalanced; Run sets it first
 * and reads it last, for the exit code.
 */
namespace Quandrel.Playtest;

using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>
/// Plays every game for a living and reckons from what it pays, and from the game's own prices and levels, what somebody sees in his first
/// three hours. What is out of balance is marked.
/// </summary>
internal static class BalanceCommand
{
    private const double FirstHour = 60, End = 180, LongestWait = 4, LongestLaterWait = 10, LongestSaving = 25, MostUnequal = 1.5;
    private const int Lives = 100;

    private static bool isBalanced;

    /// <param name="arguments">Some of the games; none for all. Then also the hours are told.</param>
    public static int Run(string[] arguments)
    {
        isBalanced = true;
        var wages = new List<Wage>();
        foreach (var trade in Trade.All.Where(trade => arguments is [] || arguments.Contains(trade.Id, StringComparer.OrdinalIgnoreCase)))
            foreach (var skill in (Skill[])[Skill.Middling, Skill.Good])
            {
                var shifts = Enumerable.Range(1, trade.Shifts).Select(seed => new Shift(trade, skill, seed)).ToList();
                // The shifts run one after another, and the first failure ends the command. A
                // shift sets its Wage only at the end of its play, so the average below relies on
                // this check.
                if (shifts.Exists(static shift => new PlayRun(shift, null, false, false).Run() != 0)) return 1;
                wages.Add(Wage.Average([.. shifts.Select(static shift => shift.Wage!)]));
            }

        Console.WriteLine($"\n{"A minute of",-16}{"",-10}{"coins",8}{"exp.",8}{"chests",8}{"rounds",8}{"paydays",8}");
        foreach (var wage in wages)
            Console.WriteLine(
                $"{wage.Game,-16}{wage.Skill,-10}{wage.Coins,8:0.0}{wage.Experience,8:0.0}{wage.Chests,8:0.00}{wage.Rounds,8:0.0}{wage.Paydays,8:0.00}");
        foreach (var skilled in wages.GroupBy(static wage => wage.Skill))
        {
            // A best pay of 6 against a worst of 4 gives 1.5, which still holds. A worst pay of 0
            // gives infinity or NaN, and both fail in Judge.
            double Spread(Func<Wage, double> pay) => skilled.Max(pay) / skilled.Min(pay);
            Judge($"The best pay of a {skilled.Key} player, against the worst", Spread(static wage => wage.Coins), MostUnequal, "times");
            Judge("The same in experience", Spread(static wage => wage.Experience), MostUnequal, "times");
        }

        // Lives need the wages of all trades: Life takes a game without a wage for one that pays
        // nothing.
        if (arguments is not []) return isBalanced ? 0 : 1;
        foreach (var skilled in wages.GroupBy(static wage => wage.Skill)) TellLife([.. skilled], Habit.Sensible, isTold: true);
        // Skips Sensible, the first value, which was told above.
        foreach (var habit in Enum.GetValues<Habit>().Skip(1))
            TellLife([.. wages.Where(static wage => wage.Skill == Skill.Middling.Name)], habit, isTold: false);
        return isBalanced ? 0 : 1;
    }

    /// <summary>Lives differ by what is in the chests: the first is told, and the middle one of many is judged.</summary>
    private static void TellLife(IReadOnlyList<Wage> wages, Habit habit, bool isTold)
    {
        // Life reads its configs in its constructor, so world and content must be there before the
        // first one is made.
        using var world = new World();
        AllContent.Register();
        var lives = Enumerable.Range(1, Lives).Select(luck => new Life(wages, habit, luck)).ToList();
        lives.ForEach(static life => life.Live(End));
        var news = lives[0].News;
        Console.WriteLine($"\nThree hours of a {wages[0].Skill} player{Describe(habit)}: {news.Count} news");
        if (isTold)
        {
            foreach (var moment in news.GroupBy(static news => news.Minute))
                Console.WriteLine($"{moment.Key,6:0}'  {string.Join(", ", moment.Select(static news => news.What))}");
        }

        // Of 100 sorted lives this takes index 50, the upper of the two in the middle.
        double Middle(Func<Life, double> measure) => lives.Select(measure).Order().ElementAt(Lives / 2);
        if (habit != Habit.Sensible)
        {
            Judge("Longest time without news", Middle(static life => Longest(life, 0, End)), End / 3, "minutes");
            return;
        }

        Judge("Longest time without news, first hour", Middle(static life => Longest(life, 0, FirstHour)), LongestWait, "minutes");
        Judge("Longest time without news, later", Middle(static life => Longest(life, FirstHour, End)), LongestLaterWait, "minutes");
        Judge("Longest saving for one thing", Middle(static life => life.LongestSaving), LongestSaving, "minutes");
        // A life that never sold out counts as 0 and holds; one that sold out at minute 170 gives
        // 10 and fails.
        Judge("Time with nothing left to buy", Middle(static life => End - (life.SoldOut ?? End)), 0, "minutes");
    }

    private static string Describe(Habit habit) => habit switch
    {
        Habit.NeverBuilds => " who never builds anything",
        Habit.OnlyRooms => " who spends all on the hub",
        Habit.IgnoresChests => " who ignores chests",
        _ => "",
    };

    private static double Longest(Life life, double from, double to)
    {
        // Start and end count as moments too, so silence at either edge is measured. A gap belongs
        // to the period in which it begins: news at 58 and 65 make 7 minutes of the first hour.
        double[] times = [0, .. life.News.Select(static news => news.Minute).Distinct(), End];
        return times.Zip(times.Skip(1)).Where(pair => pair.First >= from && pair.First < to).Max(static pair => pair.Second - pair.First);
    }

    private static void Judge(string what, double measured, double most, string unit)
    {
        bool holds = Math.Round(measured, 6) <= most;       // rounds of two minutes add up to a hair more than four
        isBalanced &= holds;
        Console.WriteLine($"  {what}: {measured:0.0} {unit}{(holds ? "" : $"  MORE THAN {most:0.#}")}");
    }
}

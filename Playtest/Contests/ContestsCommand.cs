namespace Quandrel.Playtest;

/// <summary>
/// Fights every battle of the games that have any a dozen times, in each of the ways that their contests know, and tells who won too often or
/// too rarely. <c>./playtest contests [PART OF A NAME]</c>
/// </summary>
internal static class ContestsCommand
{
    public static int Run(string[] arguments)
    {
        string part = string.Join(' ', arguments);
        List<Claim> claims = [.. typeof(Contest).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Contest)))
            .OrderBy(static type => type.Name, StringComparer.Ordinal).SelectMany(static type => ((Contest)Activator.CreateInstance(type)!).Claims)
            .Where(claim => $"{claim.Battle}, {claim.Who}".Contains(part, StringComparison.OrdinalIgnoreCase))];
        var wins = new int[claims.Count];
        Parallel.For(0, claims.Count * Contest.Rounds, i =>
        {
            int claim = i / Contest.Rounds;
            if (claims[claim].Wins(i % Contest.Rounds + 1)) Interlocked.Increment(ref wins[claim]);
        });

        int broken = 0;
        for (int i = 0; i < claims.Count; i++)
        {
            var claim = claims[i];
            bool holds = claim.Holds(wins[i]);
            if (!holds) broken++;
            Console.WriteLine(
                $"{claim.Battle,-26}{claim.Who,-26}wins{wins[i],3} of {Contest.Rounds}{(holds ? "" : $"  NOT {claim.Least} TO {claim.Most}")}");
        }

        Console.WriteLine(broken == 0 ? "All as it should be." : $"{broken} of {claims.Count} not as they should be.");
        return broken == 0 ? 0 : 1;
    }
}

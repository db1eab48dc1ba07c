namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>
/// Level after level without buying anything: whoever goes where the food is beats every boss, and who wanders about beats none. On his way he may
/// get stuck behind something: then he beats him on another one.
/// </summary>
public sealed class MunchSwellLevels : Playthrough
{
    private const int First = 2, Last = 9, Bonus = 4;

    /// <summary>What lies between one level and the next: new levels of the player, full chest bars.</summary>
    private static readonly string[] Keys = ["Continue", "Yes, throw it away", "Throw it away", "Send home"];

    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["munchswell"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "munchswell": { "Level": {{First}}, "GivenFreeUpgradesForThisLevel": true, "TotalBossFights": 1 } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Munch Swell");
        Glutton careful = new(player), wiser = new(player) { Ambition = 1.4f }, listless = new(player) { IsListless = true };
        for (int level = First; level <= Last; level++)
        {
            if (level != Bonus) Player.Expect(false, await PlayLevel(player, listless, level), $"Victory without care in level {level}");
            bool hasWon = await PlayLevel(player, careful, level) || await PlayLevel(player, wiser, level);
            Player.Expect(true, hasWon, $"Victory with care in level {level}");
        }
    }

    /// <returns>Whether the boss has had enough, or there was none.</returns>
    private static async Task<bool> PlayLevel(Player player, Glutton glutton, int level)
    {
        bool isShown = !glutton.IsListless, hasWon = true;
        while (!Glutton.IsReady)
        {
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(.5);
        }

        if (isShown) await player.Picture($"munchswell-level-{level}-a");
        await player.Rest(2);
        await glutton.Start();
        float begin = Clock.Time;
        await glutton.Eat(() => Clock.Time > begin + 30);
        if (isShown) await player.Picture($"munchswell-level-{level}-b");
        await glutton.Eat();
        await glutton.GoOn();
        if (level != Bonus)
        {
            await glutton.Feed(isShown ? $"munchswell-level-{level}-c" : null);
            await player.Until(() => Glutton.HasFinished, "the end of the fight");
            await player.Rest(2);
            hasWon = Sight.Find("100.0%") is not null;
        }

        await player.Press("Continue");
        await player.Until(static () => !Glutton.HasFinished, "the way on");
        return hasWon;
    }
}

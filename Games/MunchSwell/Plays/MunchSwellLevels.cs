namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Level after level without buying anything: whoever goes where the food is beats every boss, and who wanders about beats none.</summary>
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
        Glutton careful = new(player), listless = new(player) { IsListless = true };
        for (int level = First; level <= Last; level++)
        {
            if (level != Bonus) await PlayLevel(player, listless, level, isWon: false);
            await PlayLevel(player, careful, level, isWon: true);
        }
    }

    private static async Task PlayLevel(Player player, Glutton glutton, int level, bool isWon)
    {
        while (!Glutton.IsReady)
        {
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(.5);
        }

        if (isWon) await player.Picture($"munchswell-level-{level}-a");
        await player.Rest(2);
        await glutton.Start();
        float begin = Clock.Time;
        await glutton.Eat(() => Clock.Time > begin + 30);
        if (isWon) await player.Picture($"munchswell-level-{level}-b");
        await glutton.Eat();
        await glutton.GoOn();
        if (level != Bonus)
        {
            await glutton.Feed(isWon ? $"munchswell-level-{level}-c" : null);
            await player.Until(() => Glutton.HasFinished, "the end of the fight");
            await player.Rest(2);
            Player.Expect(isWon, Sight.Find("100.0%") is not null, $"Victory {(isWon ? "with" : "without")} care in level {level}");
        }

        await player.Press("Continue");
        await player.Until(static () => !Glutton.HasFinished, "the way on");
    }
}

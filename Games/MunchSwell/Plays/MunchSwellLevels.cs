namespace Quandrel.Playtest;

using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using static Quandrel.MunchSwell.MunchSwellStatic;

/// <summary>
/// Level after level without buying anything: whoever goes where the food is beats every boss, and who wanders about beats none. On his way he may
/// get stuck behind something: then he beats him on another one. When the levels come again he starts each as large as can be, and beats them all.
/// </summary>
public sealed class MunchSwellLevels : Playthrough
{
    private const int First = 2, Last = 9, Again = 16;

    private static readonly int[] WithoutBoss = [4, 11];

    /// <summary>What lies between one level and the next: new levels of the player, full chest bars.</summary>
    private static readonly string[] Keys = ["Continue", "Yes, throw it away", "Throw it away", "Send home"];

    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["munchswell"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true, "TokenCount": 20 },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "munchswell": { "Level": {{First}}, "GivenFreeUpgradesForThisLevel": true, "TotalBossFights": 1, "Coins": 9000 } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Munch Swell");
        Glutton careful = new(player), wiser = new(player) { Ambition = 1.4f }, listless = new(player) { IsListless = true };
        for (int level = First; level <= Last; level++)
        {
            if (!WithoutBoss.Contains(level))
                Player.Expect(false, await PlayLevel(player, listless, level), $"Victory without care in level {level}");
            bool hasWon = await PlayLevel(player, careful, level) || await PlayLevel(player, wiser, level);
            Player.Expect(true, hasWon, $"Victory with care in level {level}");
        }

        for (int level = Last + 1; level <= Again; level++)
        {
            bool hasWon = await PlayLevel(player, careful, level, isLarge: true) || await PlayLevel(player, wiser, level, isLarge: true);
            Player.Expect(true, hasWon, $"Victory of somebody who starts large in level {level}");
        }
    }

    /// <returns>Whether the boss has had enough, or there was none.</returns>
    private static async Task<bool> PlayLevel(Player player, Glutton glutton, int level, bool isLarge = false)
    {
        bool isShown = !glutton.IsListless && !isLarge, hasWon = true;
        while (!Glutton.IsReady)
        {
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(.5);
        }

        if (isShown) await player.Picture($"munchswell-level-{level}-a");
        await player.Rest(2);
        if (isLarge) await Grow(player);
        await glutton.Start();
        float begin = Clock.Time;
        await glutton.Eat(() => Clock.Time > begin + 30);
        if (isShown) await player.Picture($"munchswell-level-{level}-b");
        await glutton.Eat();
        await glutton.GoOn();
        if (!WithoutBoss.Contains(level))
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

    /// <summary>All sizes that coins buy, and the one for a token.</summary>
    private static async Task Grow(Player player)
    {
        var key = Scenes.FindAll<MunchSwellUpgradeButtonVisual>().Find(static key => key.UpgradeType == UpgradeType.Size)!.Button;
        while (key.Interactable)
        {
            await player.Press(() => key, "another size");
            await player.Rest(.2);
        }

        var boost = Scenes.FindAll<BoostTokenBoostMenuButton>().Find(static key => key.BoostType == MenuBoostType.Size)!.Button;
        await player.Press(() => boost, "the size for a token");
        await player.Until(() => !boost.Interactable, "a larger eater");
    }
}

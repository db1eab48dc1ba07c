namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Somebody who looks into every game and finds the way out with Escape alone.</summary>
public sealed class WayBack : Playthrough
{
    private const float UntilIdle = 4;
    private const int MostPresses = 4;

    private static readonly string[] Games = ["Pile Delve", "Grill Rush", "Timber Fell", "Titan Dash", "Munch Swell", "Game House", "Home", "Arcade", "BoltTwist", "Village Fuse"];

    protected override string Save => """
        {
            "SessionCount": 3, "UnlockedGames": ["PileDelve", "GrillRush", "TimberFell", "TitanDash", "MunchSwell"], "ExperienceSaveState": { "Level": 12 },
            "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "FirstTimeUserExperienceSaveState": {
                "FirstGame": "piledelve", "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true, "HasSeenChestSlotTutorial": true,
                "HasSeenSecondChest": true, "HasSeenItemTutorial": true, "HasBuiltAnyGridSectionAtHome": true, "HasSpentSoftCurrencyOnAnyGridSection": true,
                "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true
            },
            "GameSaveStates": { "timberfell": { "CompletedLevelCount": 3 }, "gamehub": { "HasSeenTutorialCompleteMessage": true } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        foreach (string game in Games)
        {
            await player.PickGame(game);
            await player.Miss("Choose a game");
            await player.Until(static () => Sight.Find("Loading") is null, "the game");
            await player.Rest(UntilIdle);
            await player.Picture("wayback-" + game.Replace(" ", "").ToLowerInvariant());
            for (int i = 0; i < MostPresses && Sight.Find("Choose a game") is null; i++) await Leave(player);
            await player.Until(static () => Sight.Find("Choose a game") is not null, $"the way out of {game}", 10);
        }
    }

    /// <summary>At home, a gift may come first.</summary>
    private static async Task Leave(Player player)
    {
        await player.Hold(Key.Escape, 0);
        await player.Rest(1.5);
        if (Sight.FindButton("Go home") is not null) await player.Press("Go home");
    }
}

/*
 * Enters each game from the selection, waits without touching anything, checks that an ambience is
 * there, and leaves again. The save opens the games and marks the tutorials as seen, so that the
 * round can go from card to card. GameCards.Leave has to end at the selection, because the next
 * turn picks its game there.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Somebody who looks into every game, stands still to listen, and finds the way out with Escape alone.</summary>
public sealed class WayBack : Playthrough
{
    private const float UntilIdle = 4;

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
        foreach (string game in GameCards.All)
        {
            await player.PickGame(game);
            // First the selection must be gone and then the loading screen. Asked for alone, the
            // loading screen could be missing simply because it has not come up yet.
            await player.Miss("Choose a game");
            await player.Until(static () => Sight.Find("Loading") is null, "the game");
            await player.Rest(UntilIdle);
            // A name such as "Pile Delve" becomes "wayback-piledelve".
            await player.Picture("wayback-" + game.Replace(" ", "").ToLowerInvariant());
            Player.Expect(true, Scenes.Find<Ambience>() != null, $"Something is heard in {game} while nothing happens");
            await GameCards.Leave(player, game);
        }
    }
}

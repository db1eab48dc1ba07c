/*
 * Goes through the tracks in the order of Tracks.All, finishing each with a default racer and
 * checking its name before the start. The Trade with the Id SplashChute brings the player to the
 * next start screen, both before each race and once more after the last. The order of Tracks.All
 * therefore has to be the order in which the game offers the tracks.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.SplashChute.Content;

/// <summary>Races down all tracks of all worlds, one after the other, until the first one comes again.</summary>
public sealed class SplashChuteTracks : Playthrough
{
    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["splashchute"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "splashchute": { "TotalWonLevelsCount": 4, "HasShownTutorial": true } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Splash Chute");
        var trade = Trade.All.First(static trade => trade.Id == "SplashChute");
        int number = 0;
        foreach (var track in Tracks.All.SelectMany(static world => world))
        {
            await trade.GoOn(player, Skill.Good);
            await player.See(track.Name);
            // Raised before it is used, so the first track gives track-01-a, and the race below
            // takes its pictures under the same number.
            await player.Picture($"track-{++number:00}-a");
            await player.Press("Start");
            await ChuteHand.Race(player, static () => new(), $"track-{number:00}");
            await player.Press("Continue", 60);
        }

        await trade.GoOn(player, Skill.Good);
        await player.See(Tracks.All[0][0].Name);
        // The planted save begins with 4 finished races, so 16 stands for twelve tracks; a track
        // more or less changes this number.
        Player.Expect(16, (int)ReadSave()["GameSaveStates"]!["splashchute"]!["TotalWonLevelsCount"]!, "Races finished");
    }
}

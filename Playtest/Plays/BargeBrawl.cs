/*
 * Plays one level from a prepared save and checks what the game has stored afterwards. Play enters
 * the game, leaves the level to a BargeCaptain, continues to the next level and goes home from
 * there. Only then does it read the save, and Player.Expect throws on the first value that
 * differs.
 */
namespace Quandrel.Playtest;

using Quandrel.BargeBrawl;
using Quandrel.Runtime;

/// <summary>The captain brings the people of the first level home, and leaves. At the end the save holds exactly that.</summary>
public sealed class BargeBrawl : Playthrough
{
    private const int Prize = 40, Experience = 30;

    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["bargebrawl"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        var captain = new BargeCaptain(player);
        await player.Press("Accept all");
        await player.PickGame("Barge Brawl");
        await player.Until(static () => BargeCaptain.CanSail, "to sail");
        await player.Rest(1.5);
        await player.Picture("bargebrawl-01-start");
        await captain.Sail();
        await player.Rest(1.8);
        await player.Picture("bargebrawl-02-won");
        await player.Press("Continue");
        // Both conditions are needed: the name shows that the level has changed, and CanSail that
        // it is uncovered.
        await player.Until(static () => Scenes.Find<LevelBehaviour>()?.Object.Name == "First Stranger" && BargeCaptain.CanSail, "the next level");
        await player.Rest(1);
        await player.Press("Return Home Button");
        await player.See("Choose a game");

        var save = ReadSave();
        Player.Expect(Prize, (int)save["SoftCurrency"]!, "Coins");
        Player.Expect(Experience, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        // Compares the JSON as text, so an additional field or another order of fields fails too.
        Player.Expect("""{"CurrentLevelIndex":1,"CurrentAttemptIndex":0}""", save["GameSaveStates"]!["bargebrawl"]!.ToJsonString(), "The game's record");
    }
}

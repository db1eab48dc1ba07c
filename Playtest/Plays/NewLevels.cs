/*
 * Starts with just enough experience for levels 4 and 5 and checks what both pay out. The needed
 * amounts and coin rewards come from the game's own level content, so a change there carries over
 * to save and checks alike. The celebrations are passed at home, then the tower is opened and the
 * save is read.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.Content;
using Quandrel.Application.Experience;

/// <summary>A player with experience for two levels comes home: both are taken, celebrated and paid out.</summary>
public sealed class NewLevels : Playthrough
{
    /// <summary>
    /// Left over once both levels are paid for: the save must end at level 5 with exactly 10.
    /// </summary>
    private const int Rest = 10;

    private static readonly PlayerLevelUpConfig Fourth = PlayerLevelsContent.Find(4), Fifth = PlayerLevelsContent.Find(5);

    protected override string Save => $$"""
        { "SessionCount": 3, "SoftCurrency": 50, "ExperienceSaveState": { "Level": 3, "CurrentExperienceTowardsNextLevel": {{Fourth.ExperienceNeededForLevelUp + Fifth.ExperienceNeededForLevelUp + Rest}} } }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.See("Level up!");
        await player.Press("Home");
        foreach (string level in (string[])["4", "5"])
        {
            await player.See(level);
            await player.Rest(3.2);
            await player.Picture("levels-" + level);
            await player.Press("Continue");
        }

        await player.Rest(1.2);
        await player.Picture("levels-6-chest");
        // A third "Continue" follows those of the two levels, and only then is the gate pressed.
        await player.Press("Continue");
        await player.Press("Gate");
        await player.Press("Pile Delve");
        await player.See("Hold: your ball falls!");

        var save = ReadSave();
        Player.Expect(
            (5, Rest), ((int)save["ExperienceSaveState"]!["Level"]!, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!),
            "The levels");
        Player.Expect("Cap", (string)save["HatsSaveState"]!["UnlockedHats"]![0]!, "The hat of the fourth");
        Player.Expect("Dog", (string)save["PetsSaveState"]!["UnlockedPets"]![0]!, "The pet of the fifth");
        // A lower bound, so coins from elsewhere do no harm.
        Player.Expect(true, (int)save["SoftCurrency"]! >= 50 + Fourth.SoftCurrencyReward + Fifth.SoftCurrencyReward, "The coins of both");
    }
}

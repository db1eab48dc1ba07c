/*
 * Plays three levels in a row from a prepared save and checks what is written at the end. The
 * first is lost on purpose and then won with a doubled reward, the second is won plainly, and the
 * third is left midway. BargeCaptain does the sailing, while Arrive and Rescue hold the steps that
 * repeat. The order matters: the sums at the end count on exactly these two rewards.
 */
namespace Quandrel.Playtest;

using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;

/// <summary>
/// The fifth and the sixth level: a raft is lost by a captain who only fights, then the others are sunk and all people come home, twice. One
/// prize is doubled, the other fills the chest bar. At the end the save holds exactly that.
/// </summary>
public sealed class BargeBrawl : Playthrough
{
    /// <summary>
    /// Counted from zero, so 4 is the fifth level; the two after it are used as well.
    /// </summary>
    private const int First = 4;

    /// <summary>
    /// With two dollar signs, single braces belong to the JSON and only double ones insert a value.
    /// No coins or experience are named, as the checks at the end expect the rewards alone.
    /// </summary>
    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["bargebrawl"], "GameSaveStates": { "bargebrawl": { "CurrentLevelIndex": {{First}} } },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        LevelPlan first = LevelPlans.All[First], second = LevelPlans.All[First + 1], third = LevelPlans.All[First + 2];
        await player.Press("Accept all");
        await player.PickGame("Barge Brawl");
        await Arrive(player, first);
        await player.Rest(1);
        await player.Picture("bargebrawl-01-start");
        var duellist = new BargeCaptain(player) { IsProud = true };
        // Ends at the first shot, for the picture; the same captain then sails on until the level
        // is over.
        await duellist.Sail(static () => Scenes.Find<Projectile>() != null, "a shot");
        await player.Picture("bargebrawl-02-fight");
        await duellist.Sail();
        // Sail also returns after a victory, so the defeat has to be checked.
        Player.Expect(true, BargeCaptain.HasLost, "A lost raft");
        await player.Rest(1.5);
        await player.Picture("bargebrawl-03-lost");
        await player.Press("Try again");

        await Rescue(player, first, "04");
        await player.Press("Double reward");
        await player.Rest(2);
        await player.Picture("bargebrawl-05-doubled");
        await Rescue(player, second, "06");
        await player.Press("Continue");
        await player.See("Send home");
        await player.Rest(1.5);
        await player.Press("Send home");

        await Arrive(player, third);
        // Arrive has waited for CanSail, which requires a raft.
        int least = BargeCaptain.Raft!.CurrentSize;
        // The lambda keeps hold of the local variable, so the smallest size is remembered from one
        // check to the next.
        await new BargeCaptain(player).Sail(() => HasGrown(ref least), "a raft that grows");
        await player.Press("Return Home Button");
        await player.See("Go home");
        await player.Pause(.7f);
        await player.Picture("bargebrawl-07-question");
        await player.Press("Go home");
        await player.See("Choose a game");

        var save = ReadSave();
        // The first reward counts twice and the second once: 100 and 120 coins would make 320.
        // Neither the defeat nor the level left midway may add anything.
        Player.Expect(first.Coins * 2 + second.Coins, (int)save["SoftCurrency"]!, "Coins");
        Player.Expect(first.Experience * 2 + second.Experience,
            (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        // Compared as text, so a further property or another order fails too. The index must be 6,
        // and leaving the third level must not count as an attempt.
        Player.Expect($$"""{"CurrentLevelIndex":{{First + 2}},"CurrentAttemptIndex":0}""",
            save["GameSaveStates"]!["bargebrawl"]!.ToJsonString(), "The game's record");

        // Opens the game once more, to see that it resumes at the third level.
        await player.PickGame("Barge Brawl");
        await Arrive(player, third);
    }

    /// <param name="least">Its size since then, when it was smallest: it may lose pieces first.</param>
    private static bool HasGrown(ref int least)
    {
        var raft = BargeCaptain.Raft;
        int size = raft == null ? 0 : raft.CurrentSize;
        // A missing raft counts as 0. From 5 pieces down to 3 and up to 4 is growth, though 4 is
        // less than at the start.
        least = Math.Min(least, size);
        return size > least;
    }

    private static async Task Arrive(Player player, LevelPlan plan)
    {
        await player.Until(() => Scenes.Find<LevelBehaviour>()?.Object.Name == plan.Name && BargeCaptain.CanSail, $"to come to \"{plan.Name}\"");
        await player.Rest(.5);
    }

    private static async Task Rescue(Player player, LevelPlan plan, string number)
    {
        await Arrive(player, plan);
        var captain = new BargeCaptain(player);
        // Counted before sailing, so that one enemy fewer ends the first stretch.
        int enemies = BargeCaptain.Enemies.Count;
        await captain.Sail(() => BargeCaptain.Enemies.Count < enemies, "an enemy to sink");
        await player.Picture($"bargebrawl-{number}-a-sunk");
        await captain.Sail(static () => Scenes.Find<BargeBrawlMessageUIRoot>() != null, "the way home");
        await player.Rest(1);
        await player.Picture($"bargebrawl-{number}-b-homewards");
        await captain.Sail();
        // Every stretch also ends when the level does, so only this check tells a victory from a
        // defeat.
        Player.Expect(true, BargeCaptain.HasWon, $"Victory in \"{plan.Name}\"");
        await player.Rest(1.8);
        await player.Picture($"bargebrawl-{number}-c-won");
    }
}

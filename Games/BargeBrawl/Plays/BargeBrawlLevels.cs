/*
 * Plays every level in the order of LevelPlans, repeating a lost one until it is won or too many
 * tries have failed. IsWon first presses its way through whatever lies before the level, then
 * sails in stretches with a picture after each of the first nine. Its result tells Play whether to
 * go on or to try again.
 */
namespace Quandrel.Playtest;

using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;

/// <summary>All levels of Barge Brawl, one after the other: a captain who knows what he does brings everybody home.</summary>
public sealed class BargeBrawlLevels : Playthrough
{
    /// <summary>
    /// Two defeats are forgiven: the third try of a level has to succeed.
    /// </summary>
    private const int MostLosses = 2;
    private const float Album = 20, Patience = 500;

    /// <summary>What lies between one level and the next: new levels of the player, full chest bars.</summary>
    private static readonly string[] Keys = ["Continue", "Yes, throw it away", "Throw it away", "Send home", "Try again"];

    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["bargebrawl"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Barge Brawl");
        for (int i = 0; i < LevelPlans.All.Length; i++)
        {
            var plan = LevelPlans.All[i];
            for (int losses = 0; !await IsWon(player, plan, $"bargebrawl-level-{i + 1}-{losses + 1}"); losses++)
                Player.Expect(true, losses < MostLosses, $"Victory in \"{plan.Name}\"");
        }
    }

    private static async Task<bool> IsWon(Player player, LevelPlan plan, string picture)
    {
        // The last result may still be on the screen, so this waits until it is gone and the right
        // level can be sailed.
        while (BargeCaptain.HasLost || BargeCaptain.HasWon || Scenes.Find<LevelBehaviour>()?.Object.Name != plan.Name || !BargeCaptain.CanSail)
        {
            // The first key in the list's order that is found gets pressed, one in each round.
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(.3);
        }

        var captain = new BargeCaptain(player);
        float begun = Clock.Time;
        for (int page = 1; !BargeCaptain.HasWon && !BargeCaptain.HasLost; page++)
        {
            // Reckoned from the beginning, so delays don't add up: pages end at 20, 40, 60
            // seconds.
            float until = begun + page * Album;
            await captain.Sail(() => Clock.Time > until);
            // Sail's own patience starts anew with each page; this one limits the whole level, and
            // fails at the end of page 25 at the latest.
            Player.Expect(true, Clock.Time - begun < Patience, $"An end of \"{plan.Name}\" after {Patience} s");
            if (page < 10) await player.Picture($"{picture}-{page}");
        }

        Player.Note(plan.Name, $"{(BargeCaptain.HasWon ? "won" : "lost")} after {Clock.Time - begun:0} s");
        return BargeCaptain.HasWon;
    }
}

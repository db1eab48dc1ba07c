/*
 * Sails every plan in LevelPlans.All in order and gives each up to three tries. A try first
 * presses away whatever stands before the expected level, then sails in stretches with a picture
 * after each of the first twelve. A level still lost after its last try ends the play with an
 * exception.
 */
namespace Quandrel.Playtest;

using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;

/// <summary>All levels of Barge Brawl, one after the other: a captain who knows what he does brings everybody home.</summary>
public sealed class BargeBrawlLevels : Playthrough
{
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
        var captain = new BargeCaptain(player);
        await player.Press("Accept all");
        await player.PickGame("Barge Brawl");
        for (int level = 1; level <= LevelPlans.All.Length; level++)
        {
            string name = LevelPlans.All[level - 1].Name;
            int losses = 0;
            do
            {
                // An earlier result screen must be gone as well, or the sailing loop below would
                // end at once on the old outcome.
                while (BargeCaptain.HasLost || BargeCaptain.HasWon || Scenes.Find<LevelBehaviour>()?.Object.Name != name || !BargeCaptain.CanSail)
                {
                    // The order of Keys decides when several can be reached; one is pressed per
                    // round.
                    if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
                    await player.Rest(.3);
                }

                float begun = Clock.Time;
                int shots = 0;
                while (!BargeCaptain.HasWon && !BargeCaptain.HasLost)
                {
                    // Each stretch gets its own limit of 15 seconds of game time, so that Sail
                    // returns for a picture even while the level goes on.
                    float until = Clock.Time + 15;
                    await captain.Sail(() => Clock.Time > until);
                    // The old count is compared and the new one printed, so the pictures run from
                    // 01 to 12.
                    if (shots++ < 12) await player.Picture($"bb-{level}-{losses}-{shots:00}");
                }

                Player.Note($"{name}, {(BargeCaptain.HasWon ? "won" : "lost")} after", $"{Clock.Time - begun:0} s");
                if (BargeCaptain.HasLost) losses++;
            }
            while (BargeCaptain.HasLost && losses < 3);
            Player.Expect(true, BargeCaptain.HasWon, $"Victory in {name}");
        }
    }
}

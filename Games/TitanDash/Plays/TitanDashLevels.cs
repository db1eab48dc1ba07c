/*
 * Plays a range of levels twice each, first with a careless runner who must lose and then with a
 * careful one who must win. PlayLevel clears whatever screens come between, checks the titan's
 * size against the road, plays, and leaves by the key that fits the expected result. Both runners
 * live through all levels and look around anew when the road changes.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.TitanDash;

/// <summary>Level after level as they are drawn: whoever plays with care wins every one, and who doesn't loses.</summary>
public sealed class TitanDashLevels : Playthrough
{
    /// <summary>
    /// Indices 2 to 25, which the messages call levels 3 to 26.
    /// </summary>
    private const int First = 2, Count = 24;

    /// <summary>What lies between one level and the next: new levels of the player, full chest bars.</summary>
    private static readonly string[] Keys = ["Continue", "Yes, throw it away", "Throw it away", "Send home"];

    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["titandash"], "GameSaveStates": { "titandash": { "Level": {{First}} } },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Titan Dash");
        DashRunner careful = new(player), careless = new(player) { IsCareless = true };
        for (int level = First; level < First + Count; level++)
        {
            // The loss comes first because it leaves the level to be played again; the victory
            // then leads on to the next.
            await PlayLevel(player, careless, $"Victory without care in level {level + 1}", isWon: false);
            await PlayLevel(player, careful, $"Victory with care in level {level + 1}", isWon: true);
        }
    }

    private static async Task PlayLevel(Player player, DashRunner runner, string what, bool isWon)
    {
        while (Sight.Find("Drag to run!") is null)
        {
            // Presses at most one key per turn, then looks again, since one screen may follow
            // another.
            if (Array.Find(Keys, static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            await player.Rest(.3);
        }

        await player.Rest(.5);
        // Chunks that add 5, 7 and 9 call for a titan of "Lv. 21". A sum of 0 skips the check.
        int chunks = Scenes.FindAll<LevelChunkVisual>().Sum(static chunk => chunk.SizeIncreaseInChunk);
        if (chunks > 0)     // drawn, not by hand
        {
            Player.Expect($"Lv. {chunks}", Scenes.Find<TitanDashLevelVisuals>()!.BossAnimator.BossLevelText!.Text,
                "The titan's size, which is that of the road's chunks");
        }

        await runner.Run(static () => DashRunner.IsFighting || DashRunner.HasLost, "the titan");
        await runner.Fight();
        Player.Expect(isWon, DashRunner.HasWon, what);
        await player.Press(isWon ? "Claim" : "Start over");
        // Run and Fight go by the words on the screen, so the old result must be gone before the
        // next level is played.
        await player.Until(static () => !DashRunner.HasWon && !DashRunner.HasLost, "the way on");
    }
}

namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Half an hour of the falling ball, level after level: it must not need more memory than once all kinds of towers have been seen.</summary>
public sealed class PileDelveForLong : Playthrough
{
    private const float FirstLook = 8 * 60, LastLook = 30 * 60, Pause = 60;
    private const double Tolerance = 1.1;

    /// <summary>Buffers that the runtime lends out come and go; what leaks is there each time.</summary>
    private const int LastLooks = 4;

    /// <summary>At home there is room for three chests; the others are thrown away.</summary>
    private static readonly string[] ChestKeys = ["Yes, throw it away", "Throw it away", "Send home"];

    /// <summary>From here on all towers are equally high, and nobody is sent home.</summary>
    protected override string Save => """
        {
            "SessionCount": 1, "GameSaveStates": { "piledelve": { "CurrentLevelIndex": 10 } },
            "FirstTimeUserExperienceSaveState": {
                "HasSeenChestSlotTutorial": true, "HasSeenSecondChest": true,
                "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true
            }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Pile Delve");
        long first = await PlayUntil(player, FirstLook), last = long.MaxValue;
        for (int look = 0; look < LastLooks; look++) last = Math.Min(last, await PlayUntil(player, LastLook + look * Pause));
        Player.Note("Memory once all was seen and after half an hour, in KB", $"{first / 1024}, {last / 1024}");
        Player.Expect(true, last < first * Tolerance, "As much memory as at first");
    }

    /// <summary>Measured before a level, when as much is there as before any other.</summary>
    private static async Task<long> PlayUntil(Player player, float time)
    {
        while (true)
        {
            await player.Until(static () => Delver.HasBegun || Sight.Find("Send home") is not null, "the next level");
            await player.Rest(1);
            if (Array.Find(ChestKeys, static key => Sight.FindButton(key) is not null) is { } key)
            {
                await player.Press(key);
                await player.Rest(2);
                continue;
            }

            if (Clock.Time >= time) return GC.GetTotalMemory(forceFullCollection: true);
            await Delver.Fall(player, Delver.IsSafe, static _ => Sight.Find("Victory!") is not null, "the victory");
            Input.Hands.Release();
            await player.Press("Continue");
        }
    }
}

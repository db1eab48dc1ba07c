/*
 * Runs the first level from the hint to its end, with pictures on the way. One Sprinter steers
 * through three stretches, each ending on its own condition. Winning or losing early also ends the
 * later stretches, so the script reaches the last picture either way.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>The row of runners.</summary>
public sealed class FuseSprint : Playthrough
{
    protected override string Save => """
        {
            "SessionCount": 1, "UnlockedGames": ["fusesprint"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "fusesprint": { "FuseSprintData": { "LevelIndex": 0, "IngameCurrency": 60 } } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Fuse Sprint");
        await player.See("Drag to run!");
        await player.Rest(1.5);
        await player.Picture("fusesprint-01-start");
        var sprinter = new Sprinter(player);
        // Both time limits count from here: the first stretch ends after 2.5 seconds, the second
        // at 6, about 3.5 seconds later.
        float begin = Clock.Time;
        await sprinter.Run(() => Clock.Time > begin + 2.5f, "time");
        await player.Picture("fusesprint-02-run");
        await sprinter.Run(() => Clock.Time > begin + 6 || Sprinter.HasWon || Sprinter.HasLost, "time");
        await player.Picture("fusesprint-03-run");
        // Has no time condition; it waits for the final run or an early end.
        await sprinter.Run(() => Scenes.Find<Quandrel.FuseSprint.Character.CharacterEngine>()!.IsFinalRun || Sprinter.HasWon || Sprinter.HasLost, "time");
        await player.Rest(1.9);
        await player.Picture("fusesprint-04-final");
        await player.Until(() => Sprinter.HasWon || Sprinter.HasLost, "the end");
        await player.Rest(1.2);
        await player.Picture("fusesprint-05-end");
    }
}

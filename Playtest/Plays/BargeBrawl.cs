namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>First look.</summary>
public sealed class BargeBrawl : Playthrough
{
    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["bargebrawl"], "GameSaveStates": { "bargebrawl": { "CurrentLevelIndex": 0 } },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    public override async Task Play(Player player)
    {
        var captain = new BargeCaptain(player);
        await player.Press("Accept all");
        await player.PickGame("Barge Brawl");
        await player.Until(static () => BargeCaptain.Raft != null, "a raft");
        await player.Rest(.5);
        await player.Picture("bb-00");
        await player.Rest(2.5);
        await player.Picture("bb-01");
        for (int i = 2; i < 14 && !BargeCaptain.HasWon; i++)
        {
            float until = Clock.Time + 4;
            await captain.Sail(() => Clock.Time > until, "some time");
            await player.Picture($"bb-{i:00}");
        }

        await captain.Sail();
        await player.Rest(1.5);
        await player.Picture("bb-20-won");
        await player.Press("Continue");
        await player.Rest(4);
        await player.Picture("bb-21-next");
    }
}

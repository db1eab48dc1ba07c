/*
 * Plays one round of the raft game for a playtest: a BargeCaptain sails for the player, recklessly
 * when the round is meant to be lost, and a loss is answered with "Try again".
 */
namespace Quandrel.Playtest;

using Quandrel.BargeBrawl.Content;

/// <summary>Brings people home for a living.</summary>
internal sealed class Rescuing() : Trade("Barge Brawl", "BargeBrawl")
{
    public override string Record => """{"CurrentLevelIndex":2}""";

    public override IEnumerable<string> Sights => LevelPlans.All.Select(static plan => plan.Name);

    protected override bool CanBegin => BargeCaptain.CanSail && !BargeCaptain.HasWon && !BargeCaptain.HasLost;

    public override async Task PlayRound(Player player, bool wins)
    {
        await new BargeCaptain(player) { IsReckless = !wins }.Sail();
        if (BargeCaptain.HasLost) await player.Press("Try again");
    }
}

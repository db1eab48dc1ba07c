/*
 * Plays this game for an automatic player: each round a Sprinter steers to the end of the run,
 * recklessly when the round is not meant to be won, and a crash is followed by "Try again".
 */
namespace Quandrel.Playtest;

using Quandrel.FuseSprint.Content;

/// <summary>Sprints for a living, with the upgrades that one has by then.</summary>
internal sealed class Sprinting() : Trade("Fuse Sprint", "FuseSprint")
{
    public override string Record => """{"FuseSprintData":{"LevelIndex":4,"BaseAttributes":{"DamageLevel":2,"FireRateLevel":2}}}""";

    public override IEnumerable<string> Sights => FuseSprintContent.LevelNames;

    protected override bool CanBegin => Sprinter.CanBegin;

    public override async Task PlayRound(Player player, bool wins)
    {
        await new Sprinter(player) { IsReckless = !wins }.Finish();
        if (Sprinter.HasLost) await player.Press("Try again");
    }
}

/*
 * Plays one round: runs to the titan, fights, and leaves the losing screen by its key.
 */
namespace Quandrel.Playtest;

/// <summary>Throws titans for a living.</summary>
internal sealed class Running() : Trade("Titan Dash", "TitanDash")
{
    public override string Record => """{"Level":5}""";

    protected override bool CanBegin => Sight.Find("Drag to run!") is not null;

    public override async Task PlayRound(Player player, bool wins)
    {
        // A round to be lost is only played carelessly, so the result is read from the screen
        // below.
        var runner = new DashRunner(player) { IsCareless = !wins };
        await runner.Run(static () => DashRunner.IsFighting || DashRunner.HasLost, "the titan");
        await runner.Fight();
        if (DashRunner.HasLost) await player.Press("Start over");
    }
}

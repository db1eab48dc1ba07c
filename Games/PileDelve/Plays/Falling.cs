/*
 * Plays single rounds through Delver, won or lost as asked, from a record that starts at the fifth
 * level.
 */
namespace Quandrel.Playtest;

/// <summary>Falls down towers for a living.</summary>
internal sealed class Falling() : Trade("Pile Delve", "PileDelve")
{
    public override string Record => """{"CurrentLevelIndex":4}""";

    protected override bool CanBegin => Delver.HasBegun;

    public override async Task PlayRound(Player player, bool wins)
    {
        if (wins)
        {
            await Delver.Win(player);
            return;
        }

        await Delver.Lose(player);
        // Leaves the screen of the loss, which a won round does not do with its own.
        await player.Press("Try again");
    }
}

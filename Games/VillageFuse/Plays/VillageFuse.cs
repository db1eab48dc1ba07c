/*
 * Plays the game in two sessions on one instance. Play goes through the lessons and the storm,
 * then counts wood, houses and level and ends while a piece is in flight. PlayAgain opens the game
 * afresh and compares the board with those counts, so it only makes sense after Play. Islander
 * does the work on the board; this class sets the order and the goals.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.VillageFuse;

/// <summary>
/// From the first tap through the storm to the guide's new home. The window is closed while pieces fly into each other, and not one is missing
/// at the next start.
/// </summary>
public sealed class VillageFuse : Playthrough, IReturning
{
    /// <summary>
    /// Counted near the end of Play and expected again in PlayAgain.
    /// </summary>
    private int wood, houses, level;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Village Fuse");
        await player.See("Hello chief!");
        await player.Rest(.8);
        await player.Picture("villagefuse-1-hello");
        await player.See("Hand");
        await player.Rest(1);
        await Islander.BuildVillage(player, 13);
        await player.Rest(.6);
        await player.Picture("villagefuse-2-village");
        // Thirty is the total and not an addition: BuildVillage taps until HouseCount reaches it,
        // so the houses already standing count.
        await Islander.BuildVillage(player, 30);
        await player.Rest(1);
        await player.Picture("villagefuse-3-thirty");
        await player.See("Tornado!?", 60);
        await player.Rest(2.5);
        await player.Picture("villagefuse-4-tornado");
        await player.See("OH NOOO!!!", 60);
        await player.Rest(2.5);
        await player.Picture("villagefuse-5-oh-no");

        await player.See("Tap to raise land!", 60);
        await player.Rest(1);
        await player.Picture("villagefuse-6-land");
        await Islander.RaiseLand(player);
        await player.See("Press add to get item containers", 60);
        await player.Rest(1);
        await player.Press("Add");
        await player.Rest(1);
        await player.Picture("villagefuse-7-box");
        await player.See("Tap and hold container to dispence items");
        await Islander.Merge(player, static () => Islander.Board.Blocks.Exists(static block => block.ID == "Wood" && block.Level == 2), "a frame");
        await player.Picture("villagefuse-8-frame");
        // Merge asks for its goal before the first round, so this plays on only because no house
        // stands after the storm.
        await Islander.Merge(player, static () => Islander.Board.HouseCount > 0, "a house");
        await player.Rest(.7);
        await player.Picture("villagefuse-9-house");
        await player.See("Home sweet home!", 90);
        await player.Rest(1);
        await player.Picture("villagefuse-10-home");
        await player.Until(static () => Islander.Board.TutorialStep == 2, "the end of the lessons", 60);
        // The expected value comes first: no block with the ID Guide may be left among the board's
        // blocks.
        Player.Expect(false, Islander.Board.Blocks.Exists(static block => block.ID == "Guide"), "The guide lives in her house");

        while (Islander.FindPair() is null) await Islander.Merge(player, static () => Islander.FindPair() is not null, "something to merge");
        (wood, houses, level) = (Islander.Worth("Wood"), Islander.Board.HouseCount, Islander.Board.PlayerLevel);
        // Cannot be null here: the loop above ends only once FindPair has found something, and
        // nothing is awaited in between.
        var target = Islander.FindPair()!;
        // Not awaited, so that the hold goes on while the next line watches for a flying piece;
        // Play then returns in the middle of the merge. The wood was counted before, which suits
        // Worth: three pieces of level 1 count 3 * 3 = 9, as much as one of level 2.
        Islander.Hold(player, target, 5).Forget();
        await player.Until(static () => Scenes.FindAll<VillageFuseBlock>().Exists(static block => block.IsFlying), "a piece in flight");
    }

    public async Task PlayAgain(Player player)
    {
        await player.PickGame("Village Fuse");
        await player.See("Add");
        await player.Rest(1);
        await player.Picture("villagefuse-11-again");
        Player.Expect((wood, houses, level), (Islander.Worth("Wood"), Islander.Board.HouseCount, Islander.Board.PlayerLevel),
            "Wood, houses and level");
        // Leaves for the selection and comes back within the same session, so the board has to
        // survive this way as well as a new start.
        await player.Press("Back");
        await player.See("Choose a game");
        await player.PickGame("Village Fuse");
        await player.See("Add");
        Player.Expect(wood, Islander.Worth("Wood"), "Wood after a visit to the selection");
    }
}

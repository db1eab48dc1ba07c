/*
 * Plays the island game from the arcade door on, steering the walker and reading progress straight
 * from the game's singletons. Play grows land, breaks off one payment, harvests, leaves and comes
 * back, comparing the count of land. PlayAgain then relies on the land and gems that Play has
 * stored, so Play must have run before it. Helpers choose the shores, veins and inland places to
 * walk to, and a PlayException ends the run when none will do.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using global::Hexa;
using Quandrel.Runtime;
using Gardener = global::Hexa.Player;

/// <summary>
/// Grows the island by nine places, harvests gems, and finds the island again as it was left: by the arcade's key, and after the game was
/// closed.
/// </summary>
public sealed class Hexa : Playthrough, IReturning
{
    private const string Game = "Hex Island", Sign = "Price";

    private int land, gems;

    /// <summary>
    /// Looked up at every use, because the run leaves the game and enters it again.
    /// </summary>
    private static Transform Walker => Scenes.Find<Gardener>()!.Transform;

    /// <summary>
    /// The grid's cells include water, which has no ground and must not be counted.
    /// </summary>
    private static int Land => GridManager.Instance!.cells.Count(static cell => cell.ground != null);

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, Sign);
        await player.Rest(1);
        await player.Picture("hexa-1-island");
        int first = Land;
        for (int i = 1; i <= 9; i++)
        {
            await Grow(player, i == 2);
            // At least, not exactly: another shore may be paid on the way, and its land counts
            // too.
            Player.Expect(true, Land >= first + i, "There is more land");
        }

        await player.Picture("hexa-4-grown");
        await PassBy(player);
        // Taken before the harvest, so that PlayAgain can ask for strictly more.
        gems = Manager.Instance!.gems;
        await Harvest(player);
        // By a shore, payment could go on and land rise after the count was taken.
        await StepInland(player);
        land = Land;
        await ArcadeDoor.Leave(player);

        await player.PickGame("Arcade");
        await player.PickFromList(Game);
        await player.See(Sign);
        Player.Expect(land, Land, "Places after another visit");
        // Changes the island on the second visit too, so PlayAgain checks what was kept from that
        // one.
        for (int i = 0; i < 8; i++) await Grow(player, false);
        await StepInland(player);
        land = Land;
    }

    public async Task PlayAgain(Player player)
    {
        await player.PickGame("Arcade");
        await player.PickFromList(Game);
        await player.See(Sign);
        await player.Rest(1);
        Player.Expect(land, Land, "Places after the game was closed");
        Player.Expect(true, Manager.Instance!.gems > gems, "The gems are still there");
        await player.Picture("hexa-7-again");
        await ArcadeDoor.Leave(player);
    }

    /// <summary>Stands at the nearest shore until its price is paid.</summary>
    private static async Task Grow(Player player, bool isShown)
    {
        int before = Land;
        var cell = await ReachShore(player);
        if (isShown)
        {
            // Whole numbers: a price of 20 is waited for until 15, one of 10 until 7. Once all is
            // paid, GameManager sets filled back to 0, so the picture has to be caught in the last
            // quarter.
            await player.Until(() => cell.requiredResources[0].filled >= cell.requiredResources[0].amount * 3 / 4, "the price to be paid");
            await player.Picture("hexa-2-paying");
        }

        // The last unit is not the end: ground comes only after the game's own rise delay.
        await player.Until(() => Land > before, "new land");
        if (!isShown) return;
        await player.Rest(.45);
        await player.Picture("hexa-3-rising");
        await player.Rest(.6);
    }

    /// <summary>Walks on before all is paid, and is told what is missing.</summary>
    private static async Task PassBy(Player player)
    {
        for (int tries = 0; tries < 5; tries++)
        {
            // Remembered before the walk out, so that the way back leads off the shore while units
            // are still being paid.
            var from = Walker.Position;
            var cell = await ReachShore(player);
            await player.Walk(Walker, from, .35f, 2);
            // No price shown means that all was paid in passing; zero filled means that nothing is
            // paid towards the present price. Neither leaves a part-paid place to be told about,
            // so another shore is tried.
            if (cell.cellUI == null || cell.requiredResources[0].filled == 0) continue;
            await player.See("Stay by the arrow: land rises!");
            await player.Picture("hexa-4-passed");
            return;
        }

        throw new PlayException("All is paid in passing");
    }

    /// <summary>The nearest one to which nothing bars the way, and rather before the woods than behind them.</summary>
    private static async Task<Cell> ReachShore(Player player)
    {
        const float patience = 4;
        // Sorted into an array before the first step, since paid shores drop out of the grid's
        // collection during the walk. A shore with greater Z than the walker costs that difference
        // extra: one 3 away straight that way counts 6 and comes after one 5 away on the other
        // side.
        foreach (var cell in GridManager.Instance!.cellsWithFillableNeighbor
            .OrderBy(static cell => Vector3.Distance(cell.depositPoint.Position, Walker.Position)
                + MathF.Max(0, cell.depositPoint.Position.Z - Walker.Position.Z)).ToArray())
        {
            try
            {
                await player.Walk(Walker, cell.depositPoint.Position, .35f, patience);
                return cell;
            }
            catch (PlayException) { Player.Note("Hex Island", "something bars the way to a shore"); }
        }

        throw new PlayException("No shore can be reached");
    }

    /// <summary>Away from all shores, where nothing more is paid.</summary>
    private static async Task StepInland(Player player)
    {
        // Picks the land whose nearest shore is farthest: shores at 2 and 9 score 2, shores at 4
        // and 5 score 4 and win. There must be at least one shore, for Min throws on an empty
        // collection.
        var shores = GridManager.Instance!.cellsWithFillableNeighbor;
        var inland = GridManager.Instance!.cells.Where(static cell => cell.ground != null).MaxBy(cell =>
            shores.Min(shore => Vector3.Distance(shore.depositPoint.Position, cell.Transform.Position)))!;
        await player.Walk(Walker, inland.Transform.Position with { Y = 0 }, .5f);
        // Longer than the game's rise delay of half a second, so land already paid for is up
        // before anybody counts.
        await player.Rest(1.5);
    }

    private static async Task Harvest(Player player)
    {
        int before = Manager.Instance!.gems;
        for (int tries = 0; Manager.Instance!.gems == before; tries++)
        {
            // Rounds 0 to 20 are played; the next one gives up.
            if (tries > 20) throw new PlayException("No gem can be had");
            var vein = Scenes.FindAll<Harvestable>().FindAll(static thing => thing.Object.Name == "Crystal" && !thing.dead)
                .MinBy(static thing => Vector3.Distance(thing.Transform.Position, Walker.Position));
            // Gems that have sunk below -.2 are passed over.
            var lying = Scenes.FindAll<WorldResource>().Find(static piece => piece.type == ResourceType.Gem && piece.Transform.Position.Y > -.2f);
            // The first round goes to a vein even if a gem is lying about, so that the harvest
            // picture shows a harvest. Later rounds pick up before they fell more.
            if (tries > 0 && lying != null) await player.Walk(Walker, lying.Transform.Position with { Y = 0 }, .8f, 4);
            else if (vein != null)
            {
                await player.Walk(Walker, vein.Transform.Position, 1.3f);
                await player.Rest(.9);
                if (tries == 0) await player.Picture("hexa-5-harvest");
                await player.Rest(1.5);
            }
            else throw new PlayException("No gems grow here");
        }

        await player.Picture("hexa-6-gem");
    }
}

/*
 * Plays a whole run through the real controls. Play goes through the menus into the game, then
 * loops: it reads the board the train is on, lets FindMisplaced name a piece of track that lies
 * elsewhere than it was made, and has Drag bring it home, until two stations are reached. Then
 * TakeAway breaks the track ahead, and the run checks that the game ends and can be started anew.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.RailFrenzy;
using Quandrel.RailFrenzy.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Mends track after track up to the second station, and lets the train run into a gap then.</summary>
public sealed class RailFrenzy : Playthrough
{
    /// <summary>
    /// Counted over the whole run and not for each board, so the 401st swap ends it.
    /// </summary>
    private const int MostSwaps = 400;

    /// <summary>
    /// Looked up at each use, so that no manager from before "Try again" is held on to.
    /// </summary>
    private static GameManager Rails => Scenes.Find<GameManager>()!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Rail Frenzy");
        await player.Until(static () => Scenes.Find<GameManager>() != null && Rails.train.IsMoving, "the train");
        await player.Rest(2.6);
        await player.Picture("rail-1-canyon");
        int stations = 0, swaps = 0, guests = 0;
        string board = "";
        while (stations < 2)
        {
            Player.Expect(false, Rails.gameOverPopup.Object.ActiveSelf, $"The train is stuck on board {Rails.totalLevel}");
            guests = Math.Max(guests, Rails.passangers);
            var grid = Rails.train.grid;
            // The name is compared with that of the pass before, so a station counts once however
            // often the loop comes by while the train is on it.
            if (grid.levelName == CellGrid.STATION && board != grid.levelName)
            {
                stations++;
                await player.Rest(3.4);
                await player.Picture($"rail-4-station-{stations}");
            }

            board = grid.levelName;
            if (FindMisplaced(grid) is not { } cell)
            {
                await player.Rest(.2);
                continue;
            }

            if (swaps == 1) await player.Picture("rail-2-gap");
            // What lies in the piece's home cell now is out of place itself, so this swap disturbs
            // no piece that is already right.
            await Drag(player, cell, cell.block!.Object.Parent!.Require<Cell>(), swaps == 2);
            if (++swaps > MostSwaps) throw new PlayException("The track never gets whole");
            if (Rails.totalLevel == 2 && FindMisplaced(grid) is null)
            {
                await player.Rest(.9);
                await player.Picture("rail-3-full-steam");
            }
        }

        Player.Note("Coins and guests", $"{Rails.coins}, {guests}");
        Player.Expect(true, Rails.coins > 20, "The ways out are worth coins");
        await player.Until(static () => Rails.train.grid.levelName != CellGrid.STATION, "the way out of the station");
        await player.Rest(1.5);
        await TakeAway(player, ahead: 2);
        await player.Until(static () => Rails.gameOverPopup.Object.ActiveSelf, "the end of the line", 300);
        await player.Rest(2);
        await player.Picture("rail-5-end");
        int gems = Manager.instance!.gems;
        await player.Press("Try again");
        await player.Until(static () => Scenes.Find<GameManager>() != null && Rails.totalLevel == 1 && Rails.coins == 0, "a new train");
        await player.Rest(1);
        Player.Expect(true, Manager.instance!.gems >= gems, "The gems are kept");
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
    }

    /// <summary>Opens a gap that the train reaches soon, unless there is one already.</summary>
    private static async Task TakeAway(Player player, int ahead)
    {
        var block = Rails.train.currentBlock;
        for (int i = 0; i < ahead; i++)
        {
            if (Rails.Follow(block) is not { } next) return;
            block = next;
        }

        // A fixed piece can't be lifted, so the track stays whole then. The ground taken in
        // exchange must be movable too, because CellGrid.Drop sends the held block back from a
        // fixed one.
        if (block.inmovable) return;
        var other = Array.Find(block.grid.cells, static cell => cell.block != null && !cell.block.track && !cell.block.inmovable);
        if (other != null) await Drag(player, block.parentCell, other, isSeen: false);
    }

    /// <summary>
    /// A swap changes parentCell and Cell.block but not the parent in the scene, which stays the
    /// cell the block was created in. Where the two differ, the piece has been displaced.
    /// </summary>
    private static Cell? FindMisplaced(CellGrid grid) =>
        Array.Find(grid.cells, static cell => cell.block != null && cell.block.track && !cell.block.inmovable
            && cell.block.Object.Parent != cell.Object);

    private static async Task Drag(Player player, Cell from, Cell to, bool isSeen)
    {
        // The rests let frames pass between press, move and release, since CellGrid.OnUpdate reads
        // the pointer once a frame.
        Input.Hands.Press(Find(from));
        await player.Rest(.1);
        Input.Hands.Move(Find(to));
        await player.Rest(.15);
        if (isSeen) await player.Picture("rail-2-held");
        Input.Hands.Release();
        await player.Rest(.25);
    }

    private static Vector2 Find(Cell cell)
    {
        var seen = Stage.Current.ScreenPoint(cell.Transform.Position);
        return new(seen.X, seen.Y);
    }
}

/*
 * Drives the home as a player would, by presses, taps and steering, and checks the outcome against
 * the live GridManager and Manager, and at the end of Play against the stored JSON. The steps of
 * Play keep a fixed order because later ones count on earlier ones: the telescope set out by
 * Furnish is looked for again after a game, and the gems fall from 20 after the land to 5 after
 * the draw. PlayAgain starts from the state that Play has left and only compares it. The rests
 * between the steps give movements and views time to finish before the next press or picture.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Text.Json.Nodes;
using global::Home;
using Quandrel.Application;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Moves into the old home: furnishes it, buys land, draws a friend from the machine, and takes what has grown. Whoever comes back finds
/// all as it was, and more pumpkins.
/// </summary>
public sealed class OlderHome : Playthrough, IReturning
{
    /// <summary>
    /// Both the label that is pressed and the name that the running game is compared with, so it
    /// has to match the two.
    /// </summary>
    private const string Game = "Jumper";

    /// <summary>Between lamp and fire while the pumpkins grow. Nearer to them he would pick them.</summary>
    private static readonly Vector3[] Stroll = [new(-2.1f, 0, -5.4f), new(-1.7f, 0, -8.8f)];

    /// <summary>
    /// Asked for anew at each use, so no step holds on to a manager from before a change of scene.
    /// </summary>
    private static GridManager Grid => GridManager.instance!;

    private static Manager Purse => Manager.Instance!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await GoHome(player);
        await player.Picture("olderhome-1-garden");
        Grid.ClearItem(Grid.GetCell(new(-3, -7, 0))!);      // the rug would lie in his way
        await Furnish(player);
        await BuyLand(player);
        await Draw(player);
        await Collect(player);
        await VisitHouse(player);
        await PlayGame(player);
        await player.Press("Back");
        await player.See("Choose a game");
        var stored = ReadHome();
        // Read from the files rather than from memory, so this fails if the purse was right on
        // screen but never written.
        Player.Expect(5, (int)JsonNode.Parse(File.ReadAllText(Path.Combine(Product.DataFolder, "GameData.json")))!["gems"]!, "Gems that are stored");
        // Single throws unless exactly one piece of land is stored, so a second one would fail
        // here too.
        Player.Expect("Camp", stored["unlockedIDs"]!.AsArray().Single()!.ToString(), "The land that is stored");
    }

    public async Task PlayAgain(Player player)
    {
        await GoHome(player);
        await player.Picture("olderhome-9-again");
        // The same cell as in Furnish; the name of its object tells which item was restored.
        Player.Expect("Telescope", Grid.GetCell(new(0, -7, 0))!.item!.Object.Name, "What was set out");
        Player.Expect(false, Grid.GetCell(new(0, -10, 0))!.locked, "The bought land is locked");
        Player.Expect((5, 1), (Purse.gems, Purse.companions.Count), "Gems and friends");
    }

    /// <summary>Down from the tree into the garden.</summary>
    private static async Task GoHome(Player player)
    {
        await player.PickGame("Arcade");
        await player.Press("Home");
        // The button is pressed long before he has arrived, so the state of the grid is awaited
        // first and the garden's own button after it.
        await player.Until(static () => !Grid.IsOnMap, "the garden");
        await player.See("Hammer");
        await player.Rest(2.5);
    }

    private static async Task Furnish(Player player)
    {
        await player.Press("Hammer");
        await player.Rest(1);
        await player.Picture("olderhome-2-drawer");
        var entry = Scenes.FindAll<InventoryButton>().Find(static button => button.id == "Telescope")!;
        // Taken once and used for both pulls, so the entry has to be back in its place when the
        // second begins.
        var drawer = ((RectTransform)entry.Transform).ScreenRect.Centre;
        // A drop on a taken cell must change nothing: the armchair is still expected there
        // afterwards.
        await Carry(player, drawer, At(-3, -5), "olderhome-3-no-room");
        Player.Expect("Armchair", Grid.GetCell(new(-3, -5, 0))!.item!.Object.Name, "What stood there already");
        await player.Rest(1);
        await Carry(player, drawer, At(0, -7), "olderhome-3-carried");
        Player.Expect("Telescope", Grid.GetCell(new(0, -7, 0))!.item!.Object.Name, "What was pulled out of the drawer");
        await player.Rest(.5);
        // Half a unit above the floor, so that the tap meets the telescope and not the ground at
        // its foot.
        await player.Tap(At(0, -7, .5f));
        await player.See("Telescope");
        await player.Rest(.7);
        await player.Picture("olderhome-4-asked");
        await player.Press("Turn Left");
        await player.Rest(.7);
        // The index counts quarter turns and wraps: one turn to the left from 0 gives 3, not -1.
        Player.Expect(3, Grid.GetCell(new(0, -7, 0))!.item!.rotationIndex, "Quarter turns");
        await player.Press("Hammer");
        await player.Rest(1);
    }

    private static async Task BuyLand(Player player)
    {
        await player.Walk(Grid.player.Transform, new(-1, 0, -8.6f));
        // Found by the id of its land, since the label is a price and says nothing about which
        // piece it buys.
        await player.Press(static () => Scenes.FindAll<SegmentButton>()
            .Find(static button => button.segment!.unlockID == "Camp")!.Object.Require<Button>(), "the price of the camp");
        await player.Rest(.7);
        await player.Picture("olderhome-5-land");
        await player.Rest(2);
        Player.Expect(20, Purse.gems, "Gems after buying land");
    }

    private static async Task Draw(Player player)
    {
        await player.Walk(Grid.player.Transform, new(-1, 0, -5.4f));        // around the telescope
        await player.Walk(Grid.player.Transform, new(1.2f, 0, -5));
        await player.Press("Friend Price");
        await player.Rest(1.2);
        await player.Picture("olderhome-6-egg");
        await player.See("Welcome to our tree!");
        await player.Rest(1);
        await player.Picture("olderhome-7-friend");
        await player.Press("Welcome to our tree!");
        await player.Rest(1.5);
        // 20 gems less the 15 that a Gacha costs by default. The friend is counted only now
        // because a Gacha hands him over when its view closes.
        Player.Expect((5, 1), (Purse.gems, Purse.companions.Count), "Gems and friends after a draw");
    }

    private static async Task Collect(Player player)
    {
        var patch = Scenes.FindAll<ResourceStorage>().Find(static store => store.resourceTemplate.Inert.Name == "Pumpkin")!;
        var walker = Grid.player.Transform;
        await player.Walk(walker, new(-1.6f, 0, -8.7f), .5f);
        // Up to 12 strolls, changing between the two points with i % 2. The limit ends the loop if
        // nothing grows, and the wait after it then reports what is missing.
        for (int i = 0; patch.resources.Count <= 5 && i < 12; i++)
        {
            await player.FindWay(walker, Stroll[i % Stroll.Length], .5f);
            await player.Rest(2.5);
        }

        await player.Until(() => patch.resources.Count > 5, "pumpkins to grow");
        // Both numbers are noted before he walks up to the patch, for picking changes them.
        int before = Purse.supply, grown = patch.resources.Count;
        await player.Walk(walker, new(0, 0, -7), .9f);
        await player.Rest(.25);
        await player.Picture("olderhome-8-pumpkins");
        await player.Rest(1.5);
        // With 6 grown, the supply has to rise by 5 while the newest pumpkin is still left out.
        Player.Expect(before + grown - 1, Purse.supply, "Supplies when all but the newest pumpkin have come");
    }

    private static async Task VisitHouse(Player player)
    {
        var walker = Grid.player.Transform;
        await player.Walk(walker, new(0, 0, -4.4f));
        // Steers straight at a point behind the door and stops by the state of the grid, because
        // the house takes him in before he reaches that point.
        await WalkUntil(player, new(0, 0, -1.5f), static () => Grid.IsInside, "the way into the house");
        await player.Rest(2);
        await player.Press("Hammer");       // there is nothing to furnish in it
        await player.Until(static () => !Grid.IsInside, "the way out of the house");
        await player.Rest(1.5);
        await player.Picture("olderhome-8-out");
        await player.Press("Hammer");
        await player.Rest(1);
    }

    /// <summary>Up to the tree, into a game, and back.</summary>
    private static async Task PlayGame(Player player)
    {
        await player.Press("Map");
        await player.Until(static () => Grid.IsOnMap, "the map");
        await player.Press(Game);
        await player.Until(static () => ArcadeVisit.Current.Game.CurrentValue?.Name == Game, "the game");
        await player.Rest(1);
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
        Player.Expect("Telescope", Grid.GetCell(new(0, -7, 0))!.item!.Object.Name, "What stands in the garden after a game");
    }

    /// <summary>
    /// Until asks the inner function again and again, and each time it steers afresh from where he
    /// stands now. Once the condition holds it steers by zero, without which he would walk on after
    /// the step is over.
    /// </summary>
    private static async Task WalkUntil(Player player, Vector3 goal, Func<bool> hasCome, string what)
    {
        await player.Until(() =>
        {
            bool isThere = hasCome();
            Player.Steer(isThere ? default : goal - Grid.player.Transform.Position);
            return isThere;
        }, what);
    }

    /// <summary>Where a cell is seen.</summary>
    private static Vector2 At(int x, int y, float height = 0)
    {
        // The y of a cell is the z of the world, so cell (0, -7) is looked for at (0, height, -7).
        var point = Stage.Current.CurvedScreenPoint(new(x, height, y));
        return new(point.X, point.Y);
    }

    private static async Task Carry(Player player, Vector2 from, Vector2 to, string picture)
    {
        Input.Hands.Press(from);
        // 31 moves from share 0 to share 1, about half a second in all; at i = 15 the finger is
        // half way. A single jump would not be a drag that passes over the cells between.
        for (int i = 0; i <= 30; i++)
        {
            await player.Rest(.016);
            Input.Hands.Move(Vector2.Lerp(from, to, i / 30f));
        }

        await player.Rest(.3);
        // Taken while the finger is still down, so it shows the item being carried.
        await player.Picture(picture);
        Input.Hands.Release();
        await player.Rest(.3);
    }

    private static JsonNode ReadHome() => JsonNode.Parse(File.ReadAllText(Path.Combine(Product.DataFolder, "HomeState.json")))!;
}

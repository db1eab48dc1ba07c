/*
 * Plays the beginning of the game twice over: Play earns coins, buys three sections, takes a pet
 * and furnishes, and PlayAgain checks after a restart that the home is the same. The two share the
 * field left, which Play fills with the saved home before it goes through the portal, so Play has
 * to come first. Progress is mostly read from the save or from the scene, and the helpers wait for
 * it there before the next step.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Text.Json.Nodes;
using Quandrel.Application.Pets;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <summary>
/// A new player's road home: coins earned in the tower become floor, floor brings chests and the first pet, and the portal leads to the
/// next game. Everything stands in its place after a restart.
/// </summary>
public sealed class FirstHome : Playthrough, IReturning
{
    /// <summary>
    /// Only rough places to walk to: Buy looks for the ring itself once he is there.
    /// </summary>
    private static readonly Vector3 GardenGate = new(0, 0, .6f), YardGate = new(0, 0, 6.6f), HouseGate = new(0, 0, 14.6f);

    /// <summary>
    /// The saved home as JSON text, empty until Play has finished furnishing.
    /// </summary>
    private string left = "";

    private static Vector2 Drawer => Player.At(.5f, .15f);

    private static Transform Character => Scenes.Find<PlayerCharacterVisuals>()!.Transform;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await Earn(player);
        await player.See("Drag to move");
        await player.Rest(1.5);
        await player.Picture("firsthome-01-start");
        await Buy(player, GardenGate, "garden");
        await player.Rest(1);
        await player.Picture("firsthome-02-garden");
        await player.Press("Open now");
        await Receive(player, "firsthome-02-opening");
        await Buy(player, YardGate, "yard");
        await player.Rest(1);
        await player.Picture("firsthome-03-yard");
        await Enter(player, "Chest Blue", "Continue");
        await Receive(player, "firsthome-04-chest");
        await Buy(player, HouseGate, "house");
        await player.Picture("firsthome-06-house");
        await ChoosePet(player);
        await Furnish(player);
        // Taken after the last change to the home and before he leaves it, or PlayAgain would
        // compare with a home that has since changed.
        left = Household();
        await Enter(player, "Portal Runner", "Where to?");
        await player.Rest(1.5);
        await player.Picture("firsthome-11-map");
        await player.PickFromList("Pile Delve");
        // Earn has won levels 1 to 3, so the tower goes on with the fourth.
        await player.See("Level 4");
    }

    public async Task PlayAgain(Player player)
    {
        await player.Press("Home");
        await player.Press("Collect");
        await player.Press("Continue");
        await player.Rest(3);
        await player.Picture("firsthome-12-back");
        Player.Expect(left, Household(), "The home after a restart");
        // Equal saves don't show that the things were built again, so those in the scene are
        // counted against the saved ones.
        Player.Expect(JsonNode.Parse(left)!["GridItems"]!.AsArray().Count, Scenes.FindAll<GridItemHolder>().Count, "Things after a restart");
        await player.Until(static () => Scenes.Find<PetBehaviour>() is not null, "the cat");
    }

    /// <summary>
    /// Covers the grid alone, which is why PlayAgain looks for the pet separately.
    /// </summary>
    private static string Household() => ReadSave()["GameSaveStates"]!["home"]!["GridSaveState"]!.ToJsonString();

    private static async Task ChoosePet(Player player)
    {
        await player.Press("Paw");
        await player.Rest(1);
        await player.Press(
            static () => Scenes.FindAll<PetSelectionButton>().Find(static button => button.Object.FindDeep("Cat") != null)!._button, "the cat");
        await player.Rest(1);
        await player.Picture("firsthome-06-pets");
        await player.Hold(Key.Escape, .1f);
        await player.Until(static () => Scenes.Find<PetBehaviour>() is not null, "the cat");
        await player.Rest(1);
    }

    /// <summary>
    /// Gives the place in the world, and fails with the thing's name when the scene has no such
    /// container.
    /// </summary>
    private static Vector3 Find(string item) =>
        (Scenes.FindObject(item + " Container") ?? throw new PlayException($"There is no {item}")).Transform.Position;

    private static Vector2 PlaceOf(string item) => Seen(Find(item));

    /// <summary>
    /// Needs a button for the thing in the drawer: without one, button is null and this throws.
    /// Builder uses it as well.
    /// </summary>
    public static Vector2 InDrawer(string item)
    {
        var buttons = Scenes.FindAll<InventoryItemButtonBehaviour>();
        var button = buttons.Find(button => button.ItemConfig.Exists(config => config.Id.DoesValueEqual(item)));
        return ((RectTransform)button!.Transform).ScreenRect.Centre;
    }

    private static Vector2 Seen(Vector3 place)
    {
        // Drags and taps want a point on the screen, so the place goes through the stage's curved
        // view and its depth is dropped.
        var point = World.Current.Get<Stage>().CurvedScreenPoint(place);
        return new(point.X, point.Y);
    }

    private static async Task Furnish(Player player)
    {
        await player.Press("Open Inventory");
        await player.Rest(2);
        await player.Picture("firsthome-07-drawer");
        await player.Drag(Player.At(.8f, .5f), Player.At(.8f, .36f), .5f);      // looks further back
        await player.Rest(1);
        await player.Drag(PlaceOf("Rug"), PlaceOf("Rug") - new Vector2(0, 60), .5f);
        await player.Rest(1);
        // Asks for the place anew, since the drag before has moved the rug.
        await player.Tap(PlaceOf("Rug"));
        await player.Rest(1);
        await player.Picture("firsthome-08-chosen");
        await player.Press(static () => Scenes.Find<GridItemInfoBubbleBehaviour>()!._rotateRightButton, "turn right");
        await player.Rest(1);
        // Kept before the plant is put away, because Find throws once its container is gone. It is
        // a place in the world, turned into a screen point only when the plant is dragged back.
        var corner = Find("Plant");
        await player.Drag(PlaceOf("Plant"), Drawer, .6f);
        await player.Rest(1);
        await player.Picture("firsthome-09-stored");
        Player.Expect(null, Scenes.FindObject("Plant Container"), "The stored plant");
        await player.Drag(InDrawer("Plant"), Seen(corner), .6f);
        await player.Rest(1);
        Player.Expect(corner, Find("Plant"), "The place of the plant");
        await player.Picture("firsthome-10-placed");
        await player.Press("Close Inventory");
        await player.Rest(2);
    }

    /// <summary>Takes whatever comes of a chest: rewards, and levels with rewards of their own.</summary>
    private static async Task Receive(Player player, string picture)
    {
        const int quiet = 6;
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture(picture);
        // Ends after six rests in a row without the button. A press sets waited to 0 and the loop
        // makes it 1 after the rest, so six rests follow a press, too: a button that comes after
        // four seconds is still taken, and the count begins again.
        for (int waited = 0; waited < quiet; waited++)
        {
            if (Sight.FindButton("Continue") is not null)
            {
                await player.Press("Continue");
                waited = 0;
            }

            await player.Rest(1);
        }

        // Unpacks only if the drawer can be opened, something lies in it, and the save doesn't yet
        // call its tutorial seen.
        if (Sight.FindButton("Open Inventory") is not null && ReadSave()["InventoryItems"] is JsonArray { Count: > 0 } && !KnowsDrawer)
            await Unpack(player);
    }

    /// <summary>
    /// A save without this flag, or without the whole section, counts as not seen.
    /// </summary>
    private static bool KnowsDrawer => (bool)(ReadSave()["FirstTimeUserExperienceSaveState"]?["HasSeenItemTutorial"] ?? false);

    /// <summary>The first thing that a chest brings is put up at once: only a chest on a pedestal asks for it.</summary>
    private static async Task Unpack(Player player)
    {
        await player.Press("Open Inventory");
        await player.Rest(2.5);
        await player.Drag(InDrawer((string)ReadSave()["InventoryItems"]![0]!["ItemId"]!), Player.At(.25f, .62f), .6f);
        // Waits for an empty or absent list, so the thing dragged out has to be the only one in
        // the inventory.
        await player.Until(static () => ReadSave()["InventoryItems"] is not JsonArray { Count: > 0 }, "the thing to stand in the garden");
        await player.Press("Close Inventory");
        await player.Rest(2);
    }

    /// <summary>Walks towards a thing until something comes of it.</summary>
    private static async Task Enter(Player player, string item, string sign)
    {
        // The place is read once, before he sets out, so the thing mustn't move in the meantime.
        await player.WalkInto(Character, Find(item), sign);
    }

    private static async Task Earn(Player player)
    {
        await player.Press("Pile Delve");
        for (int level = 1; level <= 3; level++)
        {
            await Delver.Begin(player);
            await Delver.Fall(player, Delver.IsSafe, static _ => Sight.Find("Victory!") is not null, "the victory");
            // Lets go of whatever is still held, so that the press on the button begins with free
            // hands.
            Input.Hands.Release();
            await player.Press("Continue");
        }

        await player.Press("Send home");
        await player.Press("Return Home Button");
        await player.Press("Home");
    }

    /// <summary>Stands still before a section until it has opened.</summary>
    private static async Task Buy(Player player, Vector3 gate, string section)
    {
        await player.Walk(Character, gate, .6f);
        // Works only after the walk to the gate: the ring is chosen by its distance from where he
        // stands now, and from farther off another could be nearer.
        await player.Walk(Character, GoldenRing.NearestTo(Character.Position) ?? throw new PlayException($"No ring before the {section}"), .3f);
        // The question marks allow for a save that has no home or no sections yet. The id is
        // searched for in the text of the list, so it must not be part of another id; garden, yard
        // and house are not part of one another.
        await player.Until(
            () => ReadSave()["GameSaveStates"]?["home"]?["GridSaveState"]?["UnlockedSectionIds"] is { } ids && ids.ToJsonString().Contains(section),
            $"the {section}");
        await player.Rest(2.5);
    }
}

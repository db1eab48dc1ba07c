/*
 * Checks that progress survives being broken off at many different moments. Play starts the first
 * visit, and PlayAgain runs each visit as a race between GoOn and a stay that grows a little every
 * time. GoOn answers what the screen shows through Answer and otherwise walks to the next place to
 * pay, reading its progress from the save, so it can pick up from any state. The last visit has a
 * long stay to finish in, after which PlayAgain compares the home with what an undisturbed player
 * would have.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Text.Json.Nodes;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A new player who closes the window again and again, a little later each time: in the middle of flights, purchases, chests, level-ups and
/// lessons. In the end he has the same home as everybody else.
/// </summary>
public sealed class HomeTruant : Playthrough, IReturning
{
    private const float FirstStay = 6.3f, LongerBy = .23f, LongestStay = 200, Standing = .3f, AcrossGate = 5;
    /// <summary>
    /// The three sections cost 250 together, so at least 50 of the 300 coins must remain at the
    /// end.
    /// </summary>
    private const int Coins = 300, Prices = 25 + 75 + 150;

    /// <summary>In the order in which he prefers them.</summary>
    private static readonly string[] Buttons = ["Continue", "Collect", "Open now", "Home"];

    /// <summary>Before the next section, where its ring comes in sight.</summary>
    private static readonly Vector3[] Gates = [new(1.3f, 0, .7f), new(1.3f, 0, 6.7f), new(1.3f, 0, 14.7f)];

    /// <summary>
    /// Counts the short visits so far. It lives in the object, so the same instance has to play all
    /// visits.
    /// </summary>
    private int visit;

    public int Returns => 24;

    protected override string Save => $$"""
        {
            "SessionCount": 2, "SoftCurrency": {{Coins}}, "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
            "InventoryItems": [ { "ItemId": "Plant", "Amount": 1 } ],
            "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ { "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } } ] }
        }
        """;

    private static JsonNode? Grid => ReadSave()["GameSaveStates"]?["home"]?["GridSaveState"];

    /// <summary>
    /// Doubles as the index of the next gate. A save without a home yet counts as 0, the first
    /// gate.
    /// </summary>
    private static int Bought => Grid?["UnlockedSectionIds"]?.AsArray().Count ?? 0;

    private static bool IsDone => Bought == Gates.Length && Knows("HasSeenChestSlotTutorial") && Knows("HasSeenItemTutorial");

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await PlayAgain(player);
    }

    public async Task PlayAgain(Player player)
    {
        bool isLast = visit == Returns;
        // Whichever ends first ends the visit. The stays run from 6.3 for visit 0 to 6.3 + 23 *
        // .23 = 11.59 for visit 23; visit 24 is the last and gets up to 200, though GoOn ends it
        // sooner once all is done.
        await Wait.First(player.End, GoOn(player), player.Rest(isLast ? LongestStay : FirstStay + LongerBy * visit++));
        if (!isLast) return;
        if (!IsDone) throw new PlayException($"He is stuck with {Bought} sections. On the screen: {Sight.Describe()}");
        if (Scenes.Find<PlayerCharacterVisuals>() is null) await player.Press("Home");
        await player.Until(
            static () => Scenes.FindAll<GridItemHolder>().Count == Grid!["GridItems"]!.AsArray().Count, "everything to stand in the home");
        // A purchase broken off halfway could grant a thing twice or not at all, which these exact
        // counts would show.
        Player.Expect((1, 3), (Count("Portal Runner"), Count("Chest Slot")), "Portals and chest stands");
        Player.Expect(true, (int)ReadSave()["SoftCurrency"]! >= Coins - Prices, "No coin is lost");
    }

    private static Vector2 FirstThing => ((RectTransform)Scenes.Find<ItemInventoryElementBehaviour>()!.Transform).ScreenRect.Centre;

    /// <summary>
    /// A missing state, a missing lesson and a saved false all count as not known.
    /// </summary>
    private static bool Knows(string lesson) => (bool?)ReadSave()["FirstTimeUserExperienceSaveState"]?[lesson] == true;

    private static int Count(string item) => Grid!["GridItems"]!.AsArray().Count(thing => (string?)thing!["ItemId"] == item);

    private static async Task GoOn(Player player)
    {
        while (!IsDone)
        {
            // The screen comes before walking, and he stops after each answer so that an earlier
            // direction does not carry him on.
            if (await Answer(player)) Player.Steer(default);
            else if (Scenes.Find<PlayerCharacterVisuals>() is { } character && Bought < Gates.Length)
                WalkTo(PlaceToPay(character.Transform.Position) - character.Transform.Position);
            await player.Rest(.1);
        }
    }

    /// <summary>
    /// A ring counts only within 5 of the next gate. With one section bought, the gate is at z 6.7:
    /// a ring straight ahead at z 10 is 3.3 away and taken, one at z 14.7 is 8 away and passed over
    /// for the gate itself.
    /// </summary>
    private static Vector3 PlaceToPay(Vector3 at) =>
        GoldenRing.NearestTo(at) is { } ring && Vector3.Distance(ring, Gates[Bought]) < AcrossGate ? ring : Gates[Bought];

    /// <summary>
    /// Within .3 he stands still instead of stepping to and fro over the goal.
    /// </summary>
    private static void WalkTo(Vector3 way) => Player.Steer(way.Length() < Standing ? default : way);

    /// <summary>Does what the screen asks for. False when it asks for nothing.</summary>
    private static async Task<bool> Answer(Player player)
    {
        // One action per call, as each may change the screen. The hint to drag is looked for
        // before the button that closes the drawer, so he places the thing before he leaves.
        if (Array.Find(Buttons, static name => Sight.FindButton(name) is not null) is { } button) await player.Press(button);
        else if (Sight.Find("Drag it\nonto the floor!") is not null) await player.Drag(FirstThing, Player.At(.5f, .6f), .5f);
        else if (Sight.FindButton(ItemInventoryUIController.CLOSE_INVENTORY_ID) is { } close)
            await player.Press(() => close, "the way out of the drawer");
        else if (!Knows("HasSeenItemTutorial") && Sight.FindButton(ItemInventoryUIController.OPEN_INVENTORY_ID) is { } open)
            await player.Press(() => open, "the drawer");
        else return false;
        return true;
    }
}

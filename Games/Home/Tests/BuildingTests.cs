/*
 * Drives a whole home through HomeVisit, from a save given as JSON, and checks the scene and the
 * record after touches and steps of time. Most tests write their things with Item and turn builder
 * mode on; those that move a thing use Carry and read the result with Cell. Cells and scene
 * positions differ in scale: two cells make one unit, so a move of -2 in z is one of -4 cells.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using Xunit;

/// <summary>What stands in the home, and how it is moved about. The lawn spans cells -8 to 7 and -8 to 3.</summary>
public sealed class BuildingTests
{
    /// <summary>
    /// Two different guids as the save writes them. Holder and Cell look for the first, whatever
    /// thing carries it, be it a wardrobe, a bed or a tree.
    /// </summary>
    private const string Chair = "AAAAAAAAAAAAAAAAAAAAAQ==", Lamp = "AAAAAAAAAAAAAAAAAAAAAg==";

    private static readonly ShortGuid TheChair = ShortGuid.FromShortGuidString(Chair);

    /// <summary>
    /// Of seven entries only the first and the last can stand. The second repeats a guid, the third
    /// has an unreadable one, the fourth an unknown item id, and null and 7 are no things at all.
    /// The fourth shares its guid with the lamp, so a skipped entry must not use up its guid.
    /// </summary>
    [Fact]
    public void One_damaged_thing_costs_itself_and_keeps_its_record()
    {
        using var visit = new HomeVisit($$"""
            { "GridSaveState": { "GridItems": [
                {{Item("Chair", Chair, 0, 0)}}, {{Item("Chair", Chair, 4, 0)}}, {{Item("Chair", "no guid", 2, 0)}}, {{Item("Unheard of", Lamp, -4, 0)}}, null, 7,
                {{Item("Floor Lamp", Lamp, -4, -4)}} ] } }
            """);
        // Sorted, so the order in which the scene finds the holders does not matter.
        Assert.Equal(["Chair Container", "Floor Lamp Container"],
            Scenes.FindAll<GridItemHolder>().Select(static holder => holder.Object.Name).Order());
        // The three things that could not be placed still count in the record, while null and 7 do
        // not.
        Assert.Equal(5, visit.Record.GridItems.Count());
    }

    [Fact]
    public void A_thing_is_carried_to_free_floor_and_back_from_where_another_stands()
    {
        using var visit = new HomeVisit(
            $$"""{ "GridSaveState": { "GridItems": [ {{Item("Chair", Chair, 0, 0)}}, {{Item("Chair", Lamp, 4, 0)}} ] } }""");
        BuildFromFurtherBack(visit);
        var holder = Holder(visit);
        var start = holder.Position;

        // Free floor: two units towards the viewer are four cells, from (0, 0) to (0, -4).
        Carry(visit, start, start + new Vector3(0, 0, -2));
        Assert.Equal((0, -4), Cell(visit));
        // Two units in x from the start is cell (4, 0), where the other chair stands, so the chair
        // goes back to its last good cell.
        Carry(visit, holder.Position, start + new Vector3(2, 0, 0));
        Assert.Equal((0, -4), Cell(visit));
        // Forty units are eighty cells, far past the last cell of the lawn at z = 3.
        Carry(visit, holder.Position, start + new Vector3(0, 0, 40));
        Assert.Equal((0, -4), Cell(visit));
        // The holder in the scene must have come back as well, not only the record.
        Assert.Equal(start + new Vector3(0, 0, -2), holder.Position);
        Assert.Equal(0, visit.Errors);
    }

    [Fact]
    public void A_thing_taken_by_its_top_stays_under_the_finger()
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "GridItems": [ {{Item("Wardrobe", Chair, 0, 0)}} ] } }""");
        visit.Grid.SetBuilderMode(true);
        var start = Holder(visit).Position;
        // The finger takes the wardrobe 1.2 above its foot and drags to the same pixel. If the
        // grip's height were ignored, the thing would jump to the floor seen behind the finger.
        var finger = HomeVisit.Pixel(start + new Vector3(0, 1.2f, 0));
        visit.Touch.OnPointerDown(finger);
        visit.Touch.OnDrag(finger);
        Assert.Equal(0, Vector3.Distance(start, Holder(visit).Position), 0.05f);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(40, 1)]
    public void Each_cell_is_told_once_and_a_bad_place_refused(float way, int refusals)
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "GridItems": [ {{Item("Chair", Chair, 0, 0)}} ] } }""");
        visit.Grid.SetBuilderMode(true);
        int cells = 0, refused = 0;
        // Only values that hold a cell are counted, so the empty ones before and after the
        // carrying do not add to the sum.
        using var told = visit.Grid.CarriedOver.Subscribe(cell => cells += cell.HasValue ? 1 : 0);
        visit.Grid.ItemRefused += () => refused++;
        var start = Holder(visit).Position;
        visit.Touch.OnPointerDown(HomeVisit.Pixel(start));
        // Four drags to one point would raise the count above 2 if a cell were told again while
        // the finger rests on it. The way of -1 ends on free floor, that of 40 off the lawn, and
        // both tell two cells.
        for (int i = 0; i < 4; i++) visit.Touch.OnDrag(HomeVisit.Pixel(start + new Vector3(0, 0, way)));
        visit.Touch.OnPointerUp(HomeVisit.Pixel(start + new Vector3(0, 0, way)));
        Assert.Equal((2, refusals), (cells, refused));
        // The sign for a refusal has a scale above 0 only in the case that was refused.
        Assert.Equal(refusals > 0, Scenes.Find<GridUIRoot>()!._refusal.LocalScale.X > 0);
    }

    /// <summary>Its card vanished at each use, and had to be asked for again.</summary>
    [Fact]
    public void What_has_been_used_from_its_card_can_be_used_again_at_once()
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "GridItems": [ {{Item("Floor Lamp", Chair, 0, 0)}} ] } }""");
        visit.Grid.SetBuilderMode(true);
        var lamp = HomeVisit.Pixel(Holder(visit).Position);
        // A press and release on one spot, without a drag, choose the lamp that OnInteract then
        // works on.
        visit.Touch.OnPointerDown(lamp);
        visit.Touch.OnPointerUp(lamp);
        visit.Touch.OnInteract();
        var light = Scenes.Find<InteractableItemBehavior>()!._interactionAnimator;
        Assert.True(light.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE));
        // No second tap comes before this, so the lamp must still be chosen for the switch to go
        // back.
        visit.Touch.OnInteract();
        Assert.False(light.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE));
    }

    /// <summary>Its floor ends at z = 24, where the wall stands.</summary>
    [Theory]
    [InlineData(0, 23.9f)]
    [InlineData(1.5f, 24)]
    public void A_thing_held_to_a_wall_stands_at_its_foot(float height, float z)
    {
        // The bed starts at cell 40 in z. With two cells to a unit the floor ends before cell 48,
        // and the expected cell 44 leaves four cells up to there.
        using var visit = new HomeVisit(
            $$"""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"], "GridItems": [ {{Item("Bed", Chair, 0, 40)}} ] } }""");
        visit.Grid.SetBuilderMode(true);
        var start = Holder(visit).Position;
        // One case points at the floor just before the wall, the other at the wall 1.5 above it;
        // both must end in the same cell.
        Carry(visit, start, new(start.X, height, z));
        Assert.Equal((0, 44), Cell(visit));
        // Carried back, to show that a thing at the wall can still be taken and moved.
        Carry(visit, Holder(visit).Position, start);
        Assert.Equal((0, 40), Cell(visit));
    }

    [Fact]
    public void Turning_twice_in_a_hurry_keeps_a_thing_on_the_ground()
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "GridItems": [ {{Item("Chair", Chair, 0, 0)}} ] } }""");
        visit.Grid.SetBuilderMode(true);
        var place = HomeVisit.Pixel(Holder(visit).Position);
        visit.Touch.OnPointerDown(place);
        visit.Touch.OnPointerUp(place);
        // Only 0.05 s lie between the turns, so each comes before the thing has had time to
        // settle.
        for (int i = 0; i < 3; i++)
        {
            visit.Touch.OnRotateItemRight();
            visit.Step(0.05f);
        }

        // After a second of rest, all three turns must have counted, and the height must be 0 in
        // the record and in the scene.
        visit.Step(1);
        var item = visit.Record.GridItems.Single();
        Assert.Equal((3, 0), (item.RotationIndex, item.Position.Y));
        Assert.Equal(0, Holder(visit).Position.Y, 3);
    }

    [Fact]
    public void A_tree_lets_whoever_walks_behind_it_be_seen_and_stands_there_for_who_builds()
    {
        using var visit = new HomeVisit($$"""{ "GridSaveState": { "GridItems": [ {{Item("Tree", Chair, 0, -2)}} ] } }""");
        var crown = Scenes.Find<GridItemHolder>()!.Object.GetInChildren<MeshRenderer>()!;
        // The tree's lowest cell, -2, lies at z = -1. At -3 the character stands before it and the
        // crown is opaque; at .4 he is behind it and the crown lets him be seen.
        foreach (var (z, isWhole) in ((float, bool)[])[(-3, true), (.4f, false)])
        {
            visit.Character.Position = new(0, 0, z);
            visit.Step(1);
            Assert.Equal(isWhole, crown.Opacity == 1);
        }

        // The character still stands behind the tree, so it is the button that makes the crown
        // whole again.
        Scenes.Find<ItemInventoryUIRoot>()!._toggleButton.Click();
        visit.Step(1);
        Assert.Equal(1, crown.Opacity);
    }

    /// <summary>What is moved towards the player stays clear of the drawer then, at the lower edge of the view.</summary>
    private static void BuildFromFurtherBack(HomeVisit visit)
    {
        visit.Character.Position = new(0, 0, -3);
        // Gives the view two seconds to follow the character before building begins.
        visit.Step(2);
        visit.Grid.SetBuilderMode(true);
    }

    /// <summary>
    /// Takes x and z in cells, and puts id and guid in as they are, so unknown or unreadable ones
    /// can be tried.
    /// </summary>
    private static string Item(string id, string guid, int x, int z) =>
        $$"""{ "ItemId": "{{id}}", "Guid": "{{guid}}", "Position": { "X": {{x}}, "Y": 0, "Z": {{z}} }, "RotationIndex": 0 }""";

    /// <summary>
    /// The component sits on the thing's object, whose parent is the holder that is carried. If
    /// nothing with this guid stands, the call throws and the test fails.
    /// </summary>
    private static Transform Holder(HomeVisit visit) =>
        visit.Grid.GetItemComponent<GridItemBehaviour>(TheChair).GetOrElse(null)!.Object.Parent!.Transform;

    /// <summary>
    /// Reads the record and not the scene, so it shows where the thing is saved.
    /// </summary>
    private static (int X, int Z) Cell(HomeVisit visit)
    {
        var item = visit.Record.GridItems.First(static item => item.Guid == TheChair);
        return (item.Position.X, item.Position.Z);
    }

    /// <summary>Takes a thing a little above its foot, and moves that point.</summary>
    private static void Carry(HomeVisit visit, Vector3 from, Vector3 to)
    {
        // Added to both ends, so the thing itself still moves by the full way between them.
        var grip = new Vector3(0, 0.2f, 0);
        visit.Touch.OnPointerDown(HomeVisit.Pixel(from + grip));
        // Stops halfway for a moment, as a finger would, instead of leaping to the goal.
        visit.Touch.OnDrag(HomeVisit.Pixel(Vector3.Lerp(from, to, 0.5f) + grip));
        visit.Step(0.1f);
        visit.Touch.OnDrag(HomeVisit.Pixel(to + grip));
        visit.Touch.OnPointerUp(HomeVisit.Pixel(to + grip));
        // Lets the thing come to rest before its position is compared or used for the next carry.
        visit.Step(1);
    }
}

/*
 * Checks how chests in the application's slots show up in the home: on which stand, with what
 * buttons and timer, and how camera, lesson, guide and arrow lead to them. Saves are put together
 * from JSON pieces, `Thing` and `Stand` for the home, `Chest` and `Slots` for the application, and
 * `HomeVisit` takes the two as separate arguments. Some tests alter a piece by replacing text in
 * it, so they rely on the exact wording of these helpers, spaces included.
 */
namespace Quandrel.Tests.Games.Home;

using Quandrel.Application.Highlight;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.ChestSlotItems.UI;
using Quandrel.Home.Grid;
using Quandrel.Home;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using Xunit;

/// <summary>Chests of the application's slots on their stands. Four stands are there, and three slots.</summary>
public sealed class ChestStandTests
{
    private const string Seen = "AAAAAAAAAAAAAAAAAAAAAg==";

    /// <summary>
    /// The stands share Z 20 and differ in number and X. One test swaps the fourth for a portal by
    /// searching for its exact text, so its number and X must stay the same in both places.
    /// </summary>
    private static readonly string Home = $$"""
        { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"], "GridItems": [ {{Stand(1, 4)}}, {{Stand(2, 0)}}, {{Stand(3, -4)}}, {{Stand(4, -7)}} ] } }
        """;

    /// <summary>
    /// Searched anew at each use. The tests count on index 0 being the overlay of the first slot's
    /// chest.
    /// </summary>
    private static ChestSlotItemOverlay[] Overlays => [.. Scenes.FindAll<ChestSlotItemOverlay>()];

    [Fact]
    public void Each_slot_has_one_stand_and_each_chest_stands_on_its_own()
    {
        using var visit = new HomeVisit(Home, Slots(Chest(60)));
        Assert.Equal(3, Overlays.Length);
        Assert.Equal("Chest Slot", Scenes.FindAll<PedestalChestBehaviour>().Single().Object.GetInParents<ChestSlotGridItemBehavior>()!.Object.Name);
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>Also for stands that came after the screen.</summary>
    [Fact]
    public void Only_one_timer_runs_at_a_time()
    {
        using var visit = new HomeVisit(Home, Slots(Chest(60), Chest(60)));
        Assert.All(Overlays, static overlay => Assert.True(overlay._startOpenContainer.ActiveSelf));
        Overlays[0]._startOpenButton.Click();
        visit.Step(1);
        Assert.All(Overlays, static overlay => Assert.False(overlay._startOpenContainer.ActiveSelf));
        Assert.True(Overlays[0]._timerRectTransform.Object.IsActive);
        Assert.False(Overlays[1]._timerRectTransform.Object.IsActive);
    }

    [Fact]
    public void A_chest_that_takes_no_time_is_ready()
    {
        using var visit = new HomeVisit(Home, Slots(Chest(0, "2020-01-01T00:00:00Z")));
        visit.Step(2);
        Assert.Equal("Chest Ready!", Overlays[0]._progressText.Text);
        // Time passed divided by a duration of 0 would be NaN or infinite; the slider has to hold
        // a finite number nevertheless.
        Assert.True(float.IsFinite(Overlays[0]._progressSlider.Value));
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>The world is bent: from where the player stands, a far chest would lie at the foot of the picture.</summary>
    [Fact]
    public void A_far_chest_is_shown_in_the_middle_of_the_picture()
    {
        using var visit = new HomeVisit(Home, Slots(Chest(60)));
        var chest = Scenes.FindAll<PedestalChestBehaviour>().Single().Transform;
        visit.Character.Position = chest.Position with { Y = 0 } + new System.Numerics.Vector3(0, 0, 14);
        // This Guid is built as in `Thing` with number 1, so it names the first stand, where the
        // only chest is expected.
        visit.Get<IGridController>().ActivateCloseupCamera(ShortGuid.FromGuid(new(1, 0, 0, new byte[8])), default).Forget();
        visit.Step(3);
        Assert.InRange(HomeVisit.Pixel(chest.Position).Y / (float)GameView.Height, .35f, .65f);
    }

    /// <summary>It has been seen elsewhere, before there was a stand for it.</summary>
    [Fact]
    public void A_chest_waits_on_a_stand_that_has_just_been_bought()
    {
        using var visit = new HomeVisit("null", Slots(Chest(60)), coins: 30);
        Assert.Empty(Scenes.FindAll<PedestalChestBehaviour>());
        // With no stand the chest has nowhere to be, which counts as missed; the 30 coins then buy
        // the garden for 25, and its stand takes the chest in.
        Assert.True(Scenes.Find<ChestSlotItemsUIRoot>()!.IsFirstChestMissed);
        visit.Character.Position = new(0, 0, 1.6f);
        visit.Step(8);
        Assert.Single(Scenes.FindAll<PedestalChestBehaviour>());
        Assert.False(Scenes.Find<ChestSlotItemsUIRoot>()!.IsFirstChestMissed);
    }

    /// <summary>Whose coins flowed into the next land in the dark was shut in by a second lesson.</summary>
    [Fact]
    public void The_lesson_of_the_first_chest_leaves_its_key_free_and_the_next_land_unpaid()
    {
        // Written out instead of using `Slots`, which would mark the lesson as seen. `Replace`
        // changes the chest's config to "tutorial", and 300 coins would be enough for both the
        // garden and the yard.
        using var visit = new HomeVisit("null", $$""" "ChestUnlocks": { "ChestUnlockSlots": [ {{Chest(0).Replace("default", "tutorial")}} ] }, """, coins: 300);
        visit.Character.Position = new(0, 0, 1.6f);
        // He is moved on when the highlight is up, or after 30 seconds at the latest; from then on
        // he stands at the yard, which must take none of his coins.
        for (int i = 0; i < 30 && Scenes.Find<HighlightUIRoot>() is null; i++) visit.Step(1);
        visit.Character.Position = new(0, 0, 7.3f);
        visit.Step(12);
        Assert.Equal(["garden"], visit.Record.UnlockedSectionIds);
        Assert.Empty(visit.Record.SpentSoftCurrencyPerSection);
        var key = Overlays[0]._openNowButton;
        Assert.True(Input.Reaches(key.Object, key.Rect.ScreenRect.Centre));
    }

    /// <summary>All else is dark then: somebody had walked past it, and saw a third of the key.</summary>
    [Theory]
    [InlineData(3.5f, 7)]
    [InlineData(3.5f, -3)]
    public void The_first_chest_shows_its_key_whole_wherever_the_player_stands(float x, float z)
    {
        using var visit = new HomeVisit("null", $$""" "ChestUnlocks": { "ChestUnlockSlots": [ {{Chest(0).Replace("default", "tutorial")}} ] }, """, coins: 30);
        visit.Character.Position = new(0, 0, 1.6f);
        for (int i = 0; i < 30 && Scenes.Find<HighlightUIRoot>() is null; i++) visit.Step(1);
        visit.Character.Position = new(x, 0, z);
        visit.Step(3);
        var key = Overlays[0]._openNowButton.Rect.ScreenRect;
        // X is the left edge, so the upper bound leaves room for the key's whole width; the next
        // line does the same for its height.
        Assert.InRange(key.X, 0, GameView.Width - key.Width);
        Assert.InRange(key.Y, 0, GameView.Height - key.Height);
    }

    /// <summary>Whoever has built his house is sent to his second chest, and as long as there is none, out to win one.</summary>
    [Theory]
    [InlineData(true, "Chest Slot")]
    [InlineData(false, "Portal Runner")]
    public void A_new_player_always_has_somewhere_to_go(bool hasChest, string place)
    {
        // The portal takes over the number and place of the fourth stand; three stands are left
        // for the chests.
        string home = Home.Replace(Stand(4, -7), Thing("Portal Runner", 4, -7));
        const string Lessons = "\"HasSeenChestSlotTutorial\": true, \"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse\": true";
        using var visit = new HomeVisit(home, $$"""
            "ChestUnlocks": { "ChestUnlockSlots": [ {{(hasChest ? Chest(60) : "")}} ] }, "FirstTimeUserExperienceSaveState": { {{Lessons}} },
            """);
        var guide = Assert.Single(Scenes.FindAll<WaypointGuideTarget>(), static target => target.IsActive.CurrentValue);
        Assert.Equal(place, guide.Object.GetInParents<GridItemBehaviour>()!.Object.Name);
    }

    /// <summary>"Your chest waits!" it said, and somebody didn't know where.</summary>
    [Theory]
    [InlineData(false, "Chest")]
    [InlineData(true, "Coin")]
    public void An_arrow_leads_to_a_chest_until_its_clock_runs(bool runs, string sign)
    {
        using var visit = new HomeVisit(Home, Slots(Chest(60)), coins: 400);
        if (runs) Overlays[0]._startOpenButton.Click();
        visit.Character.Position = new(3, 0, 19);
        visit.Step(3);
        var arrow = Scenes.FindObject("Way Ahead")!;
        Assert.True(arrow.Require<CanvasGroup>().Alpha > .9f);
        Assert.Contains(arrow.GetAllInChildren<Image>(), image => image.Sprite == sign);
    }

    /// <summary>With two sections, it is moved beside the house that is for sale: but not onto what the player has put there.</summary>
    [Theory]
    [InlineData("", 29)]
    [InlineData("Sofa", 20)]
    public void The_first_stand_moves_only_to_a_free_place(string furniture, int z)
    {
        // `Thing` puts everything at Z 20; the sofa's is changed to 29, where the stand would
        // otherwise go, and then the stand has to remain at 20.
        string sofa = furniture.Length == 0 ? "" : ", " + Thing(furniture, 2, 3).Replace("\"Z\": 20", "\"Z\": 29");
        using var visit =
            new HomeVisit($$"""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"], "GridItems": [ {{Stand(1, 0)}}{{sofa}} ] } }""");
        // Asked without a step, so the move must be done by the time the visit is set up. `First`
        // is the stand, which is written ahead of the sofa.
        Assert.Equal(z, visit.Record.GridItems.First().Position.Z);
    }

    private static string Stand(int number, int x) => Thing("Chest Slot", number, x);

    /// <summary>
    /// The number makes the Guid, so things in one home need different ones.
    /// </summary>
    private static string Thing(string id, int number, int x) =>
        $$"""{ "ItemId": "{{id}}", "Guid": "{{Convert.ToBase64String(new Guid(number, 0, 0, new byte[8]).ToByteArray())}}", "Position": { "X": {{x}}, "Y": 0, "Z": 20 }, "RotationIndex": 2 }""";

    /// <summary>
    /// Without `end` no end time is written, which is how a chest looks whose clock hasn't been
    /// started.
    /// </summary>
    private static string Chest(int seconds, string? end = null) =>
        $$"""{ "Data": { "DurationInSeconds": {{seconds}}, "Config": "default", "Guid": "{{Seen}}", "HasSlotBeenSeen": true{{(end is null ? "" : $", \"EndTimeUtc\": \"{end}\"")}} } }""";

    /// <summary>
    /// A piece of an object, not a whole one, hence the comma at its end. It marks the lessons
    /// about chests as seen, so that they don't get in the way of what is tested.
    /// </summary>
    private static string Slots(params string[] chests) => $$"""
        "ChestUnlocks": { "ChestUnlockSlots": [ {{string.Join(", ", chests)}} ] }, "FirstTimeUserExperienceSaveState": { "HasSeenChestSlotTutorial": true, "HasSeenSecondChest": true },
        """;
}

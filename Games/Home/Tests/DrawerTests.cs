/*
 * Plays with the item drawer of a running home by finger: things are dragged to the floor and
 * back, the view is pulled about, the window changes size, and the drag lesson comes and goes. A
 * test opens its own HomeVisit, usually clicks the drawer open, and then compares the save, the
 * inventory or where a spot is seen. Drag and Click make whole gestures and step the world as they
 * go; where something must happen in mid-gesture, the tests drive Input.Hands themselves.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Highlight;
using Quandrel.Application.ItemInventory;
using Quandrel.Home;
using Quandrel.Home.Grid;
using Quandrel.Home.ItemInventoryUI;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;
using Xunit;

/// <summary>The drawer, with a finger on the glass.</summary>
public sealed class DrawerTests
{
    /// <summary>
    /// Goes into HomeVisit as its rest argument, hence the comma at the end. The lesson counts as
    /// seen here, unlike in the tests that wait for it to appear.
    /// </summary>
    private const string TwoChairs = """
        "InventoryItems": [ { "ItemId": "Chair", "Amount": 2 } ], "FirstTimeUserExperienceSaveState": { "HasSeenItemTutorial": true },
        """;

    [Fact]
    public void What_is_pulled_out_of_the_drawer_stands_where_it_fits_and_returns_when_it_is_dropped_there()
    {
        using var visit = new HomeVisit(rest: TwoChairs);
        Click(Root._toggleButton, visit);
        Vector2 place = ((RectTransform)Scenes.FindAll<InventoryItemButtonBehaviour>()[0].Transform).ScreenRect.Centre,
            floor = HomeVisit.Pixel(new(2, 0, -1));

        // Nothing can be placed this far out, so the chair must go back and both be there for the
        // next drag.
        Drag(visit, place, HomeVisit.Pixel(new(30, 0, -1)));
        Assert.Empty(visit.Record.GridItems);
        Drag(visit, place, floor);
        Assert.Equal((1, 1), (visit.Record.GridItems.Count(), Held(visit)));
        Drag(visit, floor + new Vector2(0, 3), place);
        Assert.Equal((0, 2), (visit.Record.GridItems.Count(), Held(visit)));
        Assert.Equal(0, visit.Errors);
    }

    [Theory]
    [InlineData("Chair", true)]
    [InlineData("Something of old", false)]
    public void Only_who_has_something_to_place_is_taught(string item, bool isTaught)
    {
        using var visit = new HomeVisit();
        visit.Get<IItemInventoryController>().AddItem(new(item), isNewItem: true, 1);
        visit.Get<IItemInventoryUIController>().TryShowTutorial(default).Forget();
        visit.Step(1);
        Click(Root._toggleButton, visit);
        Assert.Equal(isTaught, Scenes.Find<ItemInventoryDragTutorialUIRoot>() != null);
    }

    [Fact]
    public void The_drawer_takes_things_in_where_it_stands_now()
    {
        using var visit = new HomeVisit(rest: TwoChairs);
        Click(Root._toggleButton, visit);
        GameView.Resize(540, 960);
        visit.Step(0.1f);
        // Measured after the resize, since the button's old centre would be a point of the larger
        // window.
        Vector2 place = ((RectTransform)Scenes.FindAll<InventoryItemButtonBehaviour>()[0].Transform).ScreenRect.Centre,
            floor = HomeVisit.Pixel(new(2, 0, -1));
        Drag(visit, place, floor);
        Drag(visit, floor + new Vector2(0, 3), new(270, 400));      // the drawer reached up to here in the larger window
        Assert.Equal((1, 1), (visit.Record.GridItems.Count(), Held(visit)));
    }

    /// <summary>It counted as put in anew with each size of the window.</summary>
    [Fact]
    public void What_is_carried_over_the_drawer_counts_once_while_the_window_grows()
    {
        using var visit = new HomeVisit(rest: TwoChairs);
        Click(Root._toggleButton, visit);
        var button = Scenes.FindAll<InventoryItemButtonBehaviour>()[0];
        Vector2 place = ((RectTransform)button.Transform).ScreenRect.Centre, floor = HomeVisit.Pixel(new(2, 0, -1));
        Drag(visit, place, floor);
        Input.Hands.Press(floor + new Vector2(0, 3));
        visit.World.Step(2);
        Input.Hands.Move(place);
        visit.World.Step(2);
        for (int i = 1; i <= 5; i++)
        {
            GameView.Resize(1080 + i * 20, 1920);
            visit.World.Step(2);
        }

        Input.Hands.Release();
        visit.Step(1);
        // The label is compared as well as the amount, since counting once too often could show in
        // only one of them.
        Assert.Equal(("2", 2), (button._amountText.Text, Held(visit)));
    }

    [Theory]
    [InlineData(1080)]
    [InlineData(1440)]
    public void The_ground_stays_under_the_hand_in_a_window_of_any_shape(float width)
    {
        using var visit = new HomeVisit();
        Click(Root._toggleButton, visit);
        GameView.Resize(width, 1920);
        visit.Step(1);
        var (spot, way) = (new Vector3(0, 0, 1), new Vector2(150, 0));
        Vector2 from = HomeVisit.Pixel(spot);
        Input.Hands.Press(from);
        visit.World.Step(2);
        Input.Hands.Move(from + way);
        visit.Step(1);
        // The spot that lay under the finger must have gone the same 150 pixels to the side, give
        // or take 12.
        Assert.InRange(Vector2.Distance(HomeVisit.Pixel(spot), from + way), 0, 12);
    }

    [Fact]
    public void Wherever_the_home_is_dragged_some_of_the_land_stays_in_sight()
    {
        using var visit = new HomeVisit();
        Click(Root._toggleButton, visit);
        foreach (var way in (Vector2[])[new(-900, 0), new(900, 0), new(0, -900), new(0, 900)])
        {
            // Six pulls of 900 pixels ask for 5400 in all, so that a limit and not the length of
            // the pull ends the movement. For (-900, 0) the finger goes from (990, 1200) to (90,
            // 1200).
            for (int i = 0; i < 6; i++) Drag(visit, new Vector2(540, 1200) - way / 2, new Vector2(540, 1200) + way / 2);
            var seen = Stage.Current.ScreenRay(GameView.Size / 2);
            var ground = seen.At(seen.ToHeight(0)!.Value);
            Assert.True(ground.X is > -6 and < 6 && ground.Z is > -6 and < 4, $"Only wood is seen around {ground}.");
        }
    }

    /// <summary>Pulled out of the drawer first, then picked up from the floor.</summary>
    [Fact]
    public void What_is_carried_stays_with_the_hand_while_the_home_glides_along()
    {
        using var visit = new HomeVisit(rest: TwoChairs);
        visit.Character.Position = new(-3.5f, 0, 0);        // the home ends where the land does
        visit.Step(1);
        Click(Root._toggleButton, visit);
        Vector2 place = ((RectTransform)Scenes.FindAll<InventoryItemButtonBehaviour>()[0].Transform).ScreenRect.Centre, edge = new(1060, 1100);
        // place is where the finger goes down: the drawer's button in the first round, the chair
        // on the floor in the second.
        for (int i = 0; i < 2; i++)
        {
            Input.Hands.Press(place);
            visit.World.Step(2);
            Input.Hands.Move(new(540, 1100));
            visit.World.Step(2);
            Input.Hands.Move(edge);
            visit.World.Step(2);
            var before = Carried;
            visit.Step(1);
            // The finger rests at the edge for a second, so only the gliding home can carry the
            // chair on: its X must grow by 1 to 9 while it is still seen within 25 pixels of the
            // finger.
            Assert.InRange(Carried.X - before.X, 1, 9);
            Assert.InRange(Vector2.Distance(HomeVisit.Pixel(Carried), edge), 0, 25);

            Input.Hands.Move(place = HomeVisit.Pixel(new(2, 0, -1)));
            visit.World.Step(2);
            Input.Hands.Release();
            visit.Step(1);
            place = HomeVisit.Pixel(Carried + new Vector3(0, 0.2f, 0));
        }

        Assert.Equal((1, 1), (visit.Record.GridItems.Count(), Held(visit)));
    }

    /// <summary>The home slid away under it, and on after it was let go: the next thing landed elsewhere.</summary>
    [Theory]
    [InlineData(540, 600, false)]
    [InlineData(540, 400, false)]
    [InlineData(1060, 1100, true)]
    public void The_home_rests_for_who_pulls_a_thing_out_slowly_and_as_soon_as_it_is_let_go(float x, float y, bool glides)
    {
        using var visit = new HomeVisit(rest: TwoChairs);
        visit.Character.Position = new(-3.5f, 0, 0);
        visit.Step(1);
        Click(Root._toggleButton, visit);
        Vector2 place = ((RectTransform)Scenes.FindAll<InventoryItemButtonBehaviour>()[0].Transform).ScreenRect.Centre;
        Vector2 before = Seen();
        Input.Hands.Press(place);
        // Forty small moves, two frames apart, make the pull slow. Its end is capped at y 600: for
        // (1060, 1100) the finger creeps to (540, 600), and only the move after the loop takes it
        // to the edge.
        for (int i = 1; i <= 40; i++)
        {
            Input.Hands.Move(Vector2.Lerp(place, new(540, MathF.Min(y, 600)), i / 40f));
            visit.World.Step(2);
        }

        Input.Hands.Move(new(x, y));
        visit.Step(1.5f);
        // The origin stands still in the world, so a shift of more than 20 pixels on the screen
        // means that the view has moved.
        Assert.Equal(glides, Vector2.Distance(before, Seen()) > 20);
        Input.Hands.Release();
        visit.World.Step(2);
        var after = Seen();
        visit.Step(1);
        // A short run-out is allowed: from two frames after the release the origin may shift by 30
        // pixels at most.
        Assert.InRange(Vector2.Distance(after, Seen()), 0, 30);

        static Vector2 Seen() => HomeVisit.Pixel(new(0, 0, 0));
    }

    [Fact]
    public void The_lesson_begins_again_for_whoever_closes_the_drawer_and_ends_with_the_first_thing_on_the_floor()
    {
        using var visit = new HomeVisit(rest: """ "InventoryItems": [ { "ItemId": "Chair", "Amount": 2 } ], """);
        // Opening, closing and opening again must show, hide and show the lesson, so closing alone
        // does not count as having learnt it.
        foreach (var (button, isTaught) in new[] { (Root._toggleButton, true), (Root._closeButton, false), (Root._toggleButton, true) })
        {
            Click(button, visit);
            Assert.Equal(isTaught, Scenes.Find<ItemInventoryDragTutorialUIRoot>() is not null);
        }

        Drag(visit, ((RectTransform)Scenes.FindAll<InventoryItemButtonBehaviour>()[0].Transform).ScreenRect.Centre, HomeVisit.Pixel(new(2, 0, -1)));
        Assert.Null(Scenes.Find<ItemInventoryDragTutorialUIRoot>());
        Assert.True(visit.Save.FirstTimeUserExperienceSaveState.Exists(static record => record.HasSeenItemTutorial));
        Click(Root._closeButton, visit);
        Assert.False(visit.Grid.IsInBuilderMode.CurrentValue);
        Assert.Equal(0, visit.Errors);
    }

    [Fact]
    public void Whoever_will_not_learn_is_left_in_peace()
    {
        using var visit = new HomeVisit();
        visit.Get<IItemInventoryController>().AddItem(new("Chair"), isNewItem: true, 1);
        // The task is kept so that its end can be checked: after two rounds of opening and closing
        // without a drag it must have finished, neither failed nor cancelled.
        var lesson = visit.Get<IItemInventoryUIController>().TryShowTutorial(default);
        for (int i = 0; i < 2; i++)
        {
            visit.Step(1);
            Click(Root._toggleButton, visit);
            Click(Root._closeButton, visit);
        }

        visit.Step(1);
        Assert.True(lesson.IsCompletedSuccessfully);
        Assert.Null(Scenes.Find<HighlightUIRoot>());
    }

    [Fact]
    public void The_lesson_comes_also_after_the_drawer_was_opened_while_it_slid_back_from_the_map()
    {
        using var visit = new HomeVisit();
        var map = visit.Get<ITransitionController>();
        map.PlayMapOpenTransition(default).Forget();
        visit.Step(3);
        bool isSliding = false;
        // isSliding turns true when the map reports itself closed; the loop below steps single
        // frames so as to catch that moment.
        using var back = map.IsMapOpen.Subscribe(isOpen => isSliding = !isOpen);
        map.PlayExitMapTransition(default).Forget();
        while (!isSliding) visit.World.Step();
        visit.Step(0.1f);
        // Pressed directly and not through Click, whose finger is lifted only after 24 frames and
        // would come later in the slide.
        Root._toggleButton.Click();
        visit.Step(1);
        Root._closeButton.Click();
        visit.Get<IItemInventoryController>().AddItem(new("Chair"), isNewItem: true, 1);
        visit.Get<IItemInventoryUIController>().TryShowTutorial(default).Forget();
        visit.Step(1);
        Click(Root._toggleButton, visit);
        Assert.NotNull(Scenes.Find<ItemInventoryDragTutorialUIRoot>());
    }

    /// <summary>
    /// Meant for a home with just one thing out of the drawer, as it takes whichever holder Find
    /// yields; with none it throws.
    /// </summary>
    private static Vector3 Carried => Scenes.Find<GridItemHolder>()!.Transform.Position;

    [Fact]
    public void Nobody_is_shut_in_without_a_coin()
    {
        // The visit has 0 coins by default. Once the gate has led out, the selection scripted in
        // HomeVisit sends nobody back, so its id can still be read three seconds later.
        using var visit = new HomeVisit();
        Click(Scenes.Find<MainButtonsUIRoot>()!._gateButton, visit);
        visit.Step(3);
        Assert.Equal(CommonGameIds.GAME_SELECTION, visit.Save.CurrentGame.GetOrElse(default));
        Assert.Null(Scenes.Find<MainButtonsUIRoot>());
    }

    private static ItemInventoryUIRoot Root => Scenes.Find<ItemInventoryUIRoot>()!;

    /// <summary>
    /// Adds up amounts, not kinds: one entry of two chairs gives 2.
    /// </summary>
    private static int Held(HomeVisit visit) => visit.Get<IItemInventoryController>().InventoryItems.Values.Sum();

    /// <summary>
    /// A click is a drag that ends where it began, with one more second for what it sets off, such
    /// as the drawer's opening.
    /// </summary>
    private static void Click(Button button, HomeVisit visit)
    {
        Drag(visit, button.Rect.ScreenRect.Centre, button.Rect.ScreenRect.Centre);
        visit.Step(1);
    }

    /// <summary>
    /// The finger is moved eleven times, at first to the start itself; at i = 5 it is half way. Two
    /// frames pass between touches so that the game can see each of them, the end point included,
    /// before the release. A second then follows for things to settle.
    /// </summary>
    private static void Drag(HomeVisit visit, Vector2 from, Vector2 to)
    {
        Input.Hands.Press(from);
        for (int i = 0; i <= 10; i++)
        {
            visit.World.Step(2);
            Input.Hands.Move(Vector2.Lerp(from, to, i / 10f));
        }

        visit.World.Step(2);
        Input.Hands.Release();
        visit.Step(1);
    }
}

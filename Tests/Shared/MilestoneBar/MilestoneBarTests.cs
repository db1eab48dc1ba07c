/*
 * Plays the milestone bar as a player would: the tests tap parts by their path, step the world,
 * and read labels, places and tasks. Each starts from a GameBar, sets the state before Show where
 * the bar has to find it on appearing, and then steps far enough for the movement in question.
 * Waits such as WaitUntilUserConfirmedToGoHome are started without awaiting them, because only the
 * test's own steps and taps can bring them to an end. Covered are the ways home, the counters, the
 * experience dial, the tasks, the unlock hint and the unlocking of a game.
 */
namespace Quandrel.Tests.Shared.MilestoneBar;

using Quandrel.Application.Experience;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Xunit;

public sealed class MilestoneBarTests : IDisposable
{
    private const string Home = "Bar/Home", Gems = "Counters/PC Counter", Level = "Star/Level", Fill = "Level Dial/Fill";

    /// <summary>
    /// xUnit creates a new instance of the class for each case, so no state passes from one test to
    /// the next.
    /// </summary>
    private readonly GameBar game = new();

    private World World => game.Services.World;

    public void Dispose() => game.Dispose();

    [Fact]
    public void One_tap_leaves_even_while_everything_on_the_bar_moves()
    {
        game.Show();
        // The task, the experience and the counter are all set going here, so that the taps below
        // meet a bar in motion.
        var task = new GameTask(LevelGameTaskUtils.COMPLETE_LEVELS, 0, 5, default);
        game.Bar.SetTask(task);
        game.Bar.ShowExperienceProgress([new() { First = true, NewTotal = 90, Level = 1, ExperienceNeededForNextLevel = 100 }], default).Forget();
        task.SetStepsProgress(3);
        World.Step(50);
        game.Services.Tap(Gems);
        // Started after the tap on the gems and stepped three times, so the check shows that this
        // tap opened the shop once and did not count as leaving.
        var leaving = game.Bar.WaitUntilUserConfirmedToGoHome(default);
        World.Step(3);
        Assert.Equal((1, false), (game.ShopVisits, leaving.IsCompleted));
        game.Services.Tap(Home);
        Assert.True(leaving.IsCompletedSuccessfully);
        // The source is empty because nothing at home called the player, and the game id is
        // reported in lower case.
        Assert.Equal("return_home source= game_id=piledelve type=organic", game.Analytics.Events[^1]);
    }

    [Fact]
    public void Coins_are_counted_when_they_have_flown_in()
    {
        var coins = game.Services.Get<ISoftCurrencyController>();
        game.Show();
        game.Bar.ShowSoftCurrency();
        // The coins are added while CurrentAmount is left as it was. The amount shown must stay 0
        // until the flight raises it, which is why it is checked at 20 steps and again 200 later.
        coins.AddSoftCurrency(40, updateReactiveProperties: false);
        var flight = game.Bar.ShowSoftCurrencyProgress(default);
        World.Step(20);
        Assert.Equal((false, 0), (flight.IsCompleted, coins.CurrentAmount.CurrentValue));
        World.Step(200);
        Assert.Equal((true, 40), (flight.IsCompletedSuccessfully, coins.CurrentAmount.CurrentValue));
    }

    /// <summary>In games that are played by pressing anywhere, a touch of the bar must not be a move.</summary>
    [Fact]
    public void Whoever_touches_the_level_touches_nothing_below_it()
    {
        game.Show();
        var dial = game.Services.Find("Bar/Level Dial");
        // Asks at the middle of the dial's own rectangle on the screen whether the dial is what a
        // touch meets there.
        Assert.True(Input.Reaches(dial, ((RectTransform)dial.Transform).ScreenRect.Centre));
    }

    /// <summary>The call lay over the lower part of the ring, where half a level's knob stands.</summary>
    [Fact]
    public void What_waits_at_home_hides_nothing_of_the_bar()
    {
        // An expansion for 0 coins can be paid from the empty purse of a new save, and that is
        // what makes the banner say it is ready.
        game.Services.Get<ISaveStateController>().ModifyState(new StoreLowestExpansionPriceCommand(0), SerializationTime.Never);
        game.Show();
        var call = Place("Bar/Home Banner");
        Assert.Equal("Expansion ready!", Text("Bar/Home Banner"));
        // Y is the lower edge and grows upwards. The banner has to fit between the two: its top no
        // higher than the foot of the dial, its foot no lower than the top of the counter.
        Assert.InRange(call.Top, 0, Place("Bar/Level Dial").Y);
        Assert.InRange(call.Y, Place("Bar/BoostToken Counter").Top, float.MaxValue);

        Rect Place(string path) => ((RectTransform)game.Services.Find(path).Transform).ScreenRect;
    }

    /// <summary>Players pressed the call itself, and hit the game behind it.</summary>
    [Theory]
    [InlineData("Bar/Home Banner", true, true)]
    [InlineData("Bar/Level Dial", true, true)]
    [InlineData("Bar/Level Dial", false, false)]
    [InlineData("Bar/Unlock Hint", true, false)]
    public void What_calls_home_leads_there_and_no_sign_lets_a_touch_through(string sign, bool hasPendingLevel, bool leadsHome)
    {
        // The dial leads home only while a level is pending, and the hint does not even then. A
        // touch has to stop at the sign in all four cases, whether or not it leads anywhere.
        game.HasPendingLevel = hasPendingLevel;
        game.Show();
        var place = game.Services.Find(sign);
        Assert.True(Input.Reaches(place, ((RectTransform)place.Transform).ScreenRect.Centre));
        // The wait has to be running before the tap, since it is the wait that the tap should
        // complete.
        var leaving = game.Bar.WaitUntilUserConfirmedToGoHome(default);
        game.Services.Tap(sign);
        World.Step(3);
        Assert.Equal(leadsHome, leaving.IsCompletedSuccessfully);
    }

    /// <summary>The door stayed bright below reward screens, and players pressed it in vain.</summary>
    [Fact]
    public void The_way_out_looks_open_only_while_it_can_be_pressed()
    {
        game.Show();
        var door = game.Services.Find(Home).Require<Button>();
        Assert.True(door.Interactable);
        // A canvas in the Screen band whose graphic fills it stands in for a reward screen: it
        // shows nothing, but it takes the touches meant for the door.
        var reward = new SceneObject("Reward", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Screen }, new SceneObject("Shade", RectTransform.Fill()) { new InvisibleGraphic() },
        };
        World.Scenes.Active.Add(reward);
        World.Step(3);
        Assert.False(door.Interactable);
        // Forbidden while the door is covered, so that two reasons hold it shut at once. Removing
        // the cover takes away only one of them.
        game.Bar.SetReturnHomeInteractable(false);
        reward.Destroy();
        World.Step(3);
        Assert.False(door.Interactable);        // the game's own word holds
        game.Bar.SetReturnHomeInteractable(true);
        World.Step(3);
        Assert.True(door.Interactable);
    }

    /// <summary>The title of the end lay across it.</summary>
    [Fact]
    public void What_makes_a_level_is_told_while_one_is_played()
    {
        // Set before Show, so that the bar finds the text when it appears.
        game.AboutTask = "Each gate is a level";
        game.Show(level: 1);
        var told = game.Services.Find("About Task");
        Assert.Equal(1, told.Require<CanvasGroup>().Alpha, .01f);
        World.Scenes.Active.Add(new SceneObject("End", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Screen }, new SceneObject("Shade", RectTransform.Fill()) { new InvisibleGraphic() },
        });
        // The text fades instead of vanishing, so the alpha is read only after 60 steps under the
        // covering screen.
        World.Step(60);
        Assert.Equal(0, told.Require<CanvasGroup>().Alpha, .01f);
    }

    [Fact]
    public void Where_it_asks_only_a_yes_leaves()
    {
        game.Show();
        game.Bar.SetGoHomeConfirmationRequired(true);
        // One wait lasts through all three answers. The check at the head of the loop shows that
        // neither the cross nor the refusal ended it, and the check after the loop that the last
        // answer did.
        var leaving = game.Bar.WaitUntilUserConfirmedToGoHome(default);
        foreach (string answer in new[] { "Popup/Cross", "Popup/Continue", "Popup/Leave" })
        {
            Assert.False(leaving.IsCompleted);
            game.Services.Tap(Home);
            World.Step(60);
            game.Services.Tap(answer);
            World.Step(60);
        }

        Assert.True(leaving.IsCompletedSuccessfully);
    }

    [Theory, InlineData(Home), InlineData("Bar/Call Home")]
    public void A_new_player_who_is_wanted_at_home_can_only_go_there(string way)
    {
        game.Services.Get<ISaveStateController>().ModifyState(new StoreLowestExpansionPriceCommand(0), SerializationTime.Never);
        game.HasPendingLevel = true;
        game.Show();
        Assert.Equal("Level up!", game.Services.Find("Home Banner").Require<Label>().Text);
        // Nobody is wanted at home yet, so the call has to answer false at once. Reading Result of
        // an unfinished task would block the very thread that steps the world.
        Assert.False(game.Bar.TryForcingPlayerHomeDuringFTUE(default).Result);

        game.IsWantedAtHome = true;
        var forced = game.Bar.TryForcingPlayerHomeDuringFTUE(default);
        World.Step(60);
        Assert.Equal(("New land waits at home!", "Level up!"), (Text("Call Home/Reason"), Text("Home Banner")));
        game.Services.Tap(Gems);
        // The division halves only X, so the tap lands in the middle of the width at a fifth of
        // the height. On a view of 1000 by 2000 that is (500, 400).
        game.Services.TapAt(GameView.Size with { Y = GameView.Size.Y * .2f } / new System.Numerics.Vector2(2, 1));
        // While the player is being sent home, neither the counter nor the open screen may react.
        Assert.Equal((0, false), (game.ShopVisits, forced.IsCompleted));
        game.Services.Tap(way);
        World.Step(60);
        Assert.True(forced.Result);
        // Both reasons are listed, the pending level and the affordable land, and the type is
        // forced where a free return reports organic.
        Assert.Equal("return_home source=level_up,expand_home game_id=piledelve type=forced", game.Analytics.Events[^1]);
        // The same tap that did nothing above opens the shop again once the forced return is over.
        game.Services.Tap(Gems);
        Assert.Equal(1, game.ShopVisits);       // nothing stays dark
    }

    /// <summary>Who had come for his chest, and found that it has to ripen, was called for it once more.</summary>
    [Theory]
    [InlineData(false, "A chest waits at home!")]
    [InlineData(true, "New land waits at home!")]
    public void The_call_names_what_ends_it(bool hasLand, string reason)
    {
        const string chest = """{ "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } }""";
        // Needs a save of its own, so it does not use the shared bar. The doubled dollar sign lets
        // single braces stand as JSON, and the flag is written out by hand because C# would print
        // True with a capital, which JSON does not accept. The wish for home is set after
        // construction but before Show.
        using var bar = new GameBar($$"""
            {
                "SessionCount": 1, "SoftCurrency": 200, "ChestUnlocks": { "ChestUnlockSlots": [ {{chest}} ] },
                "FirstTimeUserExperienceSaveState": { "HasBuiltAnyGridSectionAtHome": {{(hasLand ? "true" : "false")}} }
            }
            """) { IsWantedAtHome = true };
        // With 200 coins in the save, land for 75 can be paid in both cases. Only the flag about
        // the built section decides whether the chest or the land is named.
        bar.Services.Get<ISaveStateController>().ModifyState(new StoreLowestExpansionPriceCommand(75), SerializationTime.Never);
        bar.Show();
        bar.Bar.TryForcingPlayerHomeDuringFTUE(default).Forget();
        bar.Services.World.Step(60);
        Assert.Equal(reason, bar.Services.Find("Call Home/Reason").Require<Label>().Text);
    }

    /// <summary>A key of the game hid the card, and took the taps that were meant for it.</summary>
    [Fact]
    public void Nothing_of_the_game_lies_over_the_call_home()
    {
        game.IsWantedAtHome = true;
        game.Show();
        // The key fills its canvas, so it would take a tap anywhere on the screen if the call did
        // not lie above the Hud band at order 50.
        World.Scenes.Active.Add(new SceneObject("Game", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud, SortOrder = 50 }, new SceneObject("Key", RectTransform.Fill()) { new InvisibleGraphic() },
        });
        var forced = game.Bar.TryForcingPlayerHomeDuringFTUE(default);
        World.Step(60);
        game.Services.Tap("Bar/Call Home");
        World.Step(60);
        Assert.True(forced.IsCompletedSuccessfully);
    }

    /// <summary>A key with a house on it that led to the choice of games kept new players from their home.</summary>
    [Theory]
    [InlineData(false, "Door")]
    [InlineData(true, "Home")]
    public void The_way_out_shows_where_it_leads(bool isWantedAtHome, string sign)
    {
        game.IsWantedAtHome = isWantedAtHome;
        game.Show();
        // The sign is an image among the children of the button, and its icon is compared by name.
        Assert.Equal(sign, game.Services.Find(Home).GetInChildren<Image>()!.Sprite!.Icon);
    }

    [Fact]
    public void A_hidden_bar_leaves_touches_to_the_game()
    {
        game.Show();
        game.Bar.HideMilestoneBar();
        // The steps let the bar finish leaving. Only then are its parts tapped, at paths that can
        // still be found.
        World.Step(20);
        game.Services.Tap(Home);
        game.Services.Tap(Gems);
        // Started after the tap on the door, so an earlier tap on a hidden bar must not be
        // remembered and end it.
        var leaving = game.Bar.WaitUntilUserConfirmedToGoHome(default);
        World.Step(3);
        Assert.Equal((0, false), (game.ShopVisits, leaving.IsCompleted));
    }

    [Fact]
    public void Experience_fills_the_dial_level_by_level()
    {
        game.Show();
        // Two steps in a row: level 14 runs from 90 to 100 and is completed, then level 15 runs
        // from 0 to 50 of 200, which leaves the ring at 0.25. After 60 steps the star must still
        // say 14.
        var shown = game.Bar.ShowExperienceProgress(
        [
            new() { First = true, StartingAmount = 90, NewTotal = 100, Level = 14, LevelUp = true, ExperienceNeededForNextLevel = 100 },
            new() { StartingAmount = 0, NewTotal = 50, Level = 15, ExperienceNeededForNextLevel = 200 },
        ], default);
        World.Step(60);
        Assert.Equal("14", Text(Level));
        World.Step(150);
        Assert.True(shown.IsCompletedSuccessfully && game.Services.Find("Level Up Glow").IsActive);
        Assert.Equal(("15", 0.25f), (Text(Level), game.Services.Find(Fill).Require<Image>().FillAmount));

        // The highest level comes without amounts. The ring has to be full all the same, although
        // 0 of 0 gives no share to fill it by.
        shown = game.Bar.ShowExperienceProgress([new() { First = true, Level = 30, IsMaximumLevel = true }], default);
        World.Step(120);
        Assert.True(shown.IsCompletedSuccessfully);
        Assert.Equal(("30", 1f), (Text(Level), game.Services.Find(Fill).Require<Image>().FillAmount));
    }

    /// <summary>The star of the player showed the level that the hint went on asking for.</summary>
    [Theory, InlineData(15, false), InlineData(16, true)]
    public void Whoever_reaches_the_level_that_opens_the_game_is_asked_only_for_that_of_the_game(int levelThatOpens, bool isStillAsked)
    {
        game.LevelThatOpensGame = levelThatOpens;
        game.Show();
        var hint = game.Services.Find("Bar/Unlock Hint");
        Assert.True(hint.IsActive);
        // The step completes level 14, so the player stands at 15. That meets a requirement of 15
        // and falls short of 16. The hint stays in both cases, because the game's own milestone of
        // 3 is not reached at level 2.
        game.Bar.ShowExperienceProgress(
            [new() { First = true, StartingAmount = 90, NewTotal = 100, Level = 14, LevelUp = true, ExperienceNeededForNextLevel = 100 }], default)
            .Forget();
        World.Step(200);
        Assert.Equal((true, isStillAsked), (hint.IsActive, hint.Find("Level of Player")!.IsActive));
    }

    /// <summary>Games keep their own bars and keys above it, and covered what was told there.</summary>
    [Fact]
    public void What_the_player_lacks_for_the_game_is_told_at_the_foot_that_games_leave_free()
    {
        // Level 16 is above the player's 14, so the hint asks for the player's level as well as
        // the game's.
        game.LevelThatOpensGame = 16;
        game.Show();
        // ScreenRect is in screen pixels, so its top is divided by the scale factor before it is
        // compared with the height of the foot.
        foreach (var part in game.Services.Find("Bar/Unlock Hint").GetAllInChildren<Graphic>())
            Assert.InRange(((RectTransform)part.Transform).ScreenRect.Top / GameView.ScaleFactor, 0, MilestoneBarContent.Foot);
    }

    [Fact]
    public void A_finished_task_leaves_before_the_latest_one_comes()
    {
        game.Show();
        var task = new GameTask(LevelGameTaskUtils.COMPLETE_LEVELS, 2, 3, default);
        game.Bar.SetTask(task);
        World.Step(40);
        // Raises 2 of 3 to 3 of 3, which finishes the task while its card is still showing.
        LevelGameTaskUtils.IncreaseTaskProgress(task, 1);
        World.Step();
        // Two tasks arrive while the finished one is still leaving. The first is replaced before
        // it is ever shown.
        game.Bar.SetTask(new("Second", 0, 1, default));
        game.Bar.SetTask(new("Third", 0, 1, default));
        World.Step(60);
        Assert.Equal("Complete <b>2/3</b> levels", Text("Task/Text"));
        World.Step(240);
        // Inactive cards are searched too, so an old card has to be gone and not just hidden.
        Assert.Equal("Third", Assert.Single(World.Scenes.FindAll<GameTaskBehaviour>(includeInactive: true))._progressText.Text);
    }

    /// <summary>Whoever had a level waiting at home got nothing for the milestone, and one game less.</summary>
    [Theory]
    [InlineData(1, false, false)]
    [InlineData(2, true, false)]
    [InlineData(2, false, true)]
    public void A_game_is_unlocked_once_at_its_milestone(int levelIndex, bool isUnlocked, bool isUnlockedNow)
    {
        // A requirement of 10 is already met by a player at level 14, so the player's level does
        // not stand in the way in any of the cases.
        game.LevelThatOpensGame = 10;       // he has reached the 14th
        game.IsGameUnlocked = isUnlocked;
        game.Show();
        game.Bar.ShowMilestoneBar(default, default, default);
        var unlocking = game.Bar.TryUnlockGameThroughMilestoneReached(levelIndex, default);
        World.Step(60);
        // Only a fresh unlock stays open, waiting for the button in its window. Below the
        // milestone, or with the game already unlocked, the call ends by itself.
        Assert.Equal(!isUnlockedNow, unlocking.IsCompleted);
        if (isUnlockedNow)
        {
            Assert.False(World.Scenes.Find<MilestoneBarUIRoot>(false)!._requiredMilestoneLevelContainer.ActiveSelf, "asks for what is reached");
            game.Services.Tap("Content/To my games");
        }

        World.Step(60);
        // The result tells whether this call unlocked the game. A game that was open before
        // therefore gives false and stays open.
        Assert.Equal((isUnlockedNow, isUnlocked || isUnlockedNow), (unlocking.Result, game.IsGameUnlocked));
        // Holds for all three cases: whatever blocked the screen during the unlocking has to be
        // released by the end.
        Assert.Equal(UIBlockType.None, game.Services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue);
    }

    private string Text(string path) => game.Services.Find(path).Require<Label>().Text;
}

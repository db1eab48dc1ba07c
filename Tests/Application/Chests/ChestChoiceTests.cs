/*
 * Plays the screen on which a new chest is sent home, bought with gems or thrown away. Offer gains
 * a chest, opens the choice and returns its task, which must stay open until the player has
 * decided. The tests then tap and step the world, and compare slots, gems and pending chests in
 * the save. WatchItFall serves the tests that look at the chest in each frame of its fall. Nothing
 * moves between steps, so a tap needs frames after it before its outcome is checked.
 */
namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Chests;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Xunit;

/// <summary>The choice for a new chest, as the player makes it.</summary>
public sealed class ChestChoiceTests : IDisposable
{
    /// <summary>
    /// The 40 gems pay for one default chest at 30, so a purchase leaves 10 and any other way out
    /// leaves 40.
    /// </summary>
    private readonly ChestServices services = new(
        """{"PremiumCurrency":40,"FirstTimeUserExperienceSaveState":{"HasBuiltEnoughGridSectionAtHomeToAccessTheHouse":true}}""", hasScreens: true);

    private int Slotted => services.Slots.GetChestUnlockSlots().Count(static slot => slot.HasChest.CurrentValue);

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The first tap decides. The second one and the tap on "Open now" come too late and must
    /// neither fill another slot nor cost gems.
    /// </summary>
    [Fact]
    public void A_chest_that_is_sent_home_twice_takes_one_slot()
    {
        var choice = Offer();
        services.Tap("Send home");
        services.Tap("Send home");
        services.Tap("Open now");
        services.World.Step(120);
        Assert.True(choice.IsCompletedSuccessfully);
        Assert.Equal((1, 40), (Slotted, services.Save.PremiumCurrency));
        Assert.Empty(services.Save.RewardChests);
    }

    /// <summary>It grew out of the middle of the screen, and who pressed it at once pressed beside it.</summary>
    [Fact]
    public void The_key_that_sends_it_home_comes_up_where_it_stays()
    {
        Offer().Forget();
        var key = services.World.Scenes.FindAll<ChestUnlockSlotsUIRoot>(includeInactive: false).Single()._sendChestHomeButton.Rect;
        var places = new List<float>();
        for (int i = 0; i < 120; i++)
        {
            services.World.Step();
            // While the key is still almost invisible its place does not matter. If it never grew,
            // the list would stay empty and Max would throw, so the test cannot pass by seeing
            // nothing.
            if (key.Scale.X > .05f) places.Add(key.ScreenRect.Centre.Y);
        }

        Assert.InRange(places.Max() - places.Min(), 0, 5);
    }

    /// <summary>A pond and a teddy would look out from behind them.</summary>
    [Fact]
    public void What_lies_in_the_garden_makes_room_for_the_keys()
    {
        Offer().Forget();
        var screen = services.World.Scenes.FindAll<ChestUnlockSlotsUIRoot>(includeInactive: false).Single();
        Assert.Equal(0, screen.Object.FindDeep("Foreground")!.Transform.LocalScale.X);
    }

    /// <summary>Hero and dog were seen cheering at an empty lawn.</summary>
    [Fact]
    public void It_is_in_sight_from_the_first_frame() => WatchItFall(static (stage, chest) =>
    {
        Assert.True(chest.IsActive);
        // The chest's position is relative to the stage, so both heights are added; the sum must
        // lie within half the smallest view height above or below the middle.
        float foot = ((RectTransform)stage.Transform).AnchoredPosition.Y + chest.Transform.LocalPosition.Y;
        Assert.InRange(foot, -GameView.LeastHeight / 2, GameView.LeastHeight / 2);
    });

    /// <summary>It fell across the hero's cheek.</summary>
    [Fact]
    public void It_falls_past_the_heros_face()
    {
        // Counts the frames in which the chest was high enough to be compared, so that the test
        // fails if there were none.
        int highUp = 0;
        WatchItFall((stage, chest) =>
        {
            if (chest.Transform.LocalPosition.Y < 100) return;
            highUp++;
            var face = stage.FindDeep("Face")!.Require<MeshRenderer>().Bounds;
            // Only the inner 60 percent of the face's box counts, since a box is wider than the
            // round face within it. For a face from 0 to 100 that is 20 to 80.
            var (middle, half) = ((face.Min + face.Max) / 2, (face.Max - face.Min) / 2 * .6f);
            foreach (var part in chest.GetAllInChildren<MeshRenderer>())
            {
                var box = part.Bounds;
                // A part may be to the right of the face, wholly above it or wholly below it.
                // Being to the left is not accepted.
                bool isBeside = box.Min.X >= middle.X + half.X || box.Min.Y >= middle.Y + half.Y || box.Max.Y <= middle.Y - half.Y;
                Assert.True(isBeside, $"chest {box}, face {face}");
            }
        });
        Assert.NotEqual(0, highUp);
    }

    /// <summary>They popped up again over the chest that stood there.</summary>
    [Fact]
    public void The_balloons_leave_when_it_has_landed()
    {
        Offer().Forget();
        services.World.Step(120);
        var balloons = services.World.Scenes.FindAll<ChestUnlockSlotsUIRoot>(includeInactive: false).Single().Object.FindDeep("Balloons")!;
        Assert.False(balloons.IsActive);
    }

    /// <summary>Players who were promised a free chest came home to a clock.</summary>
    [Theory]
    [InlineData(ChestConfigTypes.TUTORIAL, "At home it opens for free!")]
    [InlineData(ChestConfigTypes.DEFAULT, "Start its clock at home: free in 55m 00s!")]
    public void The_player_is_told_how_long_a_free_chest_takes(string type, string words)
    {
        Offer(type).Forget();
        Assert.Equal(words, services.World.Scenes.FindAll<ChestUnlockSlotsUIRoot>(includeInactive: false).Single()._timeAtHomeText.Text);
    }

    /// <summary>
    /// All three slots are taken first. The rows are: buy at once, open the question with Escape
    /// and still buy, open it and throw the chest away.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Without_room_at_home_a_chest_is_bought_or_thrown_away_but_not_by_escape(bool opensQuestion, bool discards)
    {
        for (int i = 0; i < 3; i++) services.SendHome();
        var choice = Offer();
        services.Tap("Send home");
        services.World.Step(60);
        if (opensQuestion)
        {
            for (int i = 0; i < 3; i++) PressEscape();
            // Three presses of Escape open the question once; they neither decide it nor open it
            // again.
            Assert.Single(services.Events.Events, static line => line.StartsWith("chest_slots_discard_open", StringComparison.Ordinal));
        }

        Assert.False(choice.IsCompleted);
        services.Tap(discards ? "Yes, throw it away" : "Buttons/Open now");
        // The limit of 1200 frames turns a choice that never ends into a failed assertion instead
        // of a test that hangs.
        for (int i = 0; i < 1200 && !choice.IsCompleted; i++)
        {
            services.World.Step();
            if (i % 120 == 0) PressEscape();        // the reward's screen
        }

        Assert.True(choice.IsCompletedSuccessfully);
        // The slots stay full either way, as the new chest never gets one; only a purchase costs
        // 30 of the 40 gems.
        Assert.Equal((3, discards ? 40 : 10), (Slotted, services.Save.PremiumCurrency));
        Assert.Empty(services.Save.RewardChests);
    }

    /// <summary>Of the reward nothing is to be seen, but it is the player's, and the way on is free.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bought_chest_whose_reward_breaks_closes_the_choice(bool isFull)
    {
        for (int i = 0; isFull && i < 3; i++) services.SendHome();
        var choice = Offer();
        if (isFull)
        {
            services.Tap("Send home");
            services.World.Step(60);
        }

        services.Tap(isFull ? "Buttons/Open now" : "Open now");
        for (int i = 0; i < 1200 && !choice.IsCompleted; i++)
        {
            services.World.Step();
            // Destroyed in each frame, inactive ones too, so that the reward's screen breaks
            // whenever it appears. The choice must still end, with the chest paid for and gone.
            foreach (var reward in services.World.Scenes.FindAll<RewardsUIRoot>(includeInactive: true)) reward.Object.Destroy();
        }

        Assert.True(choice.IsCompletedSuccessfully);
        Assert.Contains(services.World.Log.Entries, static entry => entry.Text.Contains("The reward of an open chest cannot be shown"));
        Assert.Equal((isFull ? 3 : 0, 10), (Slotted, services.Save.PremiumCurrency));
        Assert.Empty(services.Save.RewardChests);
    }

    [Fact]
    public void Undecided_chests_come_back_at_the_next_start()
    {
        var chests = services.Get<IChestController>();
        for (int i = 0; i < 2; i++) chests.GainChest();
        var step = services.Get<IPregameChestUnlockingController>().HandleShowingAllPendingChests(default);
        for (int i = 0; i < 2; i++)
        {
            services.World.Step(120);
            // Checked before each of the two chests: the loading screen goes away once and does
            // not come back between them, only after the last.
            Assert.Equal(["hide"], services.Loading);
            services.Tap("Send home");
        }

        services.World.Step(120);
        Assert.True(step.IsCompletedSuccessfully);
        Assert.Equal((2, "hide, show"), (Slotted, string.Join(", ", services.Loading)));
        Assert.Empty(services.World.Scenes.FindAll<IUIRoot>(includeInactive: true));
    }

    /// <summary>
    /// The type goes to the screen alone; GainChest picks the stored chest's type by itself. The 90
    /// frames let the screen come in before anyone taps.
    /// </summary>
    private Task Offer(string type = ChestConfigTypes.DEFAULT)
    {
        var chest = services.Get<IChestController>().GainChest();
        var choice = services.Slots.OpenUIForChoice(chest.ChestId, type, "tests", default);
        services.World.Step(90);
        return choice;
    }

    /// <summary>
    /// Steps one frame at a time instead of waiting as Offer does, so that the very first frame
    /// with a screen is looked at. Frames before that are passed over, and at least one look is
    /// required.
    /// </summary>
    private void WatchItFall(Action<SceneObject, SceneObject> look)
    {
        var chest = services.Get<IChestController>().GainChest();
        services.Slots.OpenUIForChoice(chest.ChestId, ChestConfigTypes.DEFAULT, "tests", default).Forget();
        int looks = 0;
        for (int i = 0; i < 60; i++)
        {
            services.World.Step();
            if (services.World.Scenes.FindAll<ChestUnlockSlotsUIRoot>(includeInactive: false).SingleOrDefault() is not { } screen) continue;
            looks++;
            var stage = screen.Object.Find("Content/Stage")!;
            look(stage, stage.Find("NewHop")!);
        }

        Assert.NotEqual(0, looks);
    }

    /// <summary>
    /// The frames after the release make the next call a new press.
    /// </summary>
    private void PressEscape()
    {
        Input.Hands.Hold(Key.Escape);
        services.World.Step(2);
        Input.Hands.Lift(Key.Escape);
        services.World.Step(2);
    }
}

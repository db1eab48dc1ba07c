/*
 * Checks screens, highlights, touch blocks and keys together, with the installers of the
 * application bound in one container over a fresh World. A test shows a TestHandle through
 * Screens, steps World until the screen has opened, and then taps at positions on the view or
 * holds keys. Once loaded, TestRoot puts itself into its handle, and from there the tests read how
 * often each button was clicked. Tasks that are shown and not awaited run on the token of end,
 * which Dispose cancels.
 */
namespace Quandrel.Tests.Application.UI;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Analytics;
using Quandrel.Application.Content;
using Quandrel.Application.ExampleFeatureName;
using Quandrel.Application.Haptics;
using Quandrel.Application.Highlight;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Xunit;

public sealed class ScreenTests : IDisposable
{
    private readonly World world = new();
    private readonly Container services;
    private readonly CancellationTokenSource end = new();

    /// <summary>
    /// Registers three assets: a working screen, one whose factory throws, and one without a root
    /// component. The factories run on each load, so two handles with the same key get separate
    /// screens.
    /// </summary>
    public ScreenTests()
    {
        Content.RegisterAll(typeof(ScreenFrameContent).Assembly);
        Assets.Register("Test/Screen", TestScreen);
        Assets.Register("Test/Broken", static () => throw new InvalidDataException("no such shape"));
        Assets.Register("Test/Rootless", static () => new SceneObject("Rootless"));
        services = Container.Create(world, b =>
        {
            b.BindSingle<SilentAnalytics>();
            b.Install<HapticsInstaller>();
            b.Install<TimeInstaller>();
            b.Install<TargetFrameRateInstaller>();
            b.Install<SoundsInstaller>();
            b.Install<UIBlockerInstaller>();
            b.Install<UIInstaller>();
            b.Install<HighlightInstaller>();
            b.Install<ExampleFeatureNameInstaller>();
        });
    }

    private IUIController Screens => services.Resolve<IUIController>();

    private UIBlockType Block => services.Resolve<IUIBlockerController>().CurrentBlockType.CurrentValue;

    /// <summary>
    /// Cancelling comes first, so that open screens and highlights end while the services they use
    /// still exist. A test may have cancelled already, as a second Cancel does nothing.
    /// </summary>
    public void Dispose()
    {
        end.Cancel();
        services.Dispose();
        world.Dispose();
    }

    /// <summary>
    /// Near lies in the middle and Far 500 units away, so a tap on the centre of one can't reach
    /// the other. Near is also the main button, the one Enter presses, and the only one with an id
    /// for highlights.
    /// </summary>
    private static SceneObject TestScreen()
    {
        var near = new Button { IsMain = true };
        var far = new Button();
        return ScreenParts.Screen("Test", new TestRoot { Near = near, Far = far }, null,
            new SceneObject("Near", RectTransform.At(Anchor.Centre, 0, 0, 200, 100)) { near, new UIElementIdentifier { _id = "near" } },
            new SceneObject("Far", RectTransform.At(Anchor.Centre, 0, 500, 200, 100)) { far });
    }

    /// <summary>
    /// Press and release each get a frame of their own, so that the input is seen in both states.
    /// </summary>
    private void Tap(Vector2 at)
    {
        Input.Hands.Press(at);
        world.Step();
        Input.Hands.Release();
        world.Step();
    }

    [Fact]
    public void Only_the_highlighted_button_can_be_pressed_wherever_it_goes()
    {
        var lower = new TestHandle();
        var upper = new TestHandle();
        Screens.ShowUI(lower, end.Token).Forget();
        world.Step(60);
        Screens.ShowUI(upper, end.Token).Forget();
        // Touches are blocked from the moment a screen is asked for, before any frame has passed,
        // until it has opened.
        Assert.Equal(UIBlockType.Blocked, Block);
        world.Step(60);
        Assert.Equal(UIBlockType.None, Block);
        var root = upper.Root!;
        Assert.True(lower.Root!.IsCovered && !root.IsCovered);

        // Stands for a lesson that blocks all touches for the whole test. The highlighted button
        // has to work in spite of it.
        using var tutorial = services.Resolve<IUIBlockerController>().AddUIBlock(UIBlockType.Blocked);
        var highlights = services.Resolve<IHighlightController>();
        highlights.HighlightFromIds(true, end.Token, "near").Forget();
        world.Step(60);

        // The lower screen has the same element: only the upper one is reached.
        Tap(root.Near.Rect.ScreenRect.Centre);
        Tap(root.Far.Rect.ScreenRect.Centre);
        Assert.Equal((1, 0, 0, 0), (root.NearClicks, root.FarClicks, lower.Root.NearClicks, lower.Root.FarClicks));

        // Moves and shrinks the key, hides its twin on the lower screen and resizes the view, all
        // at once. The highlight has two frames to follow.
        root.Near.Rect.AnchoredPosition = new(-250, -300);
        root.Near.Rect.SizeDelta = new(80, 60);
        lower.Root.Near.Object.SetActive(false);
        GameView.Resize(800, 1200);
        world.Step(2);
        Tap(root.Near.Rect.ScreenRect.Centre);
        // One full width beside the centre is half a width outside the button.
        Tap(root.Near.Rect.ScreenRect.Centre + new Vector2(root.Near.Rect.ScreenRect.Width, 0));
        // The middle of the view is where Near stood before, so an opening left behind there would
        // let this tap through.
        Tap(GameView.Size / 2);
        Assert.Equal((2, 0), (root.NearClicks, root.FarClicks));

        highlights.RemoveHighlight();
        world.Step(60);
        // Removing the highlight gives back only its own block; the one of the tutorial holds
        // until it is disposed.
        Assert.Equal(UIBlockType.Blocked, Block);
        tutorial.Dispose();
        Assert.Equal(UIBlockType.None, Block);
    }

    /// <summary>Somebody presses the shop's button just before the lesson points at what lies under the shop.</summary>
    [Fact]
    public void A_highlight_waits_behind_the_screen_that_hides_what_it_shows()
    {
        TestHandle shown = new(), above = new();
        Screens.ShowUI(shown, end.Token).Forget();
        world.Step(60);
        var highlights = services.Resolve<IHighlightController>();
        var element = shown.Root!.Near.Rect;
        Screens.ShowUI(above, end.Token).Forget();
        // Asked for in the same frame as the upper screen, so it begins while that screen is still
        // opening.
        highlights.Highlight(end.Token, new HighlightArea(element, useTapIndicator: true)).Forget();
        world.Step(60);
        Tap(above.Root!.Far.Rect.ScreenRect.Centre);
        // The waiting highlight must not block the screen in front, or nobody could close it to
        // reach the key.
        Assert.Equal(1, above.Root.FarClicks);

        // Hides the upper screen without closing it. Within two frames the highlight takes hold:
        // Far is shut off and Near can be pressed.
        above.Root.Object.SetActive(false);
        world.Step(2);
        Tap(shown.Root.Far.Rect.ScreenRect.Centre);
        Tap(element.ScreenRect.Centre);
        Assert.Equal((1, 0), (shown.Root.NearClicks, shown.Root.FarClicks));
    }

    /// <summary>
    /// The text names the case in the failure message, and the action makes the key impossible to
    /// press in one way. The two groups leave the button's own Interactable alone. The lid is 220
    /// by 120 over a key of 200 by 100, so it covers the key but not Far.
    /// </summary>
    public static TheoryData<string, Action<Button>> WaysToLoseAKey => new()
    {
        { "gone", static key => key.Object.Destroy() },
        { "hidden", static key => key.Object.SetActive(false) },
        { "without size", static key => key.Rect.LocalScale = Vector3.Zero },
        { "switched off", static key => key.Interactable = false },
        { "switched off with its group", static key => key.Object.Add(new CanvasGroup { Interactable = false }) },
        { "letting touches through", static key => key.Object.Add(new CanvasGroup { BlocksTouches = false }) },
        { "outside the picture", static key => key.Rect.AnchoredPosition = new(0, -5000) },
        {
            "under something else",
            static key => key.Object.Parent!.Add(new SceneObject("Lid", RectTransform.At(Anchor.Centre, 0, 0, 220, 120)) { new InvisibleGraphic() })
        },
    };

    /// <summary>Whoever may only press what can't be pressed would never get on, least of all while a lesson waits for that press.</summary>
    [Theory]
    [MemberData(nameof(WaysToLoseAKey))]
    public void A_highlight_rests_while_nothing_can_be_pressed(string how, Action<Button> lose)
    {
        var screen = new TestHandle();
        Screens.ShowUI(screen, end.Token).Forget();
        world.Step(60);
        // Taken before the key is lost, because one case destroys it.
        var (near, far) = (screen.Root!.Near, screen.Root.Far.Rect);
        using var lesson = services.Resolve<IUIBlockerController>().AddUIBlock(UIBlockType.Blocked);
        var highlight = services.Resolve<IHighlightController>().Highlight(end.Token, new HighlightArea(near.Rect, useTapIndicator: true));
        world.Step(60);
        lose(near);
        world.Step(60);
        Tap(far.ScreenRect.Centre);
        // About a second after the loss the highlight still holds, since a key may be gone for a
        // moment only.
        Assert.True(screen.Root.FarClicks == 0, "It doesn't wait for what may come back.");
        world.Step(120);
        Tap(far.ScreenRect.Centre);
        // Two seconds later Far can be pressed although the lesson's block is still held, so a
        // resting highlight has to open that as well. Its task stays open, because resting isn't
        // the end.
        Assert.True(screen.Root.FarClicks == 1 && !highlight.IsCompleted, $"Nobody gets on with a key that is {how}.");
    }

    [Fact]
    public void A_highlight_comes_back_with_its_key_and_leaves_when_it_is_removed()
    {
        var screen = new TestHandle();
        Screens.ShowUI(screen, end.Token).Forget();
        world.Step(60);
        var (near, far) = (screen.Root!.Near, screen.Root.Far.Rect);
        var highlights = services.Resolve<IHighlightController>();
        var highlight = highlights.Highlight(end.Token, new HighlightArea(near.Rect, useTapIndicator: true));
        // Switched off before the first frame of the highlight, so it has to cope with a key that
        // never worked so far.
        near.Interactable = false;
        // Four seconds are more than the highlight waits before it rests.
        world.Step(240);
        near.Interactable = true;
        world.Step(60);
        Tap(far.ScreenRect.Centre);
        Tap(near.Rect.ScreenRect.Centre);
        Assert.Equal((1, 0), (screen.Root.NearClicks, screen.Root.FarClicks));

        // Sends the highlight to rest a second time: removing it in that state still has to
        // complete its task and leave no block.
        near.Interactable = false;
        world.Step(240);
        highlights.RemoveHighlight();
        world.Step(2);
        Assert.True(highlight.IsCompletedSuccessfully);
        Assert.Equal(UIBlockType.None, Block);
    }

    /// <summary>
    /// Both tasks stay open, but only the newer highlight lets touches through: Near gives 0 and
    /// Far 1. A single RemoveHighlight completes both tasks, after which Near can be pressed again.
    /// </summary>
    [Fact]
    public void A_second_highlight_joins_the_first_and_both_go_together()
    {
        var screen = new TestHandle();
        Screens.ShowUI(screen, end.Token).Forget();
        world.Step(60);
        var highlights = services.Resolve<IHighlightController>();
        var (near, far) = (screen.Root!.Near.Rect, screen.Root.Far.Rect);
        var first = highlights.Highlight(end.Token, new HighlightArea(near, useTapIndicator: true));
        world.Step(60);
        var second = highlights.Highlight(end.Token, new HighlightArea(far, useTapIndicator: true));
        world.Step(60);
        Tap(near.ScreenRect.Centre);
        Tap(far.ScreenRect.Centre);
        Assert.Equal((0, 1), (screen.Root.NearClicks, screen.Root.FarClicks));
        Assert.True(highlights.LatestHandle.HasValue);

        highlights.RemoveHighlight();
        world.Step(60);
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully && !highlights.LatestHandle.HasValue);
        Tap(near.ScreenRect.Centre);
        Assert.Equal(1, screen.Root.NearClicks);
    }

    /// <summary>
    /// An element with EnableHighlightsBehaviour gets its own objects switched on, so the task is
    /// complete at once and no handle is kept. An element without it and an unknown id in the same
    /// call don't make it wait.
    /// </summary>
    [Fact]
    public void What_highlights_itself_needs_no_cover()
    {
        var glow = new SceneObject("Glow", active: false);
        Scenes.Active.Add(new SceneObject("Shop")
        {
            new UIElementIdentifier { _id = "shop" }, new EnableHighlightsBehaviour { _highlightObjects = [glow] }, glow,
        });
        Scenes.Active.Add(new SceneObject("Plain", new RectTransform()) { new UIElementIdentifier { _id = "plain" } });
        var highlights = services.Resolve<IHighlightController>();
        Assert.True(highlights.HighlightFromIds(true, end.Token, "plain", "shop", "nothing").IsCompletedSuccessfully);
        Assert.True(glow.ActiveSelf && !highlights.LatestHandle.HasValue);
    }

    [Theory]
    [InlineData("Test/Missing", "Addressable loading for asset with key Test/Missing failed!")]
    [InlineData("Test/Broken", "Addressable loading for asset with key Test/Broken failed!")]
    [InlineData("Test/Rootless", "Unable to get ui root component from game object with key: Test/Rootless")]
    public void A_screen_that_cannot_be_shown_keeps_nobody_waiting(string key, string message)
    {
        var handle = new TestHandle(key);
        // The four waits start before ShowUI and would hang for ever if a failed load didn't move
        // the handle on to its end. They have to complete without an exception; the failure shows
        // only as one log entry.
        Task[] waits =
        [
            handle.WaitUntilLoaded(end.Token), handle.WaitUntilShown(end.Token), handle.WaitUntilHide(end.Token), handle.WaitUntilHidden(end.Token),
            Screens.ShowUI(handle, end.Token),
        ];
        world.Step(3);
        Assert.All(waits, static wait => Assert.True(wait.IsCompletedSuccessfully));
        Assert.Contains(message, Assert.Single(world.Log.Entries).Text);
        Assert.Equal(UIBlockType.None, Block);
    }

    [Fact]
    public void One_press_of_escape_is_offered_once_to_the_front_screen_while_it_idles()
    {
        var first = new TestHandle();
        var second = new TestHandle();
        Screens.ShowUI(first, end.Token).Forget();
        Screens.ShowUI(second, end.Token).Forget();
        world.Step(2);
        // Pressed while both screens are still opening. Holding the key until they idle must not
        // count as a press, so both stay at 0.
        Input.Hands.Hold(Key.Escape);
        world.Step(60);
        Assert.Equal((0, 0), (first.Root!.BackKeys, second.Root!.BackKeys));
        Input.Hands.Lift(Key.Escape);
        world.Step();
        // A new press needs the key to have been up for a frame. It is then held for 30 frames and
        // still counts once, for the front screen alone.
        Input.Hands.Hold(Key.Escape);
        world.Step(30);
        Assert.Equal((0, 1), (first.Root.BackKeys, second.Root.BackKeys));
    }

    [Fact]
    public void Enter_presses_the_main_button_of_the_front_screen_while_a_finger_could()
    {
        var first = new TestHandle();
        var second = new TestHandle();
        Screens.ShowUI(first, end.Token).Forget();
        Screens.ShowUI(second, end.Token).Forget();
        world.Step(5);
        // Even with the three frames held and three lifted, this is over before the screens have
        // opened.
        Tap(Key.Enter);
        Assert.Equal((0, 0), (first.Root!.NearClicks, second.Root!.NearClicks));     // they are still on their way
        world.Step(60);
        Tap(Key.Enter);
        Assert.Equal((0, 1, 0), (first.Root.NearClicks, second.Root.NearClicks, second.Root.FarClicks));
    }

    /// <summary>
    /// Holds the key for three frames and leaves three more for what it sets off.
    /// </summary>
    private void Tap(Key key)
    {
        Input.Hands.Hold(key);
        world.Step(3);
        Input.Hands.Lift(key);
        world.Step(3);
    }

    [Fact]
    public void A_cancelled_screen_goes_and_gives_everything_back()
    {
        var handle = new TestHandle();
        using var cancel = new CancellationTokenSource();
        var shown = Screens.ShowUI(handle, cancel.Token);
        world.Step(60);
        var again = Screens.ShowUI(handle, cancel.Token);
        // Showing a handle twice returns a task that has already failed instead of throwing, and
        // leaves the running screen idle.
        Assert.IsType<InvalidOperationException>(again.Exception!.InnerException);
        Assert.Equal(UIState.Idle, ((IUIHandle)handle).State);

        cancel.Cancel();
        world.Step();
        // Nothing clears Root, so it equals null only because a destroyed component compares equal
        // to null.
        Assert.True(shown.IsCanceled && handle.Root == null);
        Assert.Equal((UIState.Done, UIBlockType.None), (((IUIHandle)handle).State, Block));
    }

    [Fact]
    public void The_example_of_a_feature_opens_stays_and_goes()
    {
        var shown = services.Resolve<IExampleFeatureNameController>().ShowUI(end.Token);
        world.Step(60);
        // Escape doesn't close this screen: it stays for a second with the key held, until its
        // token is cancelled.
        Input.Hands.Hold(Key.Escape);
        world.Step(60);
        Assert.False(shown.IsCompleted);
        end.Cancel();
        world.Step();
        Assert.True(shown.IsCanceled && Scenes.Find<ExampleFeatureNameUIRoot>() == null);
        Assert.Empty(world.Log.Entries);
    }

    /// <summary>
    /// Blocks what lies below, which is why the lower one of two such screens is covered. The key
    /// can be swapped for one of the failing assets.
    /// </summary>
    private sealed class TestHandle(string key = "Test/Screen") : UIHandle
    {
        public TestRoot? Root { get; set; }
        public override string AddressableKey => key;
        public override bool IsBlockingLowerUI => true;
    }

    private sealed class TestRoot : UIRoot<TestHandle>
    {
        public required Button Near, Far;
        public int NearClicks, FarClicks, BackKeys;

        public bool IsCovered => IsBlockedByHigherUI.CurrentValue;

        /// <summary>
        /// Runs once the screen is loaded. Before that, Root of the handle is null, so tests have
        /// to step before they use it.
        /// </summary>
        protected override void Init()
        {
            UIHandle.Root = this;
            Near.Clicked += () => NearClicks++;
            Far.Clicked += () => FarClicks++;
        }

        /// <summary>
        /// Never ends by itself, so the screen stays until its token is cancelled.
        /// </summary>
        protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

        /// <summary>
        /// Counts the call and reports it as handled, since the count is above zero from the first
        /// call on.
        /// </summary>
        protected override bool HandleAndroidBackButton() => ++BackKeys > 0;
    }

    private sealed class SilentAnalytics : IAnalyticsController
    {
        public void SendEvent(AnalyticsEvent analyticsEvent, bool forced) { }

        public void SetUserProperty(AnalyticsUserProperty analyticsUserProperty) { }
    }
}

/*
 * Checks the icons that fly to a counter while its amount changes, and the registry through which
 * a counter is found. The constructor places a counter under one canvas and the renderer under
 * another, and connects the sounds. Fly starts a flight, which plays on a copy of the counter
 * below the renderer, so the tests step World and compare the copy, the icons and the untouched
 * counter. World runs 60 frames a second, which is how the frame counts below relate to times.
 */
namespace Quandrel.Tests.Application.TweenedIcons;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class FlyingIconsTests : IDisposable
{
    private const string Icon = "Flying Icon";

    private readonly World world = new();
    private readonly SoundsController sounds = new();
    private readonly SceneObject counter = Counter();
    private readonly TweenedIconsUIRenderer renderer = new();
    private readonly CancellationTokenSource end = new();

    public FlyingIconsTests()
    {
        Content.RegisterAll(typeof(SoundsContent).Assembly);
        Scenes.Active.Add(new SceneObject("Bar", Canvas.NewRect()) { new Canvas(), counter });
        Scenes.Active.Add(new SceneObject("Reward", Canvas.NewRect()) { new Canvas(), new SceneObject("Flight", RectTransform.Fill()) { renderer } });
        sounds.Setup(default).Forget();
        sounds.SetSoundsEnabled(true);
        counter.Require<SoundGeneratorBehaviour>().Setup(sounds);
        world.Step(10);
    }

    /// <summary>The copy of the counter that plays the flight.</summary>
    private SceneObject? Copy => renderer.Object.Find("Counter");

    /// <summary>
    /// Inactive icons are left out, so the number falls as soon as an icon has arrived.
    /// </summary>
    private int Flying => renderer.Object.Children.Count(static child => child.Name == Icon && child.ActiveSelf);

    public void Dispose()
    {
        end.Dispose();
        sounds.Dispose();
        world.Dispose();
    }

    private static SceneObject Counter()
    {
        var icon = RectTransform.At(Anchor.Left, 0, 0, 50, 50);
        var text = new Label("100", Theme.Plain(30));
        return new SceneObject("Counter", RectTransform.At(Anchor.TopRight, -30, -30, 200, 60))
        {
            new SceneObject("Icon", icon),
            new SceneObject("Text", RectTransform.Fill()) { text },
            new SoundGeneratorBehaviour(),
            new TweenedIconsUITargetAmountTextExtension { _textField = text, _textUpdateClip = SoundBook.Tick },
            new TweenedIconsUITarget
            {
                _counterTemplate = new Template(Counter),
                _iconTemplate = new Template(static () => new SceneObject(Icon, RectTransform.At(Anchor.Centre, 0, 0, 50, 50))),
                _flyTargetLocation = icon,
            },
        };
    }

    private static Label TextOf(SceneObject counter) => counter.GetInChildren<Label>()!;

    private Task Fly(int from, int to) => renderer.TweenIcons(new(300, 300), from, counter.Require<TweenedIconsUITarget>(), to, end.Token);

    /// <summary>
    /// Up to 20 icons fly, one for each unit of difference in either direction: 30 units give 20
    /// icons, 5 to 3 gives 2. The last row has a difference that doesn't fit into an int.
    /// </summary>
    [Theory]
    [InlineData(100, 130, 20)]
    [InlineData(5, 3, 2)]
    [InlineData(int.MinValue, int.MaxValue, 20)]
    public void The_counter_runs_from_the_first_arrival_on(int from, int to, int icons)
    {
        var flight = Fly(from, to);
        // Taken while the copy exists, since the copy is gone at the end but its label is still
        // read there. The copy has to be there before the first step.
        var amount = TextOf(Copy!);
        // 49 frames are 0.817 s, just short of the first arrival, and the 50th makes it 0.833 s.
        world.Step(49);                                 // the first icon needs 0.82 s
        Assert.Equal((icons, $"{from}"), (Flying, amount.Text));
        Assert.Equal(((RectTransform)counter.Transform).ScreenRect, ((RectTransform)Copy!.Transform).ScreenRect);
        world.Step(1);
        Assert.Equal(icons - 1, Flying);
        world.Step(35);
        Assert.True(flight.IsCompletedSuccessfully);
        // The copy ends on the new amount, while the counter itself keeps its 100 throughout.
        Assert.Equal(($"{to}", "100", 0), (amount.Text, TextOf(counter).Text, renderer.Object.Children.Count));
    }

    [Fact]
    public void Ticks_keep_a_tenth_of_a_second_apart()
    {
        Fly(0, 1000).Forget();
        world.Step(100);
        var ticks = world.Get<SoundSystem>().Played.Select(static sound => sound.Frame).ToList();
        Assert.InRange(ticks.Count, 4, 6);
        // A tenth of a second is 6 frames. With 20 icons but at most 6 ticks, many arrivals have
        // to stay silent.
        Assert.All(ticks.Zip(ticks.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 6, 8));
    }

    [Fact]
    public void Equal_amounts_and_cancelled_flights_leave_nothing_behind()
    {
        Assert.True(Fly(7, 7).IsCompletedSuccessfully);
        world.Step();
        Assert.Empty(renderer.Object.Children);

        var flight = Fly(0, 50);
        // Lies between the first arrival at frame 50 and the end by frame 85, so the cancellation
        // meets a flight that is half done.
        world.Step(60);
        end.Cancel();
        world.Step();
        Assert.True(flight.IsCanceled);
        Assert.Empty(renderer.Object.Children);
        Assert.Empty(world.Log.Entries);
    }

    [Fact]
    public void A_counter_is_found_as_long_as_it_is_registered()
    {
        var (icons, key, target) = (new TweenedIconsController(), new TweenedIconsTargetKey(), counter.Require<TweenedIconsUITarget>());
        var registration = icons.RegisterTarget(key, target);
        // A key that is taken is refused, even for the same target.
        Assert.Throws<ArgumentException>(() => icons.RegisterTarget(key, target));
        // Keys count by identity: a second key made in the same way finds nothing.
        Assert.Equal((true, false), (icons.GetTarget(key).HasValue, icons.GetTarget(new TweenedIconsTargetKey()).HasValue));
        registration.Dispose();
        Assert.False(icons.GetTarget(key).HasValue);
    }
}

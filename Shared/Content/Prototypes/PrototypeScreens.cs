namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that prototypes share, to be put among the roots of their scenes.</summary>
public static class PrototypeScreens
{
    private const float CoinSize = 72, BarWidth = 130, BarHeight = 20, BarRim = 5;

    /// <summary>Money that counts in one game only must not look like that of the house.</summary>
    public const string PlayCoin = "PlayCoin";

    private static readonly Clip Jump = new Clip("Jump", .3f).Scale("", [(0, 1), (.3f, 1.18f), (.65f, .96f), (1, 1)]);

    private static readonly StateTable Opening = new StateTable()
        .Add("Closed", new Clip("Closed", .2f).Scale("Bar", [(0, 1), (1, 0)], Ease.InBack))
        .Add("Open", new Clip("Open", .25f).Scale("Bar", [(0, 0), (1, 1)], Ease.OutBack))
        .Go("Closed", "Open", When.On("Open")).Go("Open", "Closed", When.Off("Open"));

    /// <summary>What hangs in the balance blinks; a strong blow shakes the bar, a weak one only nudges it.</summary>
    public static readonly StateTable Previews = new StateTable()
        .Add("Calm", new Clip("Calm", .1f).Number<Image>("Trace", static (image, alpha) => image.Alpha = alpha, [(0, 1), (1, 1)])
            .Turn("Bar", [(0, default)]))
        .Add("Strong", new Clip("Strong", .3f, loops: true)
            .Number<Image>("Trace", static (image, alpha) => image.Alpha = alpha, [(0, 1), (.5f, .2f), (1, 1)])
            .Turn("Bar", [(0, default), (.25f, new(0, 0, 4)), (.75f, new(0, 0, -4)), (1, default)]))
        .Add("Weak", new Clip("Weak", 1, loops: true)
            .Number<Image>("Trace", static (image, alpha) => image.Alpha = alpha, [(0, 1), (.5f, .6f), (1, 1)]))
        .Add("Blinking", new Clip("Blinking", .6f, loops: true)
            .Number<Image>("Trace", static (image, alpha) => image.Alpha = alpha, [(0, 1), (.5f, .3f), (1, 1)]))
        .GoFromAny("Strong", When.On("Strong")).GoFromAny("Weak", When.On("Weak"), When.Off("Strong"))
        .Go("Strong", "Calm", When.Off("Strong")).Go("Weak", "Calm", When.Off("Weak"))
        .Go("Calm", "Blinking", When.On("Damage Preview")).Go("Calm", "Blinking", When.On("Heal Preview"))
        .Go("Blinking", "Calm", When.Off("Damage Preview"), When.Off("Heal Preview"));

    /// <summary>The coins of the scene, at the upper right: <see cref="GenericCoinUI"/>.</summary>
    public static SceneObject Coins(int count = 0)
    {
        var counter = Widgets.Counter(RectTransform.At(Anchor.TopRight, -Theme.Margin, -46, 240, 92), PlayCoin, "0");
        var jump = new ClipPlayer(Jump);
        counter.Add(jump);
        counter.Add(new InvisibleGraphic());        // a touch of it is no jump
        var flying = new CanvasGroup { BlocksTouches = false };
        return new SceneObject("Coins", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud },
            new GenericCoinUI
            {
                _gameUICanvasGroup = flying, _coinCountIcon = (RectTransform)counter.Find(PlayCoin)!.Transform,
                _coinCountAnim = jump, CoinCount = count,
                _coinCountText = counter.GetInChildren<Label>(true)!,
                _coinIconTemplate = new(static () => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, CoinSize, CoinSize), PlayCoin)),
                _moveCurve = new((0, 0), (.2f, .3f), (.5f, .72f), (1, 1)),      // soon away from those who earned them, whose faces they hide
            },
            counter, new SceneObject("Flying", RectTransform.Fill()) { flying },
        };
    }

    /// <summary>Makes bars over the heads of the scene: <see cref="GenericHealthBarEngine"/>.</summary>
    public static SceneObject HealthBars() => new("Health Bars", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, new GenericHealthBarEngine { _healthBarTemplate = new(HealthBar) },
    };

    private static SceneObject HealthBar() => HealthBar(static (health, trace, animator, place) =>
        new GenericHealthBar { _slider = health, _damageSlider = trace, _animator = animator, _place = place });

    /// <summary>A bar for heads that have a kind of their own.</summary>
    /// <param name="make">Given what shows the health, what shows the last blow, what opens the bar, and what keeps it in its place.</param>
    public static SceneObject HealthBar(Func<SliderBar, SliderBar, Animator, StickTo, GenericHealthBar> make)
    {
        var place = new StickTo();
        var bar = HealthBar((front, back, animator) => make(front, back, animator, place));
        bar.Add(place);
        return bar;
    }

    /// <summary>A bar that finds its place by itself.</summary>
    /// <param name="make">Given what shows the health, what shows the last blow, and what opens the bar.</param>
    public static SceneObject HealthBar(Func<SliderBar, SliderBar, Animator, Component> make)
    {
        Image health = new() { Radius = BarHeight / 2, Colour = Theme.Go.Bottom, Fill = ImageFill.FromLeft },
            trace = new() { Radius = BarHeight / 2, Colour = 0xFFF0B0, Fill = ImageFill.FromLeft };
        SliderBar front = Bar(health), back = Bar(trace);
        var animator = new Animator(Opening, Previews);
        return new SceneObject("Health", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, BarWidth, BarHeight))
        {
            animator, make(front, back, animator),
            new SceneObject("Bar", RectTransform.Fill(-BarRim, -BarRim, -BarRim, -BarRim))
            {
                new PanelFace
                {
                    Skin = new Skin { Top = Theme.Night, Bottom = Theme.Ink, Edge = 0xFFFFFF, Radius = BarHeight / 2 + BarRim, Border = 3 },
                    ShadowSoftness = 8, ShadowDrop = 5,
                },
                new SceneObject("Trace", RectTransform.Fill(BarRim, BarRim, BarRim, BarRim)) { trace, back },
                new SceneObject("Health", RectTransform.Fill(BarRim, BarRim, BarRim, BarRim)) { health, front },
            },
        };

        static SliderBar Bar(Image fill) => new() { Interactable = false, CatchesTouches = false, Value = 1, Fill = fill };
    }
}

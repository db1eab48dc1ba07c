namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Application.Shop;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The sign that pops up after a purchase: a tick, a cross, or a clock for what is still on its way.</summary>
public sealed class PurchaseStatusContent : Content
{
    private const float Length = PurchaseStatusInfoUIRoot.STAY_DURATION + PurchaseStatusInfoUIRoot.HIDE_DURATION;
    private const float Leaves = PurchaseStatusInfoUIRoot.STAY_DURATION / Length;

    private static readonly string[] Signs = ["Thanks", "Sorry", "Later"];

    private static readonly StateTable States = new StateTable().Add("Later", Pop("Later"))
        .AddTriggered(PurchaseStatusInfoUIRoot.ANIM_TRIGGER_COMPLETE, Pop("Thanks"))
        .AddTriggered(PurchaseStatusInfoUIRoot.ANIM_TRIGGER_FAIL, Pop("Sorry").Move("Sorry",
            [(0, At(0)), (0.2f, At(0)), (0.24f, At(-34)), (0.28f, At(30)), (0.32f, At(-20)), (0.36f, At(10)), (0.4f, At(0))]));

    public override void Register() => Assets.Register("PurchaseStatusInfoUI", Build);

    private static Vector3 At(float x) => new(x, 0, 0);

    private static Clip Pop(string sign)
    {
        var clip = new Clip(sign, Length);
        foreach (string other in Signs) clip.Switch(other, (0, other == sign));
        clip.Number<CanvasGroup>(
            "Shade", static (shade, alpha) => shade.Alpha = alpha, [(0, 0), (0.14f, 0.8f), (Leaves, 0.8f), (Leaves + 0.2f, 0), (1, 0)]);
        return clip.Scale(sign,
            [(0, 0), (0.1f, 1.16f), (0.16f, 0.96f), (0.2f, 1), (Leaves, 1), (Leaves + 0.06f, 1.1f), (Leaves + 0.2f, 0), (1, 0)]);
    }

    private static SceneObject Build()
    {
        var animator = new Animator(States);
        var sounds = new SoundGeneratorBehaviour();
        var thanks = Sign("Thanks", "Tick", "Thank you!", Theme.Go);
        thanks.Add(new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 0, 0)) { new SparksFace { Burst = 70 } });
        var screen = ScreenParts.Display("PurchaseStatusInfoUI", new PurchaseStatusInfoUIRoot
        {
            _animator = animator, _soundGenerator = sounds, _popClip = SoundBook.Pop2, _hideClip = SoundBook.Whoosh,
        }, CanvasBand.Screen,
            new SceneObject("Shade", RectTransform.Fill())
            {
                new CanvasGroup { Alpha = 0 }, new Image { Colour = Theme.Dimmer with { A = 150 }, CatchesTouches = true },
            },
            thanks, Sign("Sorry", "Cross", "Maybe next time!", Theme.Stop), Sign("Later", "Clock", "On its way!", Theme.Way),
            new SceneObject("Sounds") { sounds });
        screen.Add(animator);
        return screen;
    }

    private static SceneObject Sign(string name, string icon, string text, in Tone tone)
    {
        const float size = 330;
        return new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, size, size), active: false)
        {
            new SceneObject("Badge", RectTransform.Fill()) { Looks.Badge(tone, size) },
            new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, 4, size * 0.72f, size * 0.72f))
            {
                new Image { Sprite = icon, SignLine = tone.Line },
            },
            Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Top, 0, -20, 1000, 130), text, Theme.Floating(88, tone)),
        };
    }
}

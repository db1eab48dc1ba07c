/*
 * Shows the outcome of a purchase as one of three signs over a shade. Build makes all signs
 * inactive and hands the animator and sounds to PurchaseStatusInfoUIRoot, whose trigger names lead
 * to "Thanks" or "Sorry"; "Later" is the state without a trigger. Pop makes the clip of a state,
 * which turns its own sign on, the others off, and fades the shade.
 */
namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Application.Shop;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells for a moment how a purchase ended: the player is glad, or waves to the shop until next time.</summary>
public sealed class PurchaseStatusContent : Content
{
    private const float Length = PurchaseStatusInfoUIRoot.STAY_DURATION + PurchaseStatusInfoUIRoot.HIDE_DURATION;
    /// <summary>
    /// A share of the whole clip, as key times here run from 0 to 1: a stay three times as long as
    /// the hiding would give 0.75. Pop needs it between 0.2 and 0.8, or its keys fall out of order.
    /// </summary>
    private const float Leaves = PurchaseStatusInfoUIRoot.STAY_DURATION / Length;

    /// <summary>
    /// Must stay above States: static fields are set in the order they are written, and Pop reads
    /// this array while States is being made. The names must match those given to Sign.
    /// </summary>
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
        // The other signs are switched off as well, since an earlier state may have left one on.
        foreach (string other in Signs) clip.Switch(other, (0, other == sign));
        clip.Number<CanvasGroup>(
            "Shade", static (shade, alpha) => shade.Alpha = alpha, [(0, 0), (0.08f, 1), (Leaves, 1), (Leaves + 0.2f, 0), (1, 0)]);
        return clip.Scale(sign,
            [(0, 0), (0.1f, 1.16f), (0.16f, 0.96f), (0.2f, 1), (Leaves, 1), (Leaves + 0.06f, 1.1f), (Leaves + 0.2f, 0), (1, 0)]);
    }

    private static SceneObject Build()
    {
        var animator = new Animator(States);
        // One instance goes to two places: the root plays through it, and the "Sounds" object
        // holds it in the tree.
        var sounds = new SoundGeneratorBehaviour();
        var thanks = Sign("Thanks", "Tick", "Enjoy!", Theme.Go, FigureClips.Cheer);
        thanks.Add(new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 0, 0)) { new SparksFace { Burst = 70 } });
        var screen = ScreenParts.Display("PurchaseStatusInfoUI", new PurchaseStatusInfoUIRoot
        {
            _animator = animator, _soundGenerator = sounds, _popClip = SoundBook.Pop2, _hideClip = SoundBook.Whoosh,
        }, CanvasBand.Screen,
            new SceneObject("Shade", RectTransform.Fill())
            {
                new CanvasGroup { Alpha = 0 }, Meadow.Ground(-60),
            },
            thanks, Sign("Sorry", "Heart", "Maybe next time!", Theme.Stop, FigureClips.WaveHand),
            Sign("Later", "Clock", "On its way!", Theme.Way, FigureClips.WaveHand),
            new SceneObject("Sounds") { sounds });
        screen.Add(animator);
        return screen;
    }

    /// <summary>
    /// All heights hang on feet: at -400 the text lies at -530 and the badge at -700.
    /// </summary>
    private static SceneObject Sign(string name, string icon, string text, in Tone tone, Clip does)
    {
        const float size = 190, feet = -400;
        return new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, 0, 0), active: false)
        {
            GladHero.Friend(RectTransform.At(Anchor.Centre, 330, feet + 30, 0, 0), 480, 18),
            GladHero.Create(RectTransform.At(Anchor.Centre, -90, feet, 0, 0), 1000, -6, does),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, feet - 130, 1000, 140), text, Theme.Floating(100, tone)),
            new SceneObject("Badge", RectTransform.At(Anchor.Centre, 0, feet - 300, size, size))
            {
                Looks.Badge(tone, size),
                new SceneObject("Icon", RectTransform.At(Anchor.Centre, 0, 2, size * 0.72f, size * 0.72f))
                {
                    new Image { Sprite = icon, SignLine = tone.Line },
                },
            },
        };
    }
}

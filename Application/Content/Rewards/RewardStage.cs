namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The stage on which all rewards are handed over: light that turns in the dark, the reward in the middle under a ribbon, and one
/// key to go on.
/// </summary>
public static class RewardStage
{
    private const float RibbonWidth = 700, RibbonHeight = 136, KeyHeight = 176, Lifted = 130;

    private static readonly Rgba Dark = new(28, 22, 104, 245);

    private static readonly Clip Leave = new Clip("Leave", 0.4f)
        .Scale("Content", [(0, 1), (0.25f, 1.06f), (1, 0.2f)], Ease.InQuad)
        .Number<CanvasGroup>("Content", static (group, alpha) => group.Alpha = alpha, [(0, 1), (0.55f, 1), (1, 0)])
        .Number<CanvasGroup>("Ground", static (group, alpha) => group.Alpha = alpha, [(0, 1), (0.3f, 1), (1, 0)]);

    /// <summary>For the screens that leave by an animator: the reward shrinks away towards the player's pocket.</summary>
    public static readonly StateTable Leaving = new StateTable().Add("Stay").AddTriggered("Disappear", Leave).AddTriggered("HatDisappear", Leave);

    /// <summary>The one key of such a screen.</summary>
    public static SceneObject ContinueKey() =>
        Widgets.Key(RectTransform.Across(0, 60, KeyHeight, 130, 130), "Continue", Theme.Go, size: 78, main: true).Tappable();

    /// <param name="reward">What lies in the middle, placed around the centre of the light.</param>
    public static SceneObject Build(string name, Component root, string headline, in Tone tone, SceneObject continueKey, params ReadOnlySpan<SceneObject> reward)
    {
        var middle = new SceneObject("Reward", RectTransform.At(Anchor.Centre, 0, Lifted, 0, 0));
        foreach (var part in reward) middle.Add(part);
        var ribbon = Widgets.Ribbon(RectTransform.At(Anchor.Centre, 0, Lifted + 540, RibbonWidth, RibbonHeight), headline, tone);
        ribbon.Add(new Appearing());
        return ScreenParts.Screen(name, root, Ground(), middle, ribbon, continueKey);
    }

    /// <summary>Icons in a heap: one in front, the others around and behind it.</summary>
    public static SceneObject Heap(string icon, int count, float size)
    {
        var heap = new SceneObject("Heap", RectTransform.At(Anchor.Centre, 0, 0, size, size)) { new Appearing() };
        if (count > 3)
        {
            Add(-0.33f, 0.25f, 0.36f);
            Add(0.33f, 0.25f, 0.36f);
            Add(0, -0.3f, 0.4f);
        }

        if (count > 1)
        {
            Add(-0.27f, -0.12f, 0.5f);
            Add(0.27f, -0.12f, 0.5f);
        }

        Add(0, count > 1 ? 0.1f : 0, count > 1 ? 0.62f : 0.9f);
        return heap;

        void Add(float x, float y, float share) => heap.Add(Widgets.Icon(RectTransform.At(Anchor.Centre, x * size, y * size, share * size, share * size), icon));
    }

    /// <summary>The amount, large, below the reward.</summary>
    public static SceneObject Amount(in Tone tone, string text = "") =>
        Widgets.Text(RectTransform.At(Anchor.Centre, 0, -370, 900, 200), text, Theme.Title(170, tone), "Amount");

    private static SceneObject Ground() => new("Ground", RectTransform.Fill())
    {
        new Image { Colour = Dark, CatchesTouches = true },
        new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, Lifted, 2500, 2500)) { new RaysFace { Light = 1, Near = new(150, 130, 255, 150), TurnsPerSecond = 0.02f } },
        new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, Lifted, 0, 0)) { new SparksFace { Burst = 60 } },
    };
}

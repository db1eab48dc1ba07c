namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The stage on which all rewards are handed over: the player's own meadow, the reward in the middle under a ribbon, and one
/// key to go on.
/// </summary>
public static class RewardStage
{
    private const float Width = 1080, Height = 1420, TopMargin = 30, RibbonWidth = 700, RibbonHeight = 136;
    private const float KeyHeight = 176, KeyBottom = 60, KeyRoom = KeyBottom + KeyHeight + 30;

    /// <summary>Where the light shines, above the middle of the stage; the stage stands in what the key leaves free.</summary>
    private const float Light = 90, LightOnScreen = Light + (KeyRoom - TopMargin) / 2;

    private const float HeapSize = 440, HeapPlace = -250, HeroSize = 540, HeroFeet = -250, Horizon = 40;

    /// <summary>Where the pieces of a heap lie and how large they are, in shares of the heap, from front to back.</summary>
    private static readonly (float X, float Y, float Size)[] Pile =
        [(-0.28f, -0.16f, 0.52f), (0.28f, -0.18f, 0.52f), (0, 0.06f, 0.66f), (-0.36f, 0.2f, 0.42f), (0.36f, 0.2f, 0.42f), (0, -0.26f, 0.5f)];

    private static readonly Clip Leave = new Clip("Leave", 0.4f)
        .Scale("Content", [(0, 1), (0.25f, 1.06f), (1, 0.2f)], Ease.InQuad)
        .Number<CanvasGroup>("Content", static (group, alpha) => group.Alpha = alpha, [(0, 1), (0.55f, 1), (1, 0)])
        .Number<CanvasGroup>("Ground", static (group, alpha) => group.Alpha = alpha, [(0, 1), (0.3f, 1), (1, 0)]);

    /// <summary>For the screens that leave by an animator: the reward shrinks away towards the player's pocket.</summary>
    public static readonly StateTable Leaving = new StateTable().Add("Stay").AddTriggered("Disappear", Leave).AddTriggered("HatDisappear", Leave);

    /// <summary>The one key of such a screen.</summary>
    public static SceneObject ContinueKey() =>
        Widgets.Key(RectTransform.Across(0, KeyBottom, KeyHeight, 130, 130), "Continue", Theme.Go, size: 78, main: true).Tappable();

    /// <param name="reward">What lies in the middle, placed around the centre of the light.</param>
    public static SceneObject Build(
        string name, Component root, string headline, in Tone tone, SceneObject continueKey, params ReadOnlySpan<SceneObject> reward)
    {
        var middle = new SceneObject("Reward", RectTransform.At(Anchor.Centre, 0, Light, 0, 0));
        foreach (var part in reward) middle.Add(part);
        var ribbon = Widgets.Ribbon(RectTransform.At(Anchor.Top, 0, 0, RibbonWidth, RibbonHeight), headline, tone);
        ribbon.Add(new Appearing());
        var room = new SceneObject("Room", RectTransform.Fill(0, KeyRoom, 0, TopMargin))
        {
            new SceneObject("Stage", RectTransform.At(Anchor.Centre, 0, 0, Width, Height)) { new ShrinkToFit(), middle, ribbon },
        };
        return ScreenParts.Screen(name, root, Ground(), room, continueKey);
    }

    public static Label HeadlineOf(SceneObject screen) => screen.FindDeep("Ribbon")!.GetInChildren<Label>(includeInactive: true)!;

    /// <summary>Money that was gained: the player jumps for joy in a heap of it, and more of it is in the air.</summary>
    public static SceneObject Hoard(string icon, int count) => new("Hoard", RectTransform.At(Anchor.Centre, 0, 30, Width * 0.94f, HeapSize * 1.3f))
    {
        new GlitterFace { Icon = icon }, new Appearing(), GladHero.Create(RectTransform.At(Anchor.Centre, -70, HeroFeet, 0, 0), HeroSize),
        GladHero.Friend(RectTransform.At(Anchor.Centre, 290, HeroFeet + 40, 0, 0), HeroSize * .62f, 18),
        new SceneObject("Pile", RectTransform.At(Anchor.Centre, 0, HeapPlace, 0, 0)) { Heap(icon, count, HeapSize) },
    };

    /// <summary>Icons in a heap, from one piece to six.</summary>
    public static SceneObject Heap(string icon, int count, float size)
    {
        var heap = new SceneObject("Heap", RectTransform.At(Anchor.Centre, 0, 0, size, size)) { new Appearing() };
        for (int i = Math.Min(count, Pile.Length) - 1; i >= 0; i--)
        {
            var (x, y, share) = count == 1 ? (0, 0, 0.9f) : Pile[i];
            heap.Add(Widgets.Icon(RectTransform.At(Anchor.Centre, x * size, y * size, share * size, share * size), icon));
        }

        return heap;
    }

    /// <summary>The amount, large, below the reward.</summary>
    public static SceneObject Amount(in Tone tone, string text = "") =>
        Widgets.Text(RectTransform.At(Anchor.Centre, 0, -500, 940, 230), text, Theme.Title(200, tone), "Amount");

    private static SceneObject Ground()
    {
        var ground = Meadow.Ground(Horizon);
        ground.Add(new SceneObject("Light", RectTransform.At(Anchor.Centre, 0, LightOnScreen, 1000, 900))
        {
            new SparksFace { Burst = 60 }, new GlitterFace(),
        });
        return ground;
    }
}

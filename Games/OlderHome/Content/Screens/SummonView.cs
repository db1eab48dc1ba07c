namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A ball falls out of the dark, trembles, and opens: this is who moves in.</summary>
internal static class SummonView
{
    private const float Seconds = 2.3f, Lands = .26f, Opens = .62f, Middle = 60, Flash = .05f;
    private const string View = "View", Ball = "View/Ball", Prize = "View/Prize", Rays = "View/Rays", Words = "View/Words", Light = "View/Light", Snips = "View/Snips";

    private static readonly MeshRecipe Capsule = new("Prize Ball", 1500, static () => new Shape(
        Kit.Ball(.5f, 5).Paint(static (p, _) => p.Y < 0 ? Palette.Red : Palette.White).Gloss(.9f),
        Kit.Torus(.5f, .045f, 32, 1).Paint(Palette.Yellow).Gloss(.6f)));

    private static readonly Clip Summoned = new Clip("Summon", Seconds)
        .Switch(View, (0, true)).Switch(Ball, (0, true), (Opens, false)).Switch(Prize, (0, false), (Opens, true)).Switch(Rays, (0, false), (Opens, true)).Switch(Snips, (0, false), (Opens, true))
        .Switch(Words, (0, false), (.74f, true))
        .Number<CanvasGroup>(View, static (group, alpha) => group.Alpha = alpha, [(0, 0), (.1f, 1)])
        .Move(Ball, [(0, new(0, 1300, 0)), (Lands, new(0, Middle, 0)), (Lands + .05f, new(0, Middle + 90, 0)), (Lands + .1f, new(0, Middle, 0)), (1, new(0, Middle, 0))], Ease.InOutSine)
        .Turn(Ball, [(0, new(0, 0, 160)), (Lands, default), (.40f, new(0, 0, 14)), (.44f, new(0, 0, -14)), (.48f, new(0, 0, 18)), (.52f, new(0, 0, -18)), (.56f, new(0, 0, 22)), (.6f, default), (1, default)])
        .Scale(Ball, [(0, Vector3.One), (Lands, Vector3.One), (Lands + .02f, new(1.25f, .75f, 1)), (Lands + .06f, Vector3.One), (.54f, Vector3.One), (Opens, new(1.4f))])
        .Scale(Prize, [(Opens, 0), (Opens + .1f, 1.2f), (Opens + .17f, 1)])
        .Number<Image>(Light, static (light, alpha) => light.Alpha = alpha, [(0, 0), (Opens - .01f, 0), (Opens, .9f), (Opens + Flash * 3, 0), (1, 0)])
        .Event(Lands, "Lands").Event(Opens, "Opens");

    private static readonly StateTable Table = new StateTable()
        .Add("Away", new Clip("Away", .1f).Switch(View, (0, false)))
        .AddTriggered("Summon", Summoned, restarts: true)
        .Add("Leaving", new Clip("Leave", .3f).Number<CanvasGroup>(View, static (group, alpha) => group.Alpha = alpha, [(0, 1), (1, 0)]), next: "Away")
        .GoFromAny("Leaving", When.Trigger("Close"));

    /// <summary>What the game writes on, and where it puts the prize.</summary>
    public sealed record Parts(Animator Animator, Transform Prize, Label Name, Label Description, Button Close);

    public static SceneObject Build(out Parts parts)
    {
        var animator = new Animator(Table);
        var (name, text) = (new Label("", Theme.OnColour(74, Theme.Video)), new Label("", Theme.Floating(46, Theme.Video) with { Wrap = true }));
        var close = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 560, 170), "Welcome!", Theme.Go, size: 78, main: true).Clicking();
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 0, 620, 620), out var prize, heading: 190);
        parts = new(animator, prize, name, text, close.Require<Button>());
        var ball = new SceneObject("Model", Vector3.Zero, new(-10, 20, 0), 300, layer: Layers.UI) { Capsule.Drawn() };
        return new SceneObject("Summoned", Canvas.NewRect())
        {
            new Canvas { SortOrder = 5 }, animator, new SummonSounds(), new SoundSource(),
            new SceneObject(View, RectTransform.Fill(), active: false)
            {
                new CanvasGroup(), Widgets.Veil(Theme.Night.Fade(.94f), new(0x5A, 0x2C, 0x9E, 235)),
                new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, Middle, 1700, 1700)) { new RaysFace { Near = new(255, 226, 150, 90), Light = 1 } },
                new SceneObject("Ball", RectTransform.At(Anchor.Centre, 0, Middle, 320, 320)) { ball },
                new SceneObject("Prize", RectTransform.At(Anchor.Centre, 0, Middle, 620, 620)) { stand },
                new SceneObject("Words", RectTransform.Fill())
                {
                    new SceneObject("Name", RectTransform.At(Anchor.Top, 0, -300, 760, 140)) { new Appearing(), new RibbonFace { Tone = Theme.Video }, new SceneObject("Text", RectTransform.Fill(30, 16, 30, 8)) { name } },
                    new SceneObject("Text", RectTransform.At(Anchor.Bottom, 0, 420, 880, 150)) { new Appearing { Turn = 2 }, text }, close,
                },
                new SceneObject("Snips", RectTransform.Fill()) { new ConfettiFace { Shot = 90 } },
                new SceneObject("Light", RectTransform.Fill()) { new Image { Colour = 0xFFF6DC } },
            },
        };
    }

    private sealed class SummonSounds : Component, IClipListener
    {
        public void OnClipEvent(string name)
        {
            var source = Object.Require<SoundSource>();
            source.Play(name == "Lands" ? SoundBook.ChestWobble : SoundBook.Reveal);
            if (name == "Opens") source.Play(SoundBook.Confetti);
        }
    }
}

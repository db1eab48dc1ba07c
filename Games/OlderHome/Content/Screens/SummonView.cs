/*
 * Plays the scene in which a new friend arrives: an egg drops into the night garden, shakes and
 * gives way to the prize. Build makes the objects, and Table drives them through one Animator: the
 * trigger Summon runs the Summoned clip, and Close leads through Leaving back to Away, where View
 * is off. Clips find objects by path, so the names in Build and the path constants must change
 * together. Through Parts, HomeScreens connects the scene to the UIManager.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Stars fly up where it was paid for; then an egg falls out of the dark, trembles, and opens: this is who moves in.</summary>
internal static class SummonView
{
    /// <summary>
    /// Darkens, Lands, Opens and Flash are shares of the clip, not seconds: out of 2.3 seconds, the
    /// egg lands after about .6 and opens after about 1.43.
    /// </summary>
    private const float Seconds = 2.3f, Darkens = .11f, Lands = .26f, Opens = .62f, Middle = 60, Flash = .02f, Aside = 210, Horizon = 40;
    private const string View = "View", Shell = "View/Egg", Prize = "View/Prize", Rays = "View/Rays", Words = "View/Words", Light = "View/Light",
        Snips = "View/Snips", Start = "Start";

    /// <summary>Banded like a jester's sleeve.</summary>
    private static readonly MeshRecipe Egg = new("Friend's Egg", 3600, static () =>
    {
        const int rings = 44;
        var outline = new (float, float, float)[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            // The outline runs from the lower tip to the upper, with radius 0 at both so that the
            // egg closes. The cosine term makes it fuller below: the radius is about .39 at 45
            // degrees but .32 at 135.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / rings);
            outline[i] = (.5f * sin * (1 + cos * .14f), -.64f * cos, 0);
        }

        // Adding .7 lifts the lowest point, -.64, above zero, so the remainder can't turn
        // negative. Bands are about .15 high and run mint, cream, violet, cream, then again.
        return Kit.Lathe(outline, 36, null, 1).Paint(static (p, _) => ((int)MathF.Floor((p.Y + .7f) * 6.5f) % 4) switch
        {
            0 => Palette.Mint, 2 => Palette.Violet, _ => (Rgba)0xFFF6E0,
        }).Gloss(.7f);
    });

    /// <summary>
    /// Egg and prize change places at Opens, and the flash peaks at that moment, covering the swap,
    /// and is gone at .68. The shakes widen from 14 to 22 degrees and end at .6; their times are
    /// plain numbers, so they don't move along when Lands or Opens is changed.
    /// </summary>
    private static readonly Clip Summoned = new Clip("Summon", Seconds)
        .Switch(Start, (0, true)).Switch(View, (0, false), (Darkens, true))
        .Switch(Shell, (0, true), (Opens, false)).Switch(Prize, (0, false), (Opens, true))
        .Switch(Rays, (0, false), (Opens, true)).Switch(Snips, (0, false), (Opens, true))
        .Switch(Words, (0, false), (.74f, true))
        .Move(Shell, [(0, new(Aside, 1300, 0)), (Darkens, new(Aside, 1300, 0)), (Lands, new(Aside, Middle, 0)),
            (Lands + .05f, new(Aside, Middle + 90, 0)), (Lands + .1f, new(Aside, Middle, 0)), (1, new(Aside, Middle, 0))], Ease.InOutSine)
        .Turn(Shell, [(0, new(0, 0, 160)), (Lands, default), (.40f, new(0, 0, 14)), (.44f, new(0, 0, -14)), (.48f, new(0, 0, 18)),
            (.52f, new(0, 0, -18)), (.56f, new(0, 0, 22)), (.6f, default), (1, default)])
        .Scale(Shell, [(0, Vector3.One), (Lands, Vector3.One), (Lands + .02f, new(1.25f, .75f, 1)), (Lands + .06f, Vector3.One), (.54f, Vector3.One),
            (Opens, new(1.4f))])
        .Scale(Prize, [(Opens, 0), (Opens + .1f, 1.2f), (Opens + .17f, 1)])
        .Number<Image>(Light, static (light, alpha) => light.Alpha = alpha, [(0, 0), (Opens - .01f, 0), (Opens, .5f), (Opens + Flash * 3, 0), (1, 0)])
        .Event(Lands, "Lands").Event(Opens, "Opens");

    /// <summary>
    /// Away switches Start off as well, so that the next Summon can switch it on anew. A Summon
    /// during a running one starts the clip over.
    /// </summary>
    private static readonly StateTable Table = new StateTable()
        .Add("Away", new Clip("Away", .1f).Switch(View, (0, false)).Switch(Start, (0, false)))
        .AddTriggered("Summon", Summoned, restarts: true)
        .Add("Leaving", new Clip("Leave", .3f).Scale(Prize, [(0, 1), (1, 0)], Ease.InBack), next: "Away")
        .GoFromAny("Leaving", When.Trigger("Close"));

    /// <summary>What the game writes on, and where it puts the prize.</summary>
    public sealed record Parts(Animator Animator, Transform Prize, Label Name, Label Description, Button Close);

    public static SceneObject Build(out Parts parts)
    {
        var animator = new Animator(Table);
        var (name, text) = (new Label("", Theme.OnColour(74, Theme.Video)), new Label("", Theme.Floating(46, Theme.Video) with { Wrap = true }));
        var close = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 720, 170), "Welcome to our tree!", Theme.Go, size: 62, main: true).Clicking();
        // This prize is the transform inside the stand that takes the model, not the View/Prize
        // object that the clips switch and scale, so a model can be exchanged without touching the
        // animation.
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 0, 1000, 1000), out var prize, heading: 190);
        parts = new(animator, prize, name, text, close.Require<Button>());
        var egg = new SceneObject("Model", Vector3.Zero, new(-10, 20, 0), 400, layer: Layers.UI) { Egg.Drawn() };
        // Start stands outside View, so its stars can show from the beginning, while View stays
        // off until Darkens. Inside View the order runs from back to front, with Light last.
        return new SceneObject("Summoned")
        {
            animator, new SummonSounds(), new SoundSource(),
            new SceneObject(Start, Vector3.UnitY, active: false) { new Particles { Style = HomeEffects.Stars, Burst = 24 } },
            new SceneObject(View, Canvas.NewRect(), active: false)
            {
                new Canvas { SortOrder = 5 }, GardenAtNight.Build(Horizon),
                new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, Middle, 1700, 1700)) 
                {
                    new RaysFace { Near = new(255, 226, 150, 90), Light = 1 },
                },
                GladHero.Create(RectTransform.At(Anchor.Centre, -250, -300 + Middle, 0, 0), 600, -14),
                new SceneObject("Egg", RectTransform.At(Anchor.Centre, 0, Middle, 320, 320)) { egg },
                new SceneObject("Prize", RectTransform.At(Anchor.Centre, 0, Middle, 0, 0))
                {
                    new SceneObject("Friend", RectTransform.At(Anchor.Centre, 250, 50, 1000, 1000)) { stand },
                },
                new SceneObject("Words", RectTransform.Fill())
                {
                    new SceneObject("Name", RectTransform.At(Anchor.Top, 0, -300, 760, 140))
                    {
                        new Appearing(), new RibbonFace { Tone = Theme.Video }, new SceneObject("Text", RectTransform.Fill(30, 16, 30, 8)) { name },
                    },
                    new SceneObject("Text", RectTransform.At(Anchor.Bottom, 0, 420, 880, 150)) { new Appearing { Turn = 2 }, text }, close,
                },
                new SceneObject("Snips", RectTransform.Fill()) { new ConfettiFace { Shot = 90 } },
                new SceneObject("Light", RectTransform.Fill()) { new Image { Colour = 0xFFF6DC } },
            },
        };
    }

    private sealed class SummonSounds : Component, IClipListener
    {
        /// <summary>
        /// The names come from the events of the Summoned clip. Whatever isn't Lands plays Reveal,
        /// so a further event there needs its own case here.
        /// </summary>
        public void OnClipEvent(string name)
        {
            var source = Object.Require<SoundSource>();
            source.Play(name == "Lands" ? SoundBook.ChestWobble : SoundBook.Reveal);
            if (name == "Opens") source.Play(SoundBook.Confetti);
        }
    }
}

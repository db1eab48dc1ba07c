/*
 * Assembles the scene as a lazily run sequence of root objects: nothing exists until a caller
 * enumerates Build, and each enumeration makes a new set. The camera rig comes first because
 * daylight, sea, clouds, alley and jumper take its transform or that of the camera inside it. The
 * end screen follows, since the jumper is handed its panel and label; the alley, the leap arc, the
 * camera's follower and the hint in turn need the jumper. View, Stars and Shore only make pieces
 * for Build.
 */
namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The foot of the alley: beach, sea and sky, who climbs, and the camera that goes with him.</summary>
public static class AlleyScene
{
    /// <summary>From the middle of the alley to the plaster of each wall, and to who hangs there by his plungers.</summary>
    public const float Wall = 2.1f, Hold = 1.38f;

    private const float Start = 1.7f, Pitch = 11, Distance = 8.7f, FieldOfView = 47;

    /// <summary>So far above who climbs the view looks.</summary>
    public const float LookAbove = 1.15f;

    /// <summary>Where the finger of the first lesson taps: beside who climbs, from the lower edge of the screen.</summary>
    private static readonly Vector2 Finger = new(150, 300);

    public static IEnumerable<SceneObject> Build()
    {
        var stars = Stars();
        var rig = new SceneObject("Camera Rig", new Vector3(0, Start, 0)) { View(), stars };
        yield return rig;
        // Daylight looks up Mood on its own object every frame, so the two must stay together
        // here.
        yield return new SceneObject("Daylight") { new Mood(), new Daylight { View = rig.Transform, NightSky = stars.Transform } };
        var high = new Label("", Theme.Floating(64, Theme.Way));
        // Stays hidden until JumperFeel has let him fall; it writes the height into the label and
        // then switches this on.
        var lost = new SceneObject("Lost", RectTransform.Fill(), active: false)
        {
            new AsksAgain { Pause = .6f },
            Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -310, 900, 190), "Ouch!", Theme.Title(180, Theme.Stop), "Lost Text"),
            new SceneObject("High", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -430, 900, 80)) { high },
        };
        yield return new SceneObject("Screen", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, lost };
        // He starts at the left wall, x = -1.38, while the same Hold puts the wall point at +1.38
        // in the rig.
        var jumper = JumperFigure.Build(new(-Hold, Start, 0), Hold, rig.Transform, lost, high);
        var alley = new GrowingAlley { View = rig.Transform, Climber = jumper.Transform };
        // Can join the camera only now, because it needs the jumper and the alley, which
        // themselves need the rig. The rig has been yielded by then, so its receiver may hold it
        // before this component is there.
        rig.Find("Camera")!.Add(new KeepsInSight { Jumper = jumper.Require<global::WallJumper>(), Alley = alley });
        yield return jumper;
        yield return new SceneObject("Alley") { alley };
        yield return LeapArc.Build(jumper.Require<global::WallJumper>());
        yield return Bay.Build(rig.Find("Camera")!.Transform);
        yield return Aloft.Build(rig.Find("Camera")!.Transform);
        foreach (var thing in Shore()) yield return thing;
        yield return Ambience.Of(SoundBook.Sea);
        var first = jumper.Require<global::WallJumper>();
        var hint = HintLine.Until(() => !first.IsClinging, "Tap to leap!", taps: true);
        ((RectTransform)hint.Find("Hand")!.Transform).AnchoredPosition = Finger;
        yield return hint;
    }

    private static SceneObject View()
    {
        // Sets the camera back along its own line of sight, so that this line crosses the middle
        // of the alley LookAbove over the rig: 1.15 + 8.7 * sin 11° gives a height of about 2.81,
        // and -8.7 * cos 11° a depth of about -8.54.
        var (sin, cos) = MathF.SinCos(Pitch * MathF.PI / 180);
        return new("Camera", new Vector3(0, LookAbove + Distance * sin, -Distance * cos), new(Pitch, 0, 0))
        {
            new OutputCamera { FieldOfView = FieldOfView, FarClip = 320 },
        };
    }

    /// <summary>So far away that they go along with whoever looks.</summary>
    private static SceneObject Stars()
    {
        // The fixed seed gives the same stars on each build; one more draw anywhere would shift
        // all that follow.
        var random = new Random(6);
        var sky = new SceneObject("Night Sky", new Vector3(0, 0, 90), active: false)
        {
            new SceneObject("Moon") { new SceneObject("Disc", new Vector3(7, 25, 0), scale: 7) { Shining(Diner.Puff, 0xFFF4D0) } },
        };
        for (int i = 0; i < 40; i++)
        {
            var place = new Vector3(random.NextSingle() * 44 - 22, random.NextSingle() * 60 - 26, 0);
            // The outer object is left at scale 1 because Daylight overwrites the scale of the
            // sky's direct children; the star's own size and turn are safe on the inner one. The
            // moon is nested for the same reason.
            sky.Add(new SceneObject("Star", place)
            {
                new SceneObject("Light", Vector3.Zero, new(0, 0, i * 40), .7f + random.NextSingle() * 1.6f) { Shining(Treasure.StarShape, 0xFFF0B8) }
            });
        }

        return sky;
    }

    private static MeshRenderer Shining(MeshRecipe thing, Rgba colour)
    {
        var light = thing.Airy(colour);
        (light.Material.Glow, light.Material.Cover) = (1, colour);
        return light;
    }

    private static IEnumerable<SceneObject> Shore()
    {
        var sand = Play.Cube.Airy(0xFFE6BE);
        sand.Material.Glow = .35f;
        yield return new SceneObject("Beach", new Transform { LocalPosition = new(0, -.6f, -4), LocalScale = new(30, .6f, 34) }) { sand };
        // The ground one can touch, apart from the beach one sees: 1 thick and centred at -.5, its
        // top lies at height 0, where the things on the shore stand.
        yield return new SceneObject("Sand") { new BoxCollider { Size = new(20, 1, 20), Centre = new(0, -.5f, 0) } };
        yield return new SceneObject("Grumpy Cactus", new Vector3(.35f, 0, 2.6f), new(0, 16, 0))
        {
            AlleyMeshes.Cactus.Drawn(), new ContactShade { Radius = .6f },
        };
        yield return new SceneObject("Ball", new Vector3(1.05f, 0, .9f), scale: .6f)
        {
            Play.Ball.Drawn(Palette.Pink), new ContactShade { Radius = .5f },
        };
        yield return new SceneObject("Castle", new Vector3(.1f, 0, 8.4f), scale: .9f) { Outdoors.SandCastle.Drawn() };
        foreach (var (thing, x, z, turn, size) in ((MeshRecipe, float, float, float, float)[])
            [(Seaside.Starfish, -.6f, -1, 20, .8f), (Seaside.Shell, .1f, -1.5f, 160, 1), (Seaside.Shell, -1.2f, -1.7f, 200, .8f),
                (Livestock.Crab, 1.05f, -1.3f, 200, 1)])
            yield return new SceneObject(thing.Name, new Vector3(x, 0, z), new(0, turn, 0), size) { thing.Drawn() };
        // Left and right by turns, and nearer to the middle than the walls at 2.1.
        foreach (var (x, z) in ((float, float)[])[(-1.1f, 8.2f), (1, 9.6f), (-.7f, 11.6f), (.9f, 6.1f)])
            yield return new SceneObject("Parasol", new Vector3(x, 0, z)) { Outdoors.Parasol.Drawn() };
    }
}

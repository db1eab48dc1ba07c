/*
 * Puts the melon course together as a lazy run of scene objects. Guest, marker, pips and end
 * screen are made before the SliceManager, which takes their transforms and components. That one
 * manager is then handed to the first slice, the knife, the blade's feel, the appetite and the
 * keys, so that they all follow the same state. What is cut off becomes an eatable piece, which
 * takes away the hint and brings the key that starts the meal.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Quandrel.Shared.Slicing;

/// <summary>Pips rattle about in a melon; what is cut off is for the one who waits in the hot spring.</summary>
internal static class MelonScene
{
    /// <summary>
    /// The melon is put on this layer and the manager's mask is made from it, so both have to use
    /// the same number.
    /// </summary>
    private const int Food = 11;
    private const float Pitch = 10, Distance = 24, Lens = 28, MealPitch = 7, MealHeading = -5, MealDistance = 12.5f, PipsBefore = .62f, PipSpeed = .042f, SmallestPiece = .9f;

    private static readonly Vector3 Aim = new(0, 4.35f, 0), MealAim = new(-.95f, 2.2f, -2.2f), Middle = new(.35f, 6.05f, 0), Star = new(.1f, .1f, 0);

    private static readonly (float X, float Y, float Way)[] Pips = [(-1.45f, .62f, 24), (.30f, 1.28f, 140), (1.52f, -.72f, 205), (.36f, -1.03f, 310)];

    public static IEnumerable<SceneObject> Build()
    {
        // Starts switched off, so that the table is seen first; the manager gets its camera as the
        // one for the end.
        var meal = Shot("Meal", MealAim, MealPitch, MealHeading, MealDistance, active: false);
        yield return SceneCamera.Build(Shot("Table", Aim, Pitch, 0, Distance, active: true), meal);
        yield return new SceneObject("Air") { Morning() };
        foreach (var thing in HotSpringPool.Build()) yield return thing;
        yield return Ambience.Of(SoundBook.Meadow);

        var guest = Guests.Eater(out var mouth, out var jaw);
        // On one line with the star, which has the same x and y, .45 and 6.15: this stands at z -8
        // and the star at -.55. Moving Star moves both.
        var marker = new SceneObject("Marker", Middle + Star - Vector3.UnitZ * 8);
        // The list is needed: a bare Select would make new pips on each walk, and the manager
        // would then hold bouncers of pips that are not in the scene.
        var pips = Pips.Select(static pip => Pip(pip.X, pip.Y, pip.Way)).ToList();
        var end = EndScreens.Won(
            new EndKeys { Again = static () => ArcadeVisit.Current.BeginAgain(), Leave = static () => ArcadeVisit.Current.Leave() }, "Delicious!");
        // BouncerColliderOffset repeats the step of PipsBefore that Pip takes towards -z, so the
        // two must change together.
        var manager = new SliceManager
        {
            RaycastPoint = marker.Transform, BouncerColliderOffset = new(0, 0, -PipsBefore), _sliceMask = Layers.Mask(Food), _boucers = pips.ConvertAll(static pip => pip.Require<Bouncer>()),
            _mouth = mouth, _character = guest.Transform, _eatEffect = Effects.Bite, _endCamera = meal.Require<VirtualCamera>(), _endPopup = end, _sliceEffect = Effects.Juice,
        };
        // Manager and first slice refer to each other, so this can only be set once the manager
        // exists, and must be before the melon below takes it in.
        manager.InitialSlice = new() { _sliceManager = manager };
        var knife = new Knife { Food = manager };
        SoundSource source = new(), mouthSource = new();
        var jolt = new ImpulseSource { Strength = new(.05f, -.08f, 0), Seconds = .25f };
        yield return marker;
        foreach (var pip in pips) yield return pip;
        yield return new SceneObject("Melon", Middle, layer: Food)
        {
            Melon.Whole.Drawn(), new MeshCollider { Mesh = Melon.Whole }, new Sliceable { Inside = Melon.Inside, LeastSize = SmallestPiece, Parting = .8f }, manager.InitialSlice,
        };
        yield return new SceneObject("Star", Middle + Star - Vector3.UnitZ * .55f) { Melon.Pin.Drawn(), new Breathing { Amount = .05f } };
        yield return guest;
        yield return new SceneObject("Slice Manager") { manager, knife };
        yield return new SceneObject("Blade")
        {
            source, jolt, new Trail { Width = .16f, Time = .14f, Colour = Rgba.White }, new BladeFeel { Food = manager, Knife = knife, Source = source, Jolt = jolt },
        };
        yield return new SceneObject("Appetite") { mouthSource, new Appetite { Food = manager, Jaw = jaw, Source = mouthSource, End = end.Require<EndScreen>() } };
        yield return Keys(manager);
        yield return end;
    }

    /// <summary>
    /// Steps back from the aim against the way the camera looks, so the aim stays in the middle of
    /// the picture whatever the angles. With both angles 0 and a distance of 24, an aim of (0,
    /// 4.35, 0) puts it at (0, 4.35, -24).
    /// </summary>
    private static SceneObject Shot(string name, Vector3 aim, float pitch, float heading, float distance, bool active) =>
        new(name, aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(pitch, heading, 0)) * distance, new(pitch, heading, 0), active: active)
        {
            new VirtualCamera { FieldOfView = Lens, BlendSeconds = .9f },
        };

    private static SceneObject Pip(float x, float y, float way)
    {
        // Degrees from +x towards +y: a way of 24 gives about (.91, .41), up and to the right.
        var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
        return new("Pip", Middle + new Vector3(x, y, -PipsBefore))
        {
            new Bouncer { _speed = PipSpeed, _initalDirection = new(cos, sin, 0) }, new Trail { Width = .42f, Time = .5f, Gap = .25f, Colour = new(255, 220, 215, 110) },
            new SceneObject("Look", Vector3.Zero, scale: 1.1f) { Melon.Pip.Drawn(), new PipFeel() },
        };
    }

    /// <summary>
    /// Hint and key take turns: the hint lasts until there is a piece to eat, and ServingKey shows
    /// the key only after half a second in which pieces are there and nobody is eating.
    /// </summary>
    private static SceneObject Keys(SliceManager manager)
    {
        var feed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 44, 600, 160), "Feed him!", Theme.Go, () => manager.Eat().Forget(), 76, main: true).Clicking();
        feed.Add(new Appearing());
        var drag = new SceneObject("Hand", RectTransform.At(Anchor.Centre, -330, 560, 190, 190)) { new Image { Sprite = "Hand", Shadow = .35f }, new DraggingHand { Way = new(620, -420) } };
        return new("Keys", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, new ServingKey { Food = manager, Key = feed },
            new SceneObject("Hint", RectTransform.Fill())
            {
                new UntilDone { IsDone = () => manager.EatablePieces.Count > 0 }, drag,
                Widgets.Text(RectTransform.At(Anchor.Centre, 0, -110, 980, 120), "Swipe to slice!", Theme.Floating(88, Theme.Way), "Hint Text"),
            },
            feed,
        };
    }

    /// <summary>The sun is a warm patch in the steam.</summary>
    private static Mood Morning() => new()
    {
        Sun = new Vector3(1.04f, .92f, .76f) * .66f, SkyLight = new Vector3(.98f, .98f, 1.04f) * .60f,
        GroundLight = new Vector3(.98f, 1.02f, .98f) * .58f,
        SunAside = 40, SunHeight = 52, SkyTop = 0x9ADACB, SkyHorizon = 0xFFE7B8, SkyBottom = 0xE6F7F0, Horizon = .42f,
        GlowAt = new(.62f, .62f), GlowSize = .42f, GlowStrength = .5f, FogFrom = 27.5f, FogTo = 44, FogMost = .92f,
        Clouding = 0, MistHeight = .5f, MistDepth = 1.6f, MistColour = 0xF4FFFB, ShadowCentre = new(0, 2.5f, 0), ShadowReach = 7,
    };
}

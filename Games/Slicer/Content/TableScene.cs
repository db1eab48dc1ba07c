/*
 * Builds one course from the dish it is given, as a lazy run of scene objects. Cameras, mood and
 * pool come first; then guest, marker, rattlers and end screen are made, because the SliceManager
 * takes their transforms and components. That one manager is shared by the first slice, the knife,
 * the blade's feel, the appetite, the teasing and the keys, so that they all follow the same
 * state. Nothing is made until the result is walked, and a second walk would make a second table.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Quandrel.Shared.Slicing;

/// <summary>Small ones rattle about in a dish; what is cut off is for the one who waits in the hot spring.</summary>
internal static class TableScene
{
    /// <summary>
    /// Both the food's layer and the manager's mask come from this number; a food on another layer
    /// would be outside the mask.
    /// </summary>
    private const int Food = 11;
    private const float Lens = 28, Speed = .042f, SmallestPiece = .9f, MarkerAway = 8, PinAway = .55f, TitleHigher = 235, KeysLower = 70;

    /// <summary>Where the showing hand begins: it cuts through the food, and through nobody's face.</summary>
    private const float HandHigh = 430;

    public static IEnumerable<SceneObject> Build(Dish dish)
    {
        var meal = Shot("Meal", Meal.Shot, active: false);
        yield return SceneCamera.Build(Shot("Table", dish.Table, active: true), meal);
        yield return new SceneObject("Air") { Evening(dish) };
        // Kept in an array because it is used twice: the scene gets these objects, and the
        // appetite below searches them. Calling Build again would find a bather and toys that are
        // not in the scene.
        SceneObject[] pool = [.. HotSpringPool.Build(dish)];
        foreach (var thing in pool) yield return thing;
        yield return Ambience.Of(SoundBook.Meadow);

        var guest = Guests.Eater(dish.Guest, dish.GuestLooks, out var mouth, out var jaw);
        var pinned = dish.At(dish.Pin.X, dish.Pin.Y);
        // Marker and pin lie on one line through the pinned point, along the dish's Out, 8 and .55
        // away from it, so a dish that is seen from above needs no case of its own.
        var marker = new SceneObject("Marker", pinned + dish.Out * MarkerAway);
        var head = guest.Find("Head")!;
        // Made into a list at once, so that the manager's bouncers belong to the very rattlers
        // that are yielded later.
        var rattlers = dish.Rattlers.Select(one => Rattler(dish, one.X, one.Y, one.Way)).ToList();
        // Next holds on to the dish, so each course leads to the one that its own dish names.
        var end = EndScreens.Won(new EndKeys
        {
            Next = () => ArcadeVisit.Current.Open(dish.Next).Forget(), Again = static () => ArcadeVisit.Current.BeginAgain(),
            Leave = static () => ArcadeVisit.Current.Leave(),
        }, "Delicious!").About(head);
        MakeRoom(end);
        end.Require<HeroShot>().Remove();        // he has his place below the title already
        // The offset for the bouncers is the same step, Out times Before, by which Rattler lifts
        // them off the food; change one and the other has to follow.
        var manager = new SliceManager
        {
            RaycastPoint = marker.Transform, BouncerColliderOffset = dish.Out * dish.Before, _sliceMask = Layers.Mask(Food),
            _boucers = rattlers.ConvertAll(static one => one.Require<Bouncer>()),
            _mouth = mouth, _character = guest.Transform, _eatEffect = Effects.Bite(dish.Juice),
            _endCamera = meal.Require<VirtualCamera>(), _endPopup = end,
            _sliceEffect = Effects.Drops(dish.Juice), FromTop = dish.FromTop,
        };
        // The two refer to each other, so the slice comes second, but before the food takes it in
        // as a component.
        manager.InitialSlice = new() { _sliceManager = manager };
        var knife = new Knife { Food = manager };
        SoundSource source = new(), mouthSource = new();
        var jolt = new ImpulseSource { Strength = new(.05f, -.08f, 0), Seconds = .25f };
        yield return marker;
        foreach (var one in rattlers) yield return one;
        yield return new SceneObject(dish.Food.Name, dish.Middle, layer: Food)
        {
            dish.Food.Drawn(), new MeshCollider { Mesh = dish.Food },
            new Sliceable { Inside = dish.Inside, LeastSize = SmallestPiece, Parting = .8f }, manager.InitialSlice,
        };
        var pin = new SceneObject("Pin", pinned + dish.Out * PinAway, dish.Pose) { Melon.Pin.Drawn() };
        yield return pin;
        yield return guest;
        yield return new SceneObject("Slice Manager", dish.Middle - dish.Out) { manager, knife };
        yield return new SceneObject("Blade")
        {
            source, jolt, new Trail { Width = .16f, Time = .14f, Colour = Rgba.White },
            new BladeFeel { Dish = dish, Food = manager, Knife = knife, Source = source, Jolt = jolt },
        };
        // Pool objects are found by name, at the top level only. The bather is called by his head
        // recipe's name, and a missing bather or pole would throw here. The pool has four toys, as
        // many as Meal.Onlookers has places.
        yield return new SceneObject("Appetite")
        {
            mouthSource, new Appetite { Food = manager, Jaw = jaw, Dish = dish, Pin = pin.Transform, Source = mouthSource,
                End = end.Require<EndScreen>(), Head = head.Transform,
                Neighbour = Array.Find(pool, static thing => thing.Name == HotSpring.Bather.Name)!.Transform,
                Onlookers = [.. pool.Where(static thing => thing.Name == HotSpringPool.Toy).Select(static thing => thing.Transform)],
                Pole = Array.Find(pool, static thing => thing.Name == HotSpringPool.Pole)!.Transform,
            }
        };
        // The first rattler speaks, so a dish needs at least one; an empty list would throw here.
        yield return new SceneObject("Teasing") { new Teasing { Food = manager, Speaker = rattlers[0].Transform } };
        yield return Keys(manager);
        yield return end;
    }

    /// <summary>The glad face is the prize: no cup stands over it, and texts and keys keep to the edges.</summary>
    private static void MakeRoom(SceneObject end)
    {
        // The three paths must exist in the end screen, as a wrong name would throw. The other two
        // are moved from where they stand, so this must run only once for each screen.
        end.Find("Head/Badge")!.SetActive(false);
        ((RectTransform)end.Find("Head")!.Transform).AnchoredPosition += new Vector2(0, TitleHigher);
        ((RectTransform)end.Find("Keys")!.Transform).AnchoredPosition -= new Vector2(0, KeysLower);
    }

    /// <summary>
    /// The camera backs away from the aim along its own line of sight, so Aim stays in the middle
    /// of the picture and Distance alone sets how near it is.
    /// </summary>
    private static SceneObject Shot(string name, Dish.Shot shot, bool active) => new(
        name, shot.Aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(shot.Pitch, shot.Heading, 0)) * shot.Distance,
        new(shot.Pitch, shot.Heading, 0), active: active)
    {
        new VirtualCamera { FieldOfView = Lens, BlendSeconds = .5f },
    };

    private static SceneObject Rattler(Dish dish, float x, float y, float way)
    {
        // Seen from above, the dish lies flat and the way runs in x and z instead of x and y: 90
        // degrees leads to +z there, and straight up otherwise.
        var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
        // Three levels, because each has its own turn or scale. RattlerFeel overwrites the angles
        // of Look in each late update, which would wipe out the dish's pose if both sat on one
        // object. It also looks for Bouncer and Trail among its parents, so they belong up here.
        return new(dish.Rattler.Name, dish.At(x, y) + dish.Out * dish.Before)
        {
            new Bouncer { _speed = Speed, _initalDirection = dish.FromTop ? new(cos, 0, sin) : new(cos, sin, 0), _fromTop = dish.FromTop },
            new Trail { Width = .36f, Time = .4f, Gap = .3f, Colour = new(255, 225, 220, 100) },
            new SceneObject("Pose", Vector3.Zero, dish.Pose)
            {
                new SceneObject("Look", Vector3.Zero, scale: 1.1f) { dish.Rattler.Drawn(), new RattlerFeel() }
            },
        };
    }

    private static SceneObject Keys(SliceManager manager)
    {
        var feed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 26, 470, 128), "Feed him!", Theme.Go, () => manager.Eat().Forget(), 60, main: true)
            .Clicking();
        feed.Add(new Appearing());
        // Made ahead of the hint, since the white cut needs its transform to follow. Its way leads
        // from (-330, 430) to (290, 10).
        var hand = new SceneObject("Hand", RectTransform.At(Anchor.Centre, -330, HandHigh, 190, 190))
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new DraggingHand { Way = new(620, -420) }
        };
        // ServingKey sits here and not on the key, because it switches the key off and has to go
        // on counting to bring it back. Picture and line of the hint both end with the first
        // eatable piece.
        return new("Keys", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, new ServingKey { Food = manager, Key = feed },
            new SceneObject("Hint", RectTransform.Fill())
            {
                new UntilDone { IsDone = () => manager.EatablePieces.Count > 0 },
                new SceneObject("Cut", RectTransform.At(Anchor.Centre, 0, 0, 0, 0))
                {
                    new Image { Radius = 7 }, new StrokeHint { Hand = (RectTransform)hand.Transform },
                },
                hand,
            },
            HintLine.Until(() => manager.EatablePieces.Count > 0, "Cut slices off for him!"), feed,
        };
    }

    /// <summary>The sun has just gone: the sky glows behind the mountains, and lanterns are lit.</summary>
    private static Mood Evening(Dish dish) => new()
    {
        Sun = new Vector3(1.08f, .90f, .72f) * .66f, SkyLight = new Vector3(.96f, .94f, 1.10f) * .60f,
        GroundLight = new Vector3(.98f, .98f, 1.02f) * .58f,
        SunAside = 40, SunHeight = 52, SkyTop = 0x4B459E, SkyHorizon = 0xFFA985, SkyBottom = 0xF2B7A6, Horizon = .62f, GlowAt = new(.62f, .70f),
        GlowSize = .42f, GlowStrength = .35f,
        FogFrom = 34, FogTo = 110, FogMost = .8f, Clouding = 0, MistHeight = .5f, MistDepth = 1.6f,
        MistColour = ((Rgba)0xCFF6F0).Fade(dish.FromTop ? .35f : .8f),
        ShadowCentre = new(0, 2.5f, 0), ShadowReach = 7,
    };
}

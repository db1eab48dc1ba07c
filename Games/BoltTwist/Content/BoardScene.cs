/*
 * Builds all objects of one puzzle scene from the letters of a board: camera, yard, holes, planks,
 * screws, friends, end screen and display. Build is an iterator, so nothing is made until the
 * scene is enumerated, and a second pass would make a second set. One engine and one door come
 * first and are handed to the parts that need them. Planks are gathered as they are yielded,
 * because the friends take the filled list. The door's Opened event drives the ending: it reports
 * the win, puts the glass over the screen and later shows the end screen.
 */
namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A board over the door of a kennel in the snow, and all that happens on it.</summary>
internal static class BoardScene
{
    /// <summary>
    /// Holes and screws lie on the first, plank bodies on the second. The engine's mask takes in
    /// both, so a part moved to another layer needs that layer in the mask too.
    /// </summary>
    private const int ScrewLayer = 11, PlankLayer = 12;

    /// <summary>From the wall to the first plank's back, and from plank to plank.</summary>
    private const float Front = .18f, Layer = .24f;

    private const float Pitch = 5, Distance = 22.6f, FieldOfView = 26, SecondsToHopOut = 2.4f, TitleHigher = 215;

    private static readonly Vector3 Aim = new(0, 4.05f, 0);

    private static readonly string[] Thanks = ["Free at last!", "Fresh air!", "Out we hop!", "Door's open!", "Snow time!"];

    public static readonly Rgba[] Paints = [0x7B5CF0, 0xFF6B55, 0xFF8BB0, 0x4DB2F7, 0xFF9A4A, 0x4CC46A];

    /// <summary>
    /// "In" starts from the very pose in which "Up" ends (-1.15 deep, 720 degrees, 1.35 large), so
    /// change both together or the screw jumps. "In" ends in the rest pose and can go straight to
    /// "Up" again, without passing "Still".
    /// </summary>
    private static readonly StateTable ScrewMoves = new StateTable()
        .Add("Still")
        .Add("Up", new Clip("Up", .3f).Move("Turning", [(0, default), (1, new(0, 0, -1.15f))], Ease.OutBack)
            .Turn("Turning", [(0, default), (.65f, new(0, 0, 540)), (1, new(-24, 52, 720))])
            .Scale("Turning", [(0, 1), (1, 1.35f)]))
        .Add("In", new Clip("In", .42f).Move("Turning", [(0, new(0, 0, -1.15f)), (.5f, new(0, 0, -.8f)), (1, default)], Ease.InQuad)
            .Turn("Turning", [(0, new(-24, 52, 720)), (.5f, new(0, 0, 540)), (1, default)])
            .Scale("Turning", [(0, 1.35f), (.5f, 1.2f), (1, 1)]))
        .Go("Still", "Up", When.On("Up")).Go("Up", "In", When.Off("Up")).Go("In", "Up", When.On("Up"));

    /// <param name="number">The first board is 0.</param>
    public static IEnumerable<SceneObject> Build(int number)
    {
        var board = Board.All[number];
        var engine = new BoltTwistEngine { ScrewLayer = Layers.Mask(ScrewLayer, PlankLayer) };
        var door = new FreeDoor { _middle = new(0, Kennel.DoorHeight), _room = Kennel.DoorRadius - .1f };
        var voice = new SoundSource();
        yield return new SceneObject("Engine") { engine, door, voice, new Refusal { Engine = engine, Sounds = voice } };

        var rotation = Angles3.ToRotation(Pitch, 0, 0);
        // Steps back from Aim against the direction of view, so Aim stays in the centre whatever
        // the pitch. With 5 degrees and 22.6 the camera stands about 22.5 before the wall.
        var camera = new SceneObject("Camera", Aim - Vector3.Transform(Vector3.UnitZ, rotation) * Distance, angles: new(Pitch, 0, 0))
        {
            new OutputCamera { FieldOfView = FieldOfView },
        };
        yield return camera;
        yield return Ambience.Of(SoundBook.Breeze);
        foreach (var thing in Yard.Build(number)) yield return thing;

        // Places under screws get a wall hole too, so one is there once the screw is out. Screws
        // names each letter once, so a shared screw gives a single hole.
        foreach (var place in board.FreeHoles.Concat(board.Screws.Select(static screw => screw.At))) yield return WallHole(place, engine);
        var (planks, number2) = (new List<Plank>(), 0);
        foreach (var holes in board.PlankHoles)
        {
            // Neighbouring planks differ in colour, and each board starts two colours further on:
            // plank 1 of board 3 gets (6 + 1) % 6 = 1.
            var plank = PlankOf(holes, number2, engine, Paints[(number * 2 + number2) % Paints.Length]);
            planks.Add(plank.Require<Plank>());
            number2++;
            yield return plank;
        }

        foreach (var (at, depth) in board.Screws) yield return ScrewAt(at, depth);
        // Made into an array because the friends are yielded and three of them, at 1 to 3, also go
        // to the end screen. Fewer than four would throw.
        SceneObject[] friends = [.. Friends.Build(number, door, planks)];
        foreach (var friend in friends) yield return friend;

        // The last board has its own title; the others go round the five thanks, so board 7 gets 7
        // % 5 = 2, "Out we hop!".
        var won = EndScreens.Won(EndKeys.WonLevel, number == Board.All.Length - 1 ? "All doors open!" : Thanks[number % Thanks.Length])
            .About(friends[1..4]);
        won.Find("Head/Badge")!.SetActive(false);       // nothing stands before the open door
        ((RectTransform)won.Find("Head")!.Transform).AnchoredPosition += new Vector2(0, TitleHigher);
        // The win is reported at once, but the end screen waits 2.4 seconds, which leaves the open
        // door in view.
        door.Opened += static () => PrototypeMainBehaviour.Instance.Win();
        door.Opened += () => Tweens.After(SecondsToHopOut, () => won.Require<EndScreen>().Show()).For(won);
        yield return won;
        yield return Glass(door);
        bool isFirst = number == 0 && PrototypeMainBehaviour.Instance.Level == 1;       // later on, the first board comes again
        yield return Display(engine, door, isFirst ? new FirstSteps { Engine = engine, Hand = Hand() } : null);
    }

    /// <summary>Nobody takes screws any more while all come out.</summary>
    private static SceneObject Glass(FreeDoor door)
    {
        var glass = new SceneObject("Glass", RectTransform.Fill(), active: false) { new InvisibleGraphic() };
        door.Opened += () => glass.SetActive(true);
        return new("Open", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Input }, glass };
    }

    private static SceneObject WallHole(Vector2 place, BoltTwistEngine engine)
    {
        var hole = new ScrewHole();
        return new("Hole", position: new(place, -.04f), layer: ScrewLayer)
        {
            hole, Bolts.Hole.Airy(), new BoxCollider { Size = new(.72f, .72f, .04f), IsTrigger = true, Meets = 0 },
            Halo(engine, hole),
        };
    }

    private static SceneObject Halo(BoltTwistEngine engine, ScrewHole hole) =>
        new("Halo", position: new(0, 0, -.05f)) { Bolts.Halo.Airy(), new WaitingHole { Engine = engine, Hole = hole } };

    private static SceneObject PlankOf(Vector2[] holes, int number, BoltTwistEngine engine, Rgba paint)
    {
        // The first and last hole must differ, as their distance is a divisor below. For "GN" the
        // way is (3.44, 4.17), so the plank is 5.41 long between holes and turned by 50.5 degrees.
        Vector2 way = holes[^1] - holes[0], middle = (holes[0] + holes[^1]) / 2;
        float apart = way.Length(), turn = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        // Kinematic and with its hinge off, the plank begins at rest. The locks leave only sliding
        // in the plane of the wall and turning about z, so it keeps its layer.
        var body = new Body { IsKinematic = true, Locked = Axes.MoveZ | Axes.TurnX | Axes.TurnY, SpinDrag = .55f, Friction = .6f };
        var hinge = new BallJoint { Cone = 180, Enabled = false };
        var plank = new Plank { _rigidbody2D = body, _hingeJoint2D = hinge };
        Particles snow = new() { Style = Yard.Powder }, splash = new() { Style = Yard.Powder with { Speed = 5, Spread = 70, Size = .2f } };
        var (sounds, jolt) = (new SoundSource(), new ImpulseSource { Strength = new(0, -.07f, 0), Seconds = .25f });
        var swept = new Trail { Width = .3f, Time = .22f, Colour = Rgba.White.Fade(.7f), IsEmitting = false };
        // Meshes come in steps of .2, while the collider below takes the exact length: for "CD",
        // 4.84 apart, the mesh for 4.8 is drawn.
        var drawn = Bolts.PlankFor(apart).Drawn(paint);
        drawn.CastsShadow = false;      // it would lie on the faces behind
        var look = new SceneObject("Look") { drawn };
        // The origin is the middle of the plank's back. Plank 0 fills z from -.18 to -.38 and
        // plank 1 starts at -.42, so .04 of air stays between them.
        var board = new SceneObject($"Plank {number + 1}", new Vector3(middle, -Front - number * Layer), new(0, 0, turn), 1, layer: PlankLayer)
        {
            plank, body, hinge, sounds, jolt, look,
            new BoxCollider
            {
                Size = new(apart + 2 * Bolts.Rest, Bolts.PlankHeight, Bolts.PlankThick), Centre = new(0, 0, -Bolts.PlankThick / 2),
                Meets = Layers.Mask(Layers.Ground),
            },
            new SceneObject("Snow", position: new(0, .3f, -.1f)) { snow }, new SceneObject("Splash") { splash },
            new SceneObject("Tip", position: new(apart / 2, 0, .05f)) { swept },
            new PlankFeel
            {
                Plank = plank, Body = body, Snow = snow, Splash = splash, Sounds = sounds, Jolt = jolt, Swept = swept, Look = look.Transform,
            },
        };
        foreach (var place in holes)
        {
            // Projects the place onto the plank's own axis, measured from its middle. In "KOD" the
            // ends come to -2.87 and 2.87 and O to -2.05; its small offset from the straight line
            // is dropped.
            var (hole, along) = (new ScrewHole(), Vector2.Dot(place - middle, way) / apart);
            board.Add(new SceneObject("Hole", position: new(along, 0, -Bolts.PlankThick - .02f), layer: ScrewLayer)
            {
                hole, new BoxCollider { Size = new(.62f, .62f, .03f), IsTrigger = true, Meets = 0 }, Halo(engine, hole),
            });
            // The painted hole goes under Look with the drawn plank, while the hole that can be
            // hit stays on the board itself.
            look.Add(new SceneObject("Hole", position: new(along, 0, -Bolts.PlankThick)) { Bolts.PlankHole.Airy(paint) });
        }

        return board;
    }

    /// <param name="depth">The number of planks up to its head.</param>
    private static SceneObject ScrewAt(Vector2 place, int depth)
    {
        var collider = new BoxCollider { Size = new(.76f, .76f, .06f), Centre = new(0, 0, -.1f), IsTrigger = true, Meets = 0 };
        var animator = new Animator(ScrewMoves);
        var sounds = new SoundSource();
        // ScrewFeel is given the outer object and the clips move the inner one by its name, so
        // neither overwrites the other. Renaming "Turning" would cut it off from ScrewMoves.
        var flying = new SceneObject("Flying") { new SceneObject("Turning") { Bolts.Screw.Drawn() } };
        var screw = new Screw { _animator = animator, _collider = collider };
        // Puts the head .02 before the front of the foremost plank it holds: -.40 for depth 1,
        // -.64 for depth 2. Depth is at least 1, since each screw's letter comes from a plank.
        return new("Screw", position: new(place, -Front - (depth - 1) * Layer - Bolts.PlankThick - .02f), layer: ScrewLayer)
        {
            animator, collider, sounds, screw, flying,
            new ScrewFeel { Flying = flying.Transform, Animator = animator, Sounds = sounds },
        };
    }

    private static SceneObject Hand() => new("Hand", RectTransform.At(Anchor.BottomLeft, new(.3f, .9f), 0, 0, 170, 170), active: false)
    {
        new Image { Sprite = "Hand", Shadow = .35f },
    };

    /// <summary>The number of the level, and a way to begin it again.</summary>
    private static SceneObject Display(BoltTwistEngine engine, FreeDoor door, FirstSteps? lesson)
    {
        // Shows the player's level, not the board's number, as boards come round again.
        var level = new Label($"Level {PrototypeMainBehaviour.Instance.Level}", Theme.Floating(66, Theme.Way));
        var again = Widgets.IconKey(RectTransform.At(Anchor.TopRight, Anchor.Centre, -Theme.Margin - 52, -92, 104, 104), "Again", Theme.Way,
            static () => PrototypeMainBehaviour.Instance.EndLevel(false, false)).Clicking();
        var word = Widgets.Text(RectTransform.At(Anchor.Top, 0, -150, 1000, 100), "No free hole left. Start again!",
            Theme.Floating(60, Theme.Stop), "No Way On");
        // Starts hidden; DeadEnd shows it once no hole has been free for over 2.5 seconds, and
        // hides it when one is.
        word.SetActive(false);
        var display = new SceneObject("Display", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, again, word, new DeadEnd { Engine = engine, Door = door, Again = again.Transform, Word = word },
            new SceneObject("Level", RectTransform.At(Anchor.Top, 0, -50, 500, 84)) { level },
        };
        // Without a lesson there is no hand either; with one, the hand must join this canvas to be
        // drawn on it.
        if (lesson == null) return display;
        display.Add(lesson);
        display.Add(lesson.Hand);
        return display;
    }
}

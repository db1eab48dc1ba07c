/*
 * Builds the whole desk scene as a lazy sequence of objects, in one of two versions: the player
 * walks with the crowd, or he taps things from outside. Build runs step by step as the sequence is
 * read, so the engine, the shredder and the shift are made before the parts that refer to them,
 * and are wired together through locals and closures. The object with the engine and the shift
 * comes last, when both have been filled. Helpers supply the leader, the light and the scenery,
 * and one test of free ground serves both the walking grid and the places where the crowd starts.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A desk at three in the morning, as those see it who are as tall as an eraser: small people tidy it before the alarm clock rings.
/// </summary>
public static class DeskScene
{
    /// <summary>
    /// Near, Far and HalfWide bound the walking ground, and Cell is the width of its cells.
    /// WalkGround and MiddleOf both rely on these values, so they must not be changed for one
    /// alone.
    /// </summary>
    private const float CameraHeight = 37, HeightOnFoot = 32, CameraDistance = 22.4f, Pool = 7.2f, HalfWide = 3.9f,
        Near = -6.4f, Far = 7.4f, Cell = .25f;
    private const int People = 15, Steps = 15;

    private static readonly Vector3 LookAt = new(0, 0, .9f), Middle = new(0, 0, -.1f), BrickBox = new(-3.1f, 0, 1.9f),
        MugPlace = new(-1.75f, 0, -1.9f), MugOnFoot = new(-1.4f, 0, -2.3f), ClockPlace = new(2.7f, 0, 5.7f);
    private const float ClockTurn = 14, MugTurn = -30;

    /// <summary>What lies there from the beginning. The mug stands beside it, where it hides nobody.</summary>
    private static readonly (DeskThing Kind, float X, float Z, float Turn, Rgba? Tint)[]
        Things =
        [
            (DeskThing.Test, .6f, -1.5f, 14, null), (DeskThing.Eraser, 1.7f, -3.2f, 24, null), (DeskThing.Pencil, .6f, -4.05f, -8, Palette.Blue),
            (DeskThing.Ball, 2.25f, -1.2f, 150, null), (DeskThing.Ball, -2.25f, -.4f, 210, null), (DeskThing.Eraser, .9f, -5.1f, -16, null),
        ];

    /// <summary>On foot the picture goes with him to the shredder, and would cut off what lies nearer to us.</summary>
    private const float NearestOnFoot = -4.2f, FreeOnFoot = -1.7f;

    /// <summary>What stands before a part of him hides him already.</summary>
    private const float HalfHim = .25f;

    /// <summary>The backs of the books, so dull that whatever stands before them stands out.</summary>
    private static readonly Rgba Violet = 0x54458A, Green = 0x2C6A66, Rust = 0x94513A, Blue = 0x35568F;

    /// <param name="walks">The player goes to the things himself, with the crowd behind him; otherwise he taps them.</param>
    public static IEnumerable<SceneObject> Build(bool walks)
    {
        // The camera is set back from LookAt along its tilted line of sight, which puts it about
        // 13.5 above the desk.
        var forward = Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(CameraHeight, 0, 0));
        // The place is worked out with 37 degrees in both versions, only the tilt differs. At 32
        // degrees the line of sight first meets the desk near z 4.6 instead of .9, which shows
        // more of the far side.
        var camera = new SceneObject("Camera", LookAt - forward * CameraDistance,
            new(walks ? HeightOnFoot : CameraHeight, 0, 0)) { new OutputCamera { FieldOfView = 29 } };
        if (walks) camera.Add(new NearHim());
        yield return camera;
        var mood = Lamplight();
        yield return new("Air") { mood };
        var lamp = LampOf(mood);
        yield return lamp;
        foreach (var thing in Surroundings()) yield return thing;
        // In the tapping version the ground also leaves out the cells that belong to the onlooker,
        // who is added only there.
        var ground = new WalkGround { Size = new(HalfWide * 2, Far - Near), CellSize = Cell, HeightOf = walks ? HeightOf : HeightBesideOnlooker };
        yield return new("Ground", new Vector3(0, 0, (Near + Far) / 2)) { ground };

        var engine = new FollowersEngine
        {
            CollectConstructionParts = true, _minSpawnRadius = 1.9f, _maxSpawnRadius = 3, FollowerTemplate = Crowd.Template, _ground = ground,
        };
        // Leader is an iterator, so the engine is switched to the joystick only while this loop
        // reads it.
        if (walks)
            foreach (var part in Leader(engine)) yield return part;
        var machine = Shredder.Build(walks, out var shredder);
        yield return machine;
        // The shredder comes out of Build as a second result and must be known to the engine
        // before the engine enters the scene below.
        engine.Shredder = shredder;
        // On foot the clock is mere scenery that the shift gets as its alarm. Otherwise this stays
        // null, and a clock that can be lifted is built further down.
        var clock = !walks ? null : new SceneObject("Clock", ClockPlace, new(0, ClockTurn, 0), DeskThing.Clock.Size)
        {
            Desk.AlarmClock.Drawn(), new ContactShade { Sides = DeskThing.Clock.Sides },
        };
        if (clock != null)
            yield return new("Lookout")
            {
                new Lookout
                {
                    // The renderers are collected at once, so the machine and the clock must have
                    // their drawn parts by now.
                    Hiding = [.. new[] { machine, clock }.Select(static thing => (thing.Transform, thing.GetAllInChildren<MeshRenderer>()))],
                    Aside = 1.55f, Nearest = .9f, Before = 4.8f,
                },
            };
        else yield return Crowd.Onlooker(shredder);

        var house = DeskHouse.Build();
        yield return house;
        var box = new SceneObject("Brick Box", BrickBox, new(0, -24, 0)) { Desk.BrickBox.Drawn(), new ContactShade { Sides = new(2.2f, 1.8f) } };
        yield return box;
        yield return new("Colours") { new RampartRaiseEngine { IdColors = [Palette.Blue, Palette.Red, Palette.Mint] } };
        var morning = DeskScreen.Morning();
        yield return morning;

        // These are made ahead because the shift and CrowdFeel refer to them; they enter the scene
        // with the last object.
        SoundSource landing = new(), notes = new(), voices = new();
        var shift = new NightShift
        {
            Engine = engine, House = house.Require<Construction>(), BrickBox = box.Transform, Lamp = lamp.Transform, Morning = morning,
            Source = landing, Alarm = clock,
        };
        // The screen gets functions, not values, so that it can ask the shift for its present
        // state whenever it needs to.
        foreach (var part in DeskScreen.Build(engine, walks ? "Walk to the pencil!" : "Tap the pencil!", () => shift.HasBegun,
            () => shift.House.IsComplete, () => shift.Left)) yield return part;
        if (walks)
        {
            // The handler and the hint share this local. The first deposit sets it and nothing
            // resets it, so the hint does not come back within this scene.
            bool isKnown = false;
            shredder.Deposited += () => isKnown = true;
            yield return HintLine.While(() => !isKnown && shift.IsAnythingCarried ? "Now lead them to the shredder!" : "");
        }

        // The mug has to stay the first entry, since its place is read back by index below. The
        // list also keeps the crowd from starting inside a thing.
        List<(DeskThing Kind, Vector3 Place)> lying = [(DeskThing.Mug, walks ? MugOnFoot : MugPlace)];
        foreach (var (kind, x, z, turn, tint) in Things)
        {
            // On foot the eraser at z -5.1 is moved to (-1.7, 0, -4.2), while the pencil at -4.05
            // stays. A second thing nearer than -4.2 would land on the very same spot.
            var place = walks && z < NearestOnFoot ? new(FreeOnFoot, 0, NearestOnFoot) : new Vector3(x, 0, z);
            lying.Add((kind, place));
            var thing = kind.Build(place, turn, tint);
            shift.AddSpot(thing);
            yield return thing;
        }

        // The mug and the clock that can be lifted are given to the shift as heavy, apart from the
        // spots in the loop above.
        var mug = DeskThing.Mug.Build(lying[0].Place, walks ? 200 : MugTurn, Palette.Blue);
        shift.AddHeavy(mug);
        if (walks) mug.Add(new StandsFirm { Thing = mug.Require<Liftable>() });
        yield return mug;
        if (clock != null) yield return clock;
        else
        {
            var heavy = DeskThing.Clock.Build(ClockPlace, ClockTurn);
            shift.AddHeavy(heavy);
            yield return heavy;
        }

        int number = 0;
        // This must follow the loop that fills the list, or people could start inside things. If
        // fewer than 15 places are free, fewer people appear.
        foreach (var place in PlacesBeside(lying).Take(People)) yield return Crowd.Build(number++, place);

        yield return new("Night Shift") { shift, landing, notes, voices, engine, new CrowdFeel { Engine = engine, Notes = notes, Voices = voices } };
    }

    /// <summary>Where somebody can stand in the beginning without standing in something: those before the shredder first.</summary>
    private static IEnumerable<Vector3> PlacesBeside(List<(DeskThing Kind, Vector3 Place)> lying)
    {
        // The clock is missing from the list, but with z 5.7 it lies beyond the last row, which
        // must stay below 3.
        const float apart = .86f, deep = .74f, half = 2.9f, front = -3.7f, back = 3;
        List<Vector3> places = [];
        // Ten rows are tried, from z -3.7 to 2.96. Odd rows begin .43 further right, half the
        // spacing, so that people stand in the gaps of the row before.
        for (int row = 0; front + row * deep < back; row++)
            for (float x = -half + row % 2 * apart / 2; x <= half; x += apart)
            {
                var place = new Vector3(x, 0, front + row * deep);
                if (IsGround(place.X, place.Z) && !lying.Exists(thing => thing.Kind.Covers(place - thing.Place))) places.Add(place);
            }

        // The rows nearest to z -1.6 come first: -1.48, then -2.22, then -.74. The sort is stable,
        // so within a row they fill from left to right.
        return places.OrderBy(static place => MathF.Abs(place.Z - LookAt.Z + 2.5f));
    }

    /// <summary>The player, what he stands on, and what steers him.</summary>
    private static IEnumerable<SceneObject> Leader(FollowersEngine engine)
    {
        var leader = Crowd.Leader(new(.35f, 0, -3.1f));
        // Fifteen overlapping strips all reach back to Far. The first starts at z -6.4 with half a
        // width of 2.75, the last at -.1 with 3.45, so that their outline widens like stairs.
        leader.Add(new Ashore { Land = new([.. Enumerable.Range(0, Steps).Select(static i => Within(Near + i * .45f, 2.75f + i * .05f))]) });
        (engine.JoystickMode, engine.PlayerTransform, engine.PlayerColliders) = (true, leader.Transform, [leader.Require<CapsuleCollider>()]);
        yield return leader;
        yield return new("Sight")
        {
            new ClearView
            {
                // Aims at half the height of his head, and reads his position anew at each call
                // because he moves.
                Hero = () => leader.Transform.Position + Crowd.LeadersHead / 2 * Vector3.UnitY,
                // Nobody gathers around nothing.
                Things = static () => Scenes.FindAll<Liftable>().FindAll(static thing => !thing.BeingLifted && !thing.IsCalledFor)
                    .Select(static thing => thing.Object),
                Slack = static () => HalfHim,
            },
        };
        // The box is 1 high and centred at -.5, so its top lies level with the desk at y 0.
        yield return new("Floor", new Vector3(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(40, 1, 40) } };
        yield return new("Bricks", BrickBox, new(0, -24, 0), layer: Layers.IgnorePicks) { new BoxCollider { Size = new(1.5f, 2, 1.1f) } };
        yield return DeskHouse.BuildWall();
        yield return OlderPlayer.Stick();

        // The picture is narrower in front, and he must not walk out of it; in steps so small that he slides along them.
        static Land.Piece Within(float from, float halfWide) => new(new(0, (from + Far) / 2), new(halfWide, (Far - from) / 2), IsRound: false);
    }

    /// <summary>
    /// LampOf reads the two sun angles from this mood, so the ring moves along when the sun is
    /// turned.
    /// </summary>
    private static Mood Lamplight() => new()
    {
        Sun = new Vector3(1.00f, .80f, .50f) * 1.02f, SkyLight = new Vector3(.56f, .66f, 1.0f) * .66f,
        GroundLight = new Vector3(.74f, .62f, .80f) * .48f,
        SunAside = 48, SunHeight = 56, SkyTop = 0x14243F, SkyHorizon = 0x223A5C, SkyBottom = 0x223A5C, Horizon = .8f,
        FogFrom = 28, FogTo = 47, FogMost = .8f, ShadowReach = 13, ShadowCentre = new(0, 0, 2), Clouding = .03f,
    };

    /// <summary>The pool of a lamp that stands beside the picture: a ring far above lets the sun through its hole alone.</summary>
    private static SceneObject LampOf(Mood mood)
    {
        // The two angles give a direction of length 1 towards the sun. With 48 and 56 degrees the
        // ring hangs about 11.6 to the left, 23.2 up and 10.5 to the front of Middle, on the line
        // along which the light falls there.
        var (sin, cos) = MathF.SinCos(mood.SunAside * MathF.PI / 180);
        var (up, flat) = MathF.SinCos(mood.SunHeight * MathF.PI / 180);
        return new("Lamp", Middle + new Vector3(-sin * flat, up, -cos * flat) * 28, Vector3.Zero, Pool) { Desk.LightRing.Drawn() };
    }

    private static IEnumerable<SceneObject> Surroundings()
    {
        yield return new("Desk") { Desk.Top.Airy() };
        var mat = new SceneObject("Mat", new Vector3(0, 0, 0), new(0, -4, 0)) { Desk.Mat.Airy() };
        // Set afterwards, because the mat needs a different scale for its width and its depth.
        mat.Transform.LocalScale = new(5.2f, 1, 7.2f);
        yield return mat;
        // The flat things lie at slightly different heights, from .01 to .016, so that they do not
        // flicker where they overlap. The print at .014 comes between the two cup rings.
        yield return new("Print", new Vector3(.15f, .014f, -4.1f), new(0, -4, 0), 1.12f) { DeskPrint.Look.Airy() };
        yield return new("Cup Ring", new Vector3(1.9f, .012f, -4.4f), Vector3.Zero, .95f) { Desk.CupRing.Airy() };
        yield return new("Cup Ring", new Vector3(2.6f, .016f, -3.7f), new(0, 70, 0), .95f) { Desk.CupRing.Airy() };
        yield return new("Note", new Vector3(-2.9f, .01f, -5.2f), new(0, 14, 0), 1.05f) { Desk.StickyNote.Airy() };
        foreach (var (x, z, turn, tint) in ((float, float, float, Rgba)[])
            [(2.9f, -5.6f, 100, Palette.StoneLight), (-1.5f, -3.2f, 65, Palette.Yellow)])
            yield return new("Paper Clip", new Vector3(x, .01f, z), new(0, turn, 0)) { Desk.PaperClip.Airy(tint) };
        yield return new("Fairy Lights", new Vector3(0, 1.9f, 7.9f)) { Desk.FairyLights.Airy() };
        // Places, turns and sizes vary a little from book to book, so that the row does not look
        // ruled.
        foreach (var (x, z, turn, size, tint) in ((float, float, float, float, Rgba)[])
            [(-4.4f, 9.6f, 6, 1.35f, Violet), (-3.4f, 9.5f, -3, 1.25f, Green), (-2.45f, 9.6f, 2, 1.4f, Rust), (-1.45f, 9.7f, -2, 1.3f, Blue),
                (-.5f, 9.6f, 3, 1.4f, Violet), (.5f, 9.7f, 0, 1.25f, Green), (1.45f, 9.6f, -3, 1.4f, Blue), (2.45f, 9.7f, 2, 1.3f, Violet),
                (3.4f, 9.6f, -2, 1.4f, Rust), (4.4f, 9.7f, 4, 1.3f, Green), (5.4f, 9.6f, -2, 1.4f, Blue)])
            yield return new("Book", new Vector3(x, -.08f, z), new(0, turn, 0), size)
            {
                Desk.Book.Drawn(tint), new ContactShade { Sides = new(1.8f, 3.8f) },
            };
    }

    /// <summary>
    /// Null marks a cell where nobody can walk; the onlooker's cells are taken out before the
    /// common test.
    /// </summary>
    private static float? HeightBesideOnlooker(int column, int row)
    {
        var (x, z) = MiddleOf(column, row);
        return Crowd.IsOnlookers(x, z) ? null : HeightOf(column, row);
    }

    /// <summary>
    /// Cells count from the corner at -HalfWide and Near, and the half steps to the middle: cell 0,
    /// 0 gives (-3.775, -6.275). This fits only as long as Build centres the ground between Near
    /// and Far.
    /// </summary>
    private static (float X, float Z) MiddleOf(int column, int row) => (-HalfWide + (column + .5f) * Cell, Near + (row + .5f) * Cell);

    private static float? HeightOf(int column, int row)
    {
        var (x, z) = MiddleOf(column, row);
        return IsGround(x, z) ? 0 : null;
    }

    /// <summary>
    /// Keeps people out of the shredder, the site of the house and a circle of .95 around the brick
    /// box. The outer edges of the desk are not tested here; they come from the size of the grid
    /// and the limits in PlacesBeside.
    /// </summary>
    private static bool IsGround(float x, float z) =>
        !Shredder.Covers(x, z) && !DeskHouse.Covers(x, z) && Vector2.Distance(new(x, z), new(BrickBox.X, BrickBox.Z)) > .95f;
}

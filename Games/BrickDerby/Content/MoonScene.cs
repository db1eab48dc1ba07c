/*
 * Builds the whole race as a stream of scene objects: racers, stairs, rockets, camera, land,
 * bricks and the texts over them. Build makes things in the order in which later ones refer to
 * them. One number, 0 for the player, 1 and 2 for the rivals, picks the foot, colour, pilot and
 * bricks of a racer. Stairs, rockets, their walls and the walking heights are placed from Foot, so
 * they move together with it.
 */
namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A small moon with three rockets, and bricks in three colours that somebody has left lying about.</summary>
public static class MoonScene
{
    /// <summary>
    /// The player's stairs stand in the middle, a rival's on each side of them: one sees the whole race, from the bricks up to the tips of all
    /// rockets. They are seen a little from aside, or who climbs them would hide his goal.
    /// </summary>
    private const float Apart = 2.3f, StairsAt = 1.4f, HalfWide = 6.2f,
        Near = -7.6f, Far = StairsAt + Stairs.ToRocket, Pitch = 20, Heading = -8, Distance = 27.5f, FieldOfView = 27;

    private static readonly Vector3 Middle = new(-.25f, 0, 2);

    /// <summary>By how much nearer to the middle than their stairs the bricks of the rivals lie: who gathers them is not cut by the edge.</summary>
    private const float Inwards = .15f;

    /// <summary>Far enough to be told apart, and so near to the stairs that nobody who gathers them leaves the picture.</summary>
    private const float BetweenRows = .72f, BetweenColumns = .55f;

    /// <summary>In degrees: bricks lie lengthwise, and hardly reach into those of another colour.</summary>
    private const float MostAskew = 38;

    /// <summary>Most fall while all are racing, so nobody carries his whole stairs home in one load.</summary>
    private const int BricksEach = 12, Lying = 5;
    private const float FirstFall = 3.5f, BetweenFalls = 2;

    /// <summary>From the camera: aside, up and ahead.</summary>
    private static readonly Vector3 Earth = new(-.9f, -9.6f, 54);
    private const float EarthSize = 3.2f;

    private static readonly (float X, float Z, float Size)[] Craters = [(-4.2f, -5.6f, .8f), (-5.4f, 4.6f, .9f), (5.6f, 5.4f, 1.1f),
        (-.4f, 11.3f, 1.3f), (4.2f, 10.4f, .9f), (-3.2f, .3f, .5f), (4.9f, 1.6f, .6f)];

    /// <summary>Craters in which somebody lives, where he is whole in the picture and in nobody's way.</summary>
    private static readonly (float X, float Z, float Size)[] Homes =
        [(3, -3.9f, 1), (-3.9f, 6.4f, 1), (1.15f, 3.1f, .62f), (-.35f, -4.35f, .85f)];

    /// <summary>Where somebody has walked before, and how he went.</summary>
    private static readonly (float X, float Z, float Turn)[] Walks =
        [(-2.3f, -2.9f, 158), (.7f, -4.6f, 98), (2.2f, -2.1f, 20), (-.9f, -.9f, 12)];

    private static readonly Vector3 Rover = new(-5, 0, 10.3f);
    private const float RoverTurn = 140;

    /// <summary>Of those who live there, and of their flags: no colour that a brick has.</summary>
    private static readonly Rgba[] Skins = [0x6FDDB8, 0xB08CFF, 0xFF9C5E, 0xB9E26A];

    private static readonly Rgba[] Meadows = [0xE2D6FB, 0xC9BAF3, 0xDCCBF7];
    private static readonly PetKind[] Pilots = [Pets.Cat, Pets.Fox, Pets.Penguin];

    public static IEnumerable<SceneObject> Build()
    {
        // The first part has to be the player's figure, as Finish looks in it for the rig and the
        // CharacterVisuals. He starts at z = 1.4 - 1.3 = .1, just before his stairs.
        SceneObject[] own = [.. Racers.Player(Foot(0) - 1.3f * Vector3.UnitZ, out var player)];
        foreach (var part in own) yield return part;
        // The place in this array is the racer's number, so it has to agree with the ids given to
        // Rival and with Foot, Pilots and Racers.Colours.
        SceneObject[] racers = [player, Racers.Rival(1, Foot(1) + new Vector3(.5f, 0, -1.9f)), Racers.Rival(2, Foot(2) - new Vector3(.3f, 0, 1.5f))];
        yield return racers[1];
        yield return racers[2];

        Label text = new("", Theme.Title(140, Theme.Treat)), faster = new("", Theme.Floating(64, Theme.Way));
        // Starts inactive until Finish.Show switches it on. It is made here because Finish needs
        // it, but enters the scene below the canvas further down.
        var screen = new SceneObject("Over", RectTransform.Fill(), active: false)
        {
            new AsksAgain(), new SceneObject("Over Text", RectTransform.At(Anchor.Top, 0, -120, 1000, 190)) { text },
            new SceneObject("Faster", RectTransform.At(Anchor.Top, 0, -290, 1000, 90)) { faster },
        };
        var finish = new Finish
        {
            Screen = screen, Text = text, Faster = faster, Look = own[0], Waiting = Foot(0) + new Vector3(0, Moon.BrickHigh, -2),
        };
        yield return new SceneObject("Finish") { finish };
        for (int id = 0; id < racers.Length; id++)
        {
            var stairs = Stairs.Build(id, Foot(id));
            yield return stairs;
            yield return Rocket.Build(Foot(id) + new Vector3(0, 0, Stairs.ToRocket), racers[id].Require<BrickDerbyCharacter>(),
                stairs.Require<BuildZone>(), finish, Pilots[id]);
        }

        var view = new SceneObject("View", Middle) { new MiddleView { Player = player.Transform, Middle = Middle, Finish = finish } };
        yield return view;
        yield return SceneCamera.Build(SceneCamera.Follow(view.Transform, Pitch, Heading, Distance, FieldOfView, new(0, 2.4f, 0)));
        yield return Ambience.Of(SoundBook.Breeze);
        yield return new SceneObject("Earthlight") { Light() };
        yield return OlderPlayer.Stick();
        foreach (var thing in Land()) yield return thing;
        for (int i = 0; i < Homes.Length; i++)
            yield return Moonling.Build(new(Homes[i].X, 0, Homes[i].Z), Homes[i].Size, Skins[i], racers, finish);
        // Going through the bricks is also what hands each racer his first one, so this has to
        // come before Advice, which reads Blocks[0] at once and would throw on an empty load.
        foreach (var brick in Bricks(racers)) yield return brick;
        var racer = player.Require<BrickDerbyCharacter>();
        yield return new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, screen,
            HintLine.While(Advice(racer, finish)),
        };
        yield return new SceneObject("Way")
        {
            new WayOut
            {
                Walker = player.Transform,
                Place = () => racer.Blocks.Count > 0 && finish.Winner == null ? Foot(0) : null, IsThere = _ => !IsAstray(player.Transform.Position),
            },
        };
    }

    /// <summary>
    /// The returned function remembers between calls whether he has begun and which bricks are his;
    /// the first case that fits gives the hint.
    /// </summary>
    private static Func<string> Advice(BrickDerbyCharacter racer, Finish finish)
    {
        var brought = racer.Blocks[0];
        bool hasBegun = false;
        List<Block>? own = null;
        return () =>
        {
            // Turns true once the last brick of his load is another than the brought one, and then
            // stays true. It stands before the returns, so a pick-up counts even while another
            // hint is given.
            hasBegun |= racer.Blocks.Count > 0 && racer.Blocks[^1] != brought;
            // Searched on the first call and then kept: while Advice itself runs, the scene is
            // still being put together.
            own ??= Scenes.FindAll<Block>().FindAll(block => block.IdIndex == racer._idIndex);
            if (finish.Winner != null) return "";
            if (racer.Blocks.Count > 0 && IsAstray(racer.Transform.Position)) return "Build on the yellow stairs!";
            if (!hasBegun) return "Grab yellow, build up!";
            // A brick counts as loose while it has no parent. If one is below 1 there is something
            // to gather, and no hint is given; past that test loose ones are still high up, so
            // with 2 on his back and 3 loose he reads that more are falling.
            var loose = own.FindAll(static block => block.Object.Parent == null);
            if (loose.Exists(static block => block.Transform.Position.Y < 1)) return "";
            return racer.Blocks.Count == 0 ? "Run to the yellow rings!" : loose.Count > 0 ? "Build! More are falling" : "Build! You have them all";
        };
    }

    /// <summary>Whether somebody who means to build stands at the stairs of others.</summary>
    private static bool IsAstray(Vector3 place) => place.Z > StairsAt && MathF.Abs(place.X) > Stairs.Wide / 2 + .1f;

    private static Vector3 Foot(int id) => new(id switch { 1 => -Apart, 2 => Apart, _ => 0 }, 0, StairsAt);

    private static Mood Light() => new()
    {
        Sun = new Vector3(1.05f, 1.00f, .92f) * .80f, SkyLight = new Vector3(.74f, .84f, 1.30f) * .50f,
        GroundLight = new Vector3(.92f, .88f, 1.14f) * .48f, SunAside = 48, SunHeight = 44,
        ShadowReach = 8, Clouding = .04f, SkyTop = 0x17123F, SkyHorizon = 0x5B3FA8, SkyBottom = 0x5B3FA8, Horizon = .74f, FogFrom = 70, FogTo = 200,
    };

    private static IEnumerable<SceneObject> Land()
    {
        yield return new SceneObject("Land", new Vector3(0, 0, 2)) { Moon.Land.Drawn() };
        yield return new SceneObject("Ground", new Vector3(0, -.5f, 1), layer: Layers.Ground) { new BoxCollider { Size = new(24, 1, 24) } };
        // The walls are 1 thick and set outwards by half of that, so their inner faces lie on
        // HalfWide, Near and Far: the one at 6.7 begins at 6.2.
        foreach (var (x, z, wide, deep) in ((float, float, float, float)[])[(-HalfWide - .5f, 1, 1, 24), (HalfWide + .5f, 1, 1, 24),
            (0, Near - .5f, 24, 1), (0, Far + .5f, 24, 1)])
            yield return new SceneObject("Edge", new Vector3(x, 2, z), layer: Layers.Walls) { new BoxCollider { Size = new(wide, 8, deep) } };
        for (int id = 0; id < 3; id++)
            yield return new SceneObject("Hull", Foot(id) + new Vector3(0, 3, Stairs.ToRocket),
                layer: Layers.Walls) { new BoxCollider { Size = new(1.9f, 6, 1.7f) } };
        // The middle lies .1 below the hatch and the box is .2 high, so its top is at 2.82, level
        // with the hatch.
        for (int id = 0; id < 3; id++)
            yield return new SceneObject("Ledge", Foot(id) + new Vector3(0, Moon.Hatch - .1f, Stairs.ToRocket - 1.12f), layer: Layers.Ground,
                tag: "Climbable") { new BoxCollider { Size = new(1.16f, .2f, .7f) } };
        // With its middle at z = 1 and a depth of 16 it begins at z = -7, the corner from which
        // HeightOf counts; change both together.
        yield return new SceneObject("Ways", new Vector3(0, 0, 1)) { new WalkGround { Size = new(HalfWide * 2, 16), HeightOf = HeightOf } };

        foreach (var (x, z, size) in Craters) yield return Put(Moon.Crater.Drawn(), new(x, 0, z), x * 90, size);
        foreach (var (x, z, size) in Homes) yield return Put(Moon.Crater.Drawn(), new(x, 0, z), x * 90, size * .65f);
        foreach (var (x, z, turn) in Walks) yield return Put(Traces.Steps.Airy(), new(x, .012f, z), turn, 1);
        yield return Put(Traces.Tracks.Airy(), Rover + new Vector3(0, .012f, 0), RoverTurn, 1.2f);
        yield return Traces.Parked(Rover, RoverTurn, Skins[3]);
        // Multiples wrapped by a remainder look strewn but are the same in each race: for i = 4,
        // 14.92 % 11.2 = 3.72 gives x = -1.88, and 11.6 gives z = 4.6.
        for (int i = 2; i < 16; i++) yield return Put(Nature.Pebble.Drawn(0xC6C0E6), new(-5.6f + i * 3.73f % 11.2f, 0, -7 + i * 2.9f % 16), i * 50,
            .3f + i % 3 * .2f);
        // Each patch lies .0005 above the one before, so that overlapping ones do not flicker; the
        // highest, at .0095, stays below the footprints at .012.
        for (int i = 0; i < 14; i++)
            yield return Put(Play.Patch.Airy(Meadows[i % 3]),
                new(-5.8f + i * 4.91f % 11.6f, .003f + i * .0005f, -7 + i * 3.67f % 15), i * 40, 1.3f + i % 4 * .4f);
        for (int i = 0; i < 10; i++)
            yield return Put(Nature.Crystal.Drawn(i % 2 == 0 ? (Rgba)0x8FF0D4 : 0xC9A6FF), new(-6 + i * 4.57f % 12, 0, 8.2f + i * 1.31f % 3), i * 70,
                .3f + i % 4 * .08f);
        yield return new SceneObject("Sky")
        {
            new AroundCamera { Rises = true },
            new SceneObject("Earth", Vector3.Transform(Earth, Angles3.ToRotation(0, Heading, 0)), new(-8, Heading, 16), EarthSize)
            {
                Moon.Earth.Airy(),
            },
        };
        // The stars are not below Sky: they stand in the world, on a plane 44 from its origin that
        // is turned by the camera's heading.
        for (int i = 0; i < 90; i++)
            yield return new SceneObject("Star",
                Vector3.Transform(new(-16 + i * 5.37f % 32, -3 + i * 2.93f % 42, 44), Angles3.ToRotation(0, Heading, 0)),
                scale: .1f + i % 3 * .05f) { Play.PlainBall.Airy(i % 4 == 0 ? Palette.YellowLight : Palette.White) };
    }

    /// <summary>For those who find their way by themselves: the stairs as they will be, and no way through a rocket.</summary>
    private static float? HeightOf(int column, int row)
    {
        const float cell = .25f;
        // The half gives the middle of a cell: column 0, row 0 is x = -6.075, z = -6.875.
        float x = -HalfWide + (column + .5f) * cell, z = -7 + (row + .5f) * cell;
        for (int id = 0; id < 3; id++)
        {
            var foot = Foot(id);
            // Has to come before the test below, whose closed strip also covers the steps
            // themselves.
            if (Stairs.HeightAt(foot, x, z) is { } height) return height;
            // Beside the steps .8 to each side is closed, near the rocket 1.2. With feet 2.3 apart
            // that leaves a gap of .7 between stairs but none between rockets, as 1.2 + 1.2 is
            // more than 2.3.
            if (MathF.Abs(x - foot.X) < 1.2f && z > foot.Z && z < foot.Z + Stairs.ToRocket + 1.3f
                && MathF.Abs(x - foot.X) < (z > foot.Z + Stairs.ToRocket - 1.4f ? 1.2f : .8f)) return null;
        }

        return 0;
    }

    /// <summary>As many of each colour: its racer brings the first one along, the others lie before his stairs.</summary>
    /// <param name="racers">Nothing flies past their faces.</param>
    private static IEnumerable<SceneObject> Bricks(SceneObject[] racers)
    {
        for (int id = 0; id < 3; id++)
        {
            int[] places = [.. Enumerable.Range(0, BricksEach)];
            // Shuffles the places, swapping each, from the last down, with one at or before it.
            // Afterwards i is the order in time and places[i] the spot, so chance decides which
            // spots are filled from the start.
            for (int i = places.Length - 1; i > 0; i--)
            {
                int other = Dice.Next(i + 1);
                (places[i], places[other]) = (places[other], places[i]);
            }

            for (int i = 0; i < BricksEach; i++)
            {
                // Twelve places make three columns and four rows: place 7 is column 1, row 2, so z
                // = -.9 - 1.44 = -2.34 before the scatter.
                int column = places[i] % 3, row = places[i] / 3;
                var place = new Vector3((column - 1) * BetweenColumns - Foot(id).X * Inwards, 0, -.9f - row * BetweenRows);
                var shown = Moon.Brick.Drawn(Racers.Colours[id]);
                // The foot gives only its X here: with Z set to 0, rows are measured from the
                // world's origin and not from StairsAt. Turns range from 52 to 128 degrees.
                var brick = new SceneObject("Brick", Foot(id) with { Z = 0 } + place + new Vector3(Dice.Range(-.08f, .08f), 0,
                    Dice.Range(-.3f, .3f)), new(0, Dice.Range(90 - MostAskew, 90 + MostAskew), 0), layer: Layers.Blocks)
                {
                    new SceneObject("Look")
                    {
                        shown, new FliesBehind
                        {
                            Whom = () => racers.Select(static racer => racer.Transform), Height = Racers.Head, Middle = Moon.BrickHigh / 2,
                            Covers = .45f, Beside = .62f,
                        },
                    },
                    new Block { IdIndex = id, _meshRenderer = shown },
                    new BoxCollider { IsTrigger = true, Size = new(.6f, .3f, .5f), Centre = new(0, .12f, 0) },
                };
                // Bricks 0 to 4 are there from the start, the first of them carried. For 5 to 11
                // late runs from 0 to 6, so they fall at 3.5, 5.5 and so on up to 15.5.
                if (i - Lying is >= 0 and var late) brick.Add(new StarFall
                {
                    At = FirstFall + late * BetweenFalls, Colour = Racers.Colours[id], Shown = shown,
                });
                if (i == 0) racers[id].Require<BrickDerbyCharacter>().Bring(brick.Require<Block>());
                else yield return brick;
            }
        }
    }

    private static SceneObject Put(MeshRenderer thing, Vector3 place, float turn, float size) =>
        new(thing.Mesh!.Name, place, new(0, turn, 0), size) { thing };
}

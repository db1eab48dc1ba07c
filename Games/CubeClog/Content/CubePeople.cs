/*
 * Builds the people and cars of the game as templates, with the particles and animation tables
 * they use. Person wires one body, one animator and one pair of arms into all the components that
 * share them. Car does so for a vehicle with three seats, two rival drivers and a marker for each
 * free seat. The animation clips find what they move by the name "Look", so both templates need a
 * child of that name. Waving makes a simpler figure, without Block or Animator.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Little people in square snow suits, and the cars that take them home.</summary>
public static class CubePeople
{
    /// <summary>They lean back so far that their faces are seen from above.</summary>
    private const float LeanBack = -13;

    /// <summary>Cars and who sits in them are nearer to us than the crowd, and larger still.</summary>
    private const float CarSize = 1.2f;

    /// <summary>The colours of their suits, and of the cars that wait for them.</summary>
    internal static readonly Rgba[] Suits = [0xF4483C, 0x2F8DF2, 0x3DBB4A, 0xFFC62E, 0x8C5BE8, 0xFF8A2E];

    private static readonly ParticleStyle Snow = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White], Size = .1f, Speed = 1.3f, Spread = 60, Gravity = 5, Life = .4f, Rate = 22,
        Radius = .25f, Glow = .4f,
    };

    internal static readonly ParticleStyle Smoke = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xF4, 0xF0, 0xFF, 190)], Size = .22f, Growth = 2.6f, Life = .9f, Speed = .9f,
        Spread = 14, Gravity = -.5f, Rate = 5,
        Radius = .04f,
    };

    /// <summary>
    /// Key times are shares of the clip, so a waddle of .26 seconds holds two hops of .13 each.
    /// Block and its helpers steer the table through isMoving, isSitting and idle. Once isMoving is
    /// off while isSitting is on, both ways out of Waddle apply, and the one to Sit is listed
    /// first. No way leads out of Sit.
    /// </summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Still")
        .Add("Breathe", new Clip("Breathe", 1.6f, loops: true).Scale("Look", [(0, Vector3.One), (.5f, new(1.03f, .955f, 1.03f)), (1, new(1, 1, 1))]))
        .Add("Waddle", new Clip("Waddle", .26f, loops: true)
            .Turn("Look", [(0, new(0, 0, -12)), (.5f, new(0, 0, 12)), (1, new(0, 0, -12))])
            .Move("Look", [(0, default), (.25f, new(0, .12f, 0)), (.5f, default), (.75f, new(0, .12f, 0)), (1, default)]))
        .Add("Sit", new Clip("Sit", .9f, loops: true).Turn("Look", [(0, new(LeanBack, -6, 0)), (.5f, new(LeanBack, 6, 0)), (1, new(LeanBack, -6, 0))])
            .Scale("Look", [(0, Vector3.One), (.25f, new(1.04f, .94f, 1.04f)), (.5f, new(1, 1, 1)), (.75f, new(1.04f, .94f, 1.04f)),
                (1, new(1, 1, 1))]))
        .Go("Still", "Waddle", When.On("isMoving")).Go("Breathe", "Waddle", When.On("isMoving"))
        .Go("Waddle", "Sit", When.On("isSitting"), When.Off("isMoving")).Go("Waddle", "Breathe", When.Off("isMoving"))
        .Go("Breathe", "Sit", When.On("isSitting")).Go("Still", "Breathe", When.Trigger("idle"));

    /// <summary>
    /// The car trembles in Wait until DriveOff is triggered. Of its 2.6 seconds, it tips to -5
    /// degrees by about .47 and over to 7 by .78, then settles.
    /// </summary>
    private static readonly StateTable Driving = new StateTable()
        .Add("Wait", new Clip("Wait", .22f, loops: true).Move("Look", [(0, default), (.5f, new(0, .025f, 0)), (1, default)]))
        .AddTriggered("DriveOff", new Clip("DriveOff", 2.6f)
            .Turn("Look", [(0, default), (.18f, new(0, 0, -5)), (.3f, new(0, 0, 7)), (.7f, new(0, 0, 3)), (1, default)]));

    public static readonly Template<Block> Person = new(static () =>
    {
        // Made ahead of the tree, because several components below must hold the very same body,
        // animator and arms. The body needs no colour here: CubeArms copies whatever colour it
        // gets later.
        var body = CubeFolk.Person.Drawn();
        var snow = new Particles { Style = Snow };
        var moves = new Animator(Moves);
        var arms = CubeArms.Of(body);
        return new("Block")
        {
            new Block { _renderer = body, _animator = moves, _walkParticle = snow, _colors = Suits }, moves,
            new BoxCollider { Size = new(.92f, .95f, .92f), Centre = new(0, .46f, 0) },
            new ContactShade { Radius = .52f, Floor = 0 }, new SceneObject("Look", Vector3.Zero, new(LeanBack, 0, 0), 1.04f)
            {
                new SceneObject("Facing")
                {
                    new Greets { Moves = moves, Arms = arms.Require<CubeArms>() },
                    new SceneObject("Body")
                    {
                        body, arms, new StepsOut { Moves = moves }, new PlaysToUs { Profile = 34, MostAside = 180, MostHead = 0 },
                    },
                },
            },
            new SceneObject("Snow") { snow },
        };
    });

    public static readonly Template<Vehicle> Car = new(static () =>
    {
        // Body, smoke and animator are both placed in the tree and handed to Vehicle, so they have
        // to be the same objects.
        var (body, smoke, moves) = (CubeFolk.Hopper.Drawn(), new Particles { Style = Smoke, IsEmitting = true }, new Animator(Driving));
        var look = new SceneObject("Look", scale: CarSize)
        {
            body, new ContactShade { Sides = new(5.2f, 2.2f), Floor = 0 },
            new SceneObject("Driver", new Vector3(1.58f, .52f, 0), new(0, 168, 0), 1.02f) { new AtTheWheel { IsPlayer = true }, Driver() },
            new SceneObject("Exhaust", position: new(-2.35f, 1.02f, .4f)) { smoke },
            new SceneObject("Stand-In", new Vector3(1.5f, 1.1f, 0), default, .78f) { new AtTheWheel { IsPlayer = false }, Walrus.Pup() },
        };
        // Seats lie 1 apart, at x = -1.35, -.35 and .65, and Vehicle gets them in this order.
        var seats = new Transform[3];
        for (int i = 0; i < seats.Length; i++)
        {
            var seat = new SceneObject("Seat", position: new(-1.35f + i, .74f, 0), angles: new(0, 92, 0));
            seats[i] = seat.Transform;
            look.Add(seat);
            // The marker is a sibling of the seat, not its child: Calls takes any child of a seat
            // for a passenger and would cheer in an empty car.
            look.Add(new SceneObject("Free Seat", new Vector3(-1.35f + i, .87f, 0), Vector3.Zero, .42f)
            {
                new FreeSeat { Seat = seat }, new SceneObject("Light") { Play.ZoneFill.Airy(0xFFF0A8) },
                new SceneObject("Rim") { Play.Zone.Airy(Palette.White) },
            });
        }

        return new("Car")
        {
            new Vehicle { BlockSlots = seats, _renderers = [body], _smokeParticle = smoke, _animator = moves }, moves,
            look,
        };
    });

    private static SceneObject Driver()
    {
        var driver = Figure.Create(Outfit.Player);
        // The neck is found by its path in the rig, so a renamed bone makes this throw when a car
        // is created.
        driver.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(-24, 0, 0);
        var moves = FigureMoves.Animator();
        driver.Add(moves);
        // Calls must sit below a Vehicle to see who is on board, and it triggers the same animator
        // that moves this figure.
        driver.Add(new Calls { Moves = moves });
        return driver;
    }

    /// <summary>Somebody who hops and waves.</summary>
    public static SceneObject Waving(Rgba colour, Vector3 place, float phase)
    {
        // The shade stays outside "Hops", so it does not share the hopping of body and arms. Only
        // the first arm waves, and phase keeps several figures from hopping in step.
        var body = CubeFolk.Person.Drawn(colour);
        return new("Cube", place, new(-18, 180, 0))
        {
            new ContactShade { Radius = .52f, Floor = 0 },
            new SceneObject("Hops") { body, CubeArms.Of(body, waving: 1), new Hopping { Phase = phase } },
        };
    }
}

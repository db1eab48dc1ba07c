namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The engine with the player in its cab, and cars with three seats; each is one block long.</summary>
public static class Trains
{
    private const float Size = .67f, Driver = .92f, Guest = .76f;

    /// <summary>As long as its block, but as broad and high as a toy: the crew is what one looks for.</summary>
    private const float Wide = 1.72f, High = 1.55f, Long = 1.2f;

    /// <summary>From afar the engine grows forward from its coupling, the cars only a little: each keeps to its block.</summary>
    private const float Largest = 1.5f, LargestCar = 1.2f, Rear = .58f;

    /// <summary>Their seats lie to the left and right by turns, so that no head hides another.</summary>
    private const float Aside = .17f, Apart = .34f, SeatHeight = .25f;

    private static readonly Clip Appears = new Clip("Train Appear", .5f).Scale("Look", [(0, 0), (.7f, 1.15f), (1, 1)]);

    private static readonly ParticleStyle Steam = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xF2, 0xEA, 180)], Size = .17f, Growth = 2.2f, Life = .9f, Speed = 1.7f,
        Spread = 12, Gravity = -.4f, Rate = 5, Radius = .03f,
    };

    public static readonly Template<Train> Car = new(static () =>
    {
        var anim = new ClipPlayer(Appears);
        var seats = new Passanger[3];
        var look = new SceneObject("Look") { Body(Railway.Car) };
        for (int i = 0; i < seats.Length; i++)
        {
            var seat = new Vector3(i == 1 ? Aside : -Aside, Railway.Rail + SeatHeight * High, (i - 1) * Apart);
            var guest = new SceneObject("Guest", seat, default, Guest, active: false)
            {
                Ground.Person(Dice.Next(12), i == 1 ? FigureClips.SitAndCheer : FigureClips.Sit)
            };
            seats[i] = new(guest);
            look.Add(guest);
        }

        for (int i = 0; i < seats.Length; i++) look.Add(Cargo.Build(seats[i].model, Dice.Next(Cargo.Kinds)));

        return new("Car")
        {
            new Train { trainCar = true, anim = anim, passangers = seats }, anim,
            new SceneObject("Toy") { new Looming { Most = LargestCar }, look }, new ContactShade { Sides = new(.9f, 1.3f) },
        };
    });

    public static Train BuildEngine(out Transform cab)
    {
        var seat = new SceneObject("Cab", new Vector3(0, Railway.Rail + .18f * High, -.42f * Size * Long), default, Driver);
        cab = seat.Transform;
        var train = new Train { passangers = [new(seat, boarded: true)] };
        var toy = new SceneObject("Toy", new Vector3(0, 0, -Rear))
        {
            new Looming { Most = Largest, Driver = cab, DriverSize = Driver },
            new SceneObject("All", new Vector3(0, 0, Rear))
            {
                Body(Railway.Engine), seat, new ContactShade { Sides = new(.9f, 1.4f) },
                new SceneObject("Steam", new Vector3(0, Railway.Rail + 1.2f * Size * High, .42f * Size * Long))
                {
                    new SteamAside(), new Particles { Style = Steam, IsEmitting = true },
                },
            },
        };
        _ = new SceneObject("Engine") { train, toy };
        return train;
    }

    private static SceneObject Body(MeshRecipe look)
    {
        var body = new SceneObject("Body", new Vector3(0, Railway.Rail, 0)) { look.Drawn() };
        body.Transform.LocalScale = Size * new Vector3(Wide, High, Long);
        return body;
    }
}

namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The engine with the player in its cab, and cars with three seats; each is one block long.</summary>
public static class Trains
{
    private const float Size = .67f, Driver = .92f, Guest = .66f;

    /// <summary>As long as its block, but as broad and high as a toy: the crew is what one looks for.</summary>
    private const float Wide = 1.72f, High = 1.55f, Long = 1.2f;

    /// <summary>From afar the engine grows forward from its coupling, the cars only a little: each keeps to its block.</summary>
    private const float Largest = 1.5f, LargestCar = 1.2f, Rear = .58f;

    private const float SeatHeight = .25f;

    /// <summary>Two sit before us; the third looks out between them, high up on a trunk. The last one is taken first.</summary>
    private static readonly (float TowardsUs, float Trunk, float Along)[] Benches = [(.12f, 0, -.37f), (-.17f, .3f, -.13f), (.12f, 0, .11f)];

    private static readonly Clip Appears = new Clip("Train Appear", .5f).Scale("Look", [(0, 0), (.7f, 1.15f), (1, 1)]);

    private static readonly ParticleStyle Steam = new()
    {
        Mesh = Railway.Steam, Colours = [0xFFF1E8], Size = .2f, Growth = 2.2f, Life = .9f, Speed = .9f, Spread = 8, Gravity = -.3f, Rate = 3.4f,
        Radius = .02f, Spin = 0,
    };

    public static readonly Template<Train> Car = new(static () =>
    {
        var anim = new ClipPlayer(Appears);
        var seats = new Passanger[Benches.Length];
        var car = new Train { trainCar = true, anim = anim, passangers = seats };
        var rails = Scenes.Find<GameManager>();
        int first = rails == null ? 0 : rails.TrainCars.Count;      // whoever looks alike sits three cars apart
        var look = new SceneObject("Look") { Body(Railway.Car) };
        for (int i = 0; i < seats.Length; i++)
        {
            var (towardsUs, trunk, along) = Benches[i];
            var guest = new SceneObject("Guest", default, default, Guest, active: false)
            {
                Ground.Person(first + i * Ground.Others, trunk > 0 ? FigureClips.SitAndCheer : FigureClips.Sit),
            };
            seats[i] = new(guest);
            var bench = new SceneObject("Bench", new Vector3(0, Railway.Rail + SeatHeight * High + trunk, along))
            {
                new Bench { TowardsUs = towardsUs }, guest, Cargo.Build(guest, Dice.Next(Cargo.Kinds)),
            };
            if (trunk > 0) bench.Add(Cargo.Trunk(trunk));
            look.Add(bench);
        }

        return new("Car")
        {
            car, anim, new SceneObject("Toy")
            {
                new Looming { Most = LargestCar }, look, new ContactShade { Sides = new(.9f, 1.3f) },
            },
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
                    new SteamAside { Engine = train }, new Particles { Style = Steam, IsEmitting = true },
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

/*
 * Assembles the way out as one object: two doors, a sign with a bar, a tick, a barrier, the
 * waiting car, two onlookers and a fence on either side. Build wires the moving parts into a
 * GateFeel, which later opens the gate when the exit becomes active. The caller gets the gate
 * back, along with the bar and the GateFeel.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.TriggerZones;

/// <summary>The way out: a gate in a fence, and the car that waits behind it.</summary>
public static class GateParts
{
    /// <summary>Where the car waits, seen from the gate.</summary>
    public static readonly Vector3 Parked = new(2.7f, 0, 1.6f);

    /// <summary>Those who wait before it.</summary>
    public const string Onlookers = "Onlookers";

    /// <summary>She has come with the car, and calls the woodcutter from beside the post.</summary>
    private static readonly Vector3 Driver = new(-1.6f, 0, -.8f), Cat = new(1.5f, 0, -.95f);

    /// <summary>
    /// Post is half the width of the opening: the barrier spans 2 * 2.1 = 4.2, and the fences begin
    /// at 2.1 to either side. Changing it moves both together.
    /// </summary>
    private const float Field = 1.6f, Post = 2.1f, Depth = 1;
    private const int Fields = 7;

    /// <param name="bar">Shows how much is missing until it opens.</param>
    public static SceneObject Build(SceneObject exit, SoundGeneratorBehaviour sounds, MeshRenderer car, out BarFace bar, out GateFeel feel)
    {
        var left = new SceneObject("Left Door", new Vector3(-0.92f, 0, 0)) { Lumberyard.GateDoor.Drawn() };
        // It is the same door turned half round, which is why GateFeel adds 180 to the right
        // door's angle: ajar at 8 degrees, the left stands at -8 and the right at 188.
        var right = new SceneObject("Right Door", new Vector3(0.92f, 0, 0), new(0, 180, 0)) { Lumberyard.GateDoor.Drawn() };
        var sign = MillTally.OnGate(out bar);
        var tick = WorldPanel.With("Tick", new Image { Sprite = "Tick", Shadow = 0.3f }, new(58, 58), Lumberyard.GateBoard);
        // GateFeel begins as shut and switches sign, tick and barrier only on a change, so they
        // must start out that way: the tick hidden, the other two showing.
        tick.SetActive(false);
        var joy = new Particles
        {
            Style = new() { Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.Mint], Glow = 0.6f, Size = 0.4f,
                Speed = 5, Spread = 80, Gravity = 6, Life = 1, Radius = 0.8f },
        };
        var barrier = new SceneObject("Barrier") { Places.Solid(new(2 * Post, 2, Depth)) };
        feel = new()
        {
            Exit = exit, Threshold = exit.Require<PlayerCharacterTriggerZone>(), Barrier = barrier, Left = left.Transform, Right = right.Transform,
            UntilOpen = sign, Tick = tick, Joy = joy, Sounds = sounds,
        };
        // The GateFeel sits on the gate rather than on the exit, whose active state it watches, so
        // it goes on running while the exit is switched off.
        var gate = new SceneObject("Gate")
        {
            Lumberyard.Gate.Drawn(), new ContactShade { Sides = new(3.2f, 1.1f) }, left, right, sign, tick, exit,
            new SceneObject("Joy", new Vector3(0, 1.2f, 0)) { joy },
            feel, barrier,
            new SceneObject("Car", Parked, new(0, 97, 0), Lorry.Size) { car, new ContactShade { Sides = new(2.3f, 4) }, Lorry.Load() },
        };
        var cat = Pet.Create(Pets.Cat);
        cat.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        gate.Add(new SceneObject(Onlookers) { Waiting(CreateDriver(), Driver, 172, .45f), Waiting(cat, Cat, 195, .3f) });
        // The first pieces stand at 2.1 to either side and the last, with i = 6, at 2.1 + 6 * 1.6
        // = 11.7. Those on the right are turned half round to mirror the left.
        for (int i = 0; i < Fields; i++)
        {
            gate.Add(new SceneObject("Fence", new Vector3(-Post - i * Field, 0, 0)) { Lumberyard.Rails.Drawn() });
            gate.Add(new SceneObject("Fence", new Vector3(Post + i * Field, 0, 0), new(0, 180, 0)) { Lumberyard.Rails.Drawn() });
        }

        return gate;
    }

    /// <summary>Cheers.</summary>
    public static SceneObject CreateDriver()
    {
        var driver = Figure.Create(Outfit.Guest(3), "Driver");
        driver.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        return driver;
    }

    private static SceneObject Waiting(SceneObject somebody, Vector3 place, float heading, float shade) =>
        new("Waiting", place, new(0, heading, 0))
        {
            new SceneObject("Stance") { new GivesView { Most = .6f }, somebody, new ContactShade { Radius = shade } },
        };
}

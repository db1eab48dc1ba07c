namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Two pets that slide down a chute for fun: nobody takes them for rivals. As long as fewer racers are near the player they ride before him, one on
/// each wall, and laugh at him: nobody likes to slide alone. They make room for whoever races.
/// </summary>
public sealed class Playmates : Component
{
    private const float Behind = 2.5f, Patience = .4f, PerSecond = 7, Soft = 4, Least = .03f, BeforeEnd = 6, Middle = .6f, UpTheWall = .6f;
    private const float Sways = .28f, SwayPace = 1.9f, Turns = 16;

    /// <summary>By this share of the wall's lean they sit upright.</summary>
    private const float Upright = .6f;

    /// <summary>Of a pet: as large as a child who sits, with its feet in its ring or on its leaf.</summary>
    private const float Tall = 1.4f, SeatHeight = .1f;

    private static readonly PetKind[] Kinds = [Pets.Panda, Pets.Penguin];

    private readonly SceneObject[] mates = new SceneObject[2];
    private readonly Transform[] seats = new Transform[2], pets = new Transform[2];
    private readonly float[] sizes = new float[2], asides = new float[2];
    private readonly List<float> racers = [];
    private float since;
    private int missing, side = 1;

    /// <summary>Asked for only while the player slides.</summary>
    public required Func<Trough> Chute { get; init; }

    /// <summary>How far down the chute the player is, and how far from its middle; none as long as he doesn't slide.</summary>
    public required Func<(float Way, float Aside)?> Player { get; init; }

    /// <summary>Adds how far down it each racer is who slides.</summary>
    public required Action<List<float>> Racers { get; init; }

    /// <summary>What the first and the second one sit on.</summary>
    public required Func<int, SceneObject> Seat { get; init; }

    /// <summary>Of a pet, and of all that is measured by it.</summary>
    public float Size { get; init; } = 1;

    protected override void OnCreated()
    {
        for (int i = 0; i < mates.Length; i++)
        {
            var pet = Pet.Create(Kinds[i]);
            (pet.Transform.LocalPosition, pet.Transform.LocalScale) = (new(0, SeatHeight, 0), new(Tall));
            pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
            var seat = new SceneObject("Seat") { pet, Seat(i) };
            (seats[i], pets[i]) = (seat.Transform, pet.Transform);
            Object.Add(mates[i] = new("Mate", active: false) { seat, new SceneObject("Waves") { BowWave.Sides.Airy() } });
        }
    }

    protected override void OnLateUpdate()
    {
        if (Player() is not { } player)
        {
            missing = 0;
            for (int i = 0; i < mates.Length; i++) Leave(i);
            return;
        }

        if (MathF.Abs(player.Aside) > Middle) side = player.Aside > 0 ? -1 : 1;
        Count(player.Way);
        var chute = Chute();
        for (int i = 0; i < mates.Length; i++)
        {
            float place = player.Way + Ahead(i), goal = (i == 0 ? side : -side) * chute.Reach * UpTheWall;
            bool isSeen = i < missing && place < chute.Length - BeforeEnd;
            asides[i] = sizes[i] == 0 ? goal : asides[i].Nearing(goal, Soft);
            sizes[i] = sizes[i].Nearing(isSeen ? 1 : 0, PerSecond);
            if (isSeen || sizes[i] > Least) Ride(i, chute, place);
            else Leave(i);
        }
    }

    /// <summary>Nobody comes or goes for somebody who only passes by.</summary>
    private void Count(float way)
    {
        racers.Clear();
        Racers(racers);
        int now = mates.Length;
        foreach (float racer in racers)
            if (now > 0 && racer > way - Behind && racer < way + Ahead(mates.Length)) now--;
        since = now == missing ? 0 : since + Clock.Delta;
        if (since > Patience || missing == 0) missing = now;
    }

    private void Leave(int number)
    {
        sizes[number] = 0;
        mates[number].SetActive(false);
    }

    private float Ahead(int number) => (2.7f + 2.8f * number) * Size;

    private void Ride(int number, Trough chute, float place)
    {
        float sway = MathF.Sin(Clock.Time * SwayPace + number * 2), aside = asides[number] + sway * Sways;
        mates[number].SetActive(true);
        var mate = mates[number].Transform;
        var seat = chute.At(place, aside);
        (mate.Position, mate.Rotation, mate.LocalScale) = (seat.Place, Angles3.Look(seat.Forward, seat.Up), new(sizes[number] * Size));
        seats[number].LocalAngles = new(0, 180 + sway * Turns, 0);
        pets[number].LocalAngles = new(0, 0, Lean(seat) * Upright);
    }

    /// <summary>Degrees by which the wall leans there, to the right as one rides.</summary>
    private static float Lean(in ChuteFrame seat) => MathF.Asin(Math.Clamp(seat.Right.Y, -1, 1)) * 180 / MathF.PI;
}

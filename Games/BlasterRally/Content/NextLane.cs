namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// On the lane beside the race others bowl, and always throw a strike: a ball comes rolling, golden pins fly about, and new ones rise further on, as
/// far ahead of the racer as he sees.
/// </summary>
internal sealed class NextLane : Component
{
    private const int Rows = 2;
    private const float Seconds = 2.6f, RiseSeconds = .3f, Hit = .9f, FlySeconds = 1.2f;
    private const float Apart = 1.1f, PinSize = 1.2f, BallSize = 1.7f, From = 8, Beyond = 4;

    /// <summary>From the middle of their lane towards the race, where the picture doesn't cut them off.</summary>
    private const float Inwards = .6f;

    /// <summary>How a pin flies: up, the higher the further back it stood, ahead, aside for each unit off the middle, down again, and over.</summary>
    private const float Up = 7, Higher = 1.5f, Ahead = 2.5f, Aside = .4f, Gravity = 13, Roll = 45;

    private static readonly Rgba Gold = Palette.Yellow;

    private readonly List<(Transform Pin, Vector3 Place)> pins = [];
    private Transform ball = null!;
    private float time;

    public required Transform View { get; init; }

    /// <summary>How far before the racer its pins stand, and which part of its round it begins with, 0..1.</summary>
    public required float Distance { get; init; }
    public required float Phase { get; init; }

    /// <summary>As far up the lane as they ever stand.</summary>
    public required float Last { get; init; }

    protected override void OnCreated()
    {
        for (int row = 0; row < Rows; row++)
            for (int i = 0; i <= row; i++)
            {
                var pin = new SceneObject("Golden Pin") { Alley.HitPin.Drawn(Gold) };
                Object.Add(pin);
                pins.Add((pin.Transform, new((i - row / 2f) * Apart, 0, row * Apart)));
            }

        var rolling = new SceneObject("Golden Ball", scale: BallSize) { Alley.Ball.Drawn(Gold) };
        Object.Add(rolling);
        ball = rolling.Transform;
        time = Phase * Seconds;
        MoveOn();
    }

    protected override void OnUpdate()
    {
        time += Clock.Delta;
        if (time > Seconds)
        {
            time -= Seconds;
            MoveOn();
        }

        float way = time / Hit, flown = time - Hit;
        bool rolls = way < 1 + Beyond / From;
        ball.LocalPosition = rolls ? new(0, BallSize * .35f, (way - 1) * From) : new(0, -BallSize, 0);
        ball.LocalAngles = new(way * From * 80, 0, 0);
        foreach (var (pin, place) in pins)
        {
            float since = MathF.Max(0, flown - place.Z * .05f), left = 1 - since / FlySeconds;
            pin.LocalPosition = place + new Vector3(place.X * Aside * since, since * (Up + Higher * place.Z - Gravity / 2 * since), Ahead * since);
            pin.LocalAngles = new(0, 0, (place.X > 0 ? -Roll : Roll) * since);
            pin.LocalScale = new(PinSize * MathF.Min(MathF.Min(1, time / RiseSeconds), Math.Clamp(left * 5, 0, 1)));
        }
    }

    private void MoveOn() =>
        Transform.Position = new((Lanes.Colours.Length - Lanes.Own) * Lanes.Apart - Inwards, 0, MathF.Min(View.Position.Z + Distance, Last));
}

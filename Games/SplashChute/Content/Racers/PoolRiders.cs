namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// As soon as the pool is in the picture, bathers come down the last drop one after the other, arms up, and dive under in the foam at
/// its foot.
/// </summary>
internal sealed class PoolRiders : Component
{
    public const float SeatHeight = .27f;

    /// <summary>Where the plate of the task ends, and the title of the results.</summary>
    public const float UnderTask = .82f, UnderTitle = .74f;

    private const float Pace = 6.5f, Grows = .7f, Dives = .8f, Upright = .5f, Comes = 5, Tall = 2.6f, Fades = .02f;

    private static readonly (float Aside, Rgba Ring)[] Riders =
        [(-3.1f, Palette.Pink), (3, Palette.Blue), (-2.9f, Palette.Mint), (3.2f, Palette.Orange)];

    private readonly SceneObject[] riders = new SceneObject[Riders.Length];
    private bool isOpen;
    private float share;

    /// <summary>The view of the pool.</summary>
    public required VirtualCamera Shot { get; init; }

    /// <summary>In shares of the view, from below: plates lie above, and nobody is seen behind them.</summary>
    public float Highest { get; set; } = UnderTask;

    protected override void OnCreated()
    {
        for (int i = 0; i < riders.Length; i++)
        {
            var figure = Figure.Create(Outfit.Guest(i * 4 + 3), "Bather");
            figure.Transform.LocalPosition = new(0, SeatHeight, 0);
            figure.Add(new ClipPlayer(FigureClips.Slide) { PlaysAtOnce = true });
            Object.Add(riders[i] = new("Rider", active: false)
            {
                figure, WaterPark.SwimRing.Drawn(Riders[i].Ring), new SceneObject("Foam") { WaterPark.Foam.Airy() },
            });
        }
    }

    protected override void OnUpdate()
    {
        isOpen |= Shot.IsLive;
        var eye = OutputCamera.Main;
        if (!isOpen || eye == null) return;
        share = share.Nearing(1, Comes);
        for (int i = 0; i < riders.Length; i++)
        {
            float way = (Clock.Time * Pace + i * RunOut.Dry / riders.Length) % RunOut.Dry;
            var seat = RunOut.Chute.At(way, Riders[i].Aside);
            float size = Math.Clamp(MathF.Min(Room(eye, seat.Place), MathF.Min(way / Grows, (RunOut.Dry - way) / Dives)), 0, share);
            var rider = riders[i].Transform;
            (rider.Position, rider.LocalScale) = (seat.Place, new(size * RacerParts.Size));
            rider.Rotation = Quaternion.Slerp(Angles3.Look(seat.Forward, seat.Up), Angles3.Look(seat.Forward with { Y = 0 }), Upright);
            riders[i].SetActive(true);
        }
    }

    /// <summary>Nothing for whoever would be cut by the edge of the picture, or by what lies on it.</summary>
    private float Room(OutputCamera eye, Vector3 place)
    {
        Vector3 foot = eye.WorldToViewport(place), head = eye.WorldToViewport(place + new Vector3(0, Tall, 0));
        float tall = head.Y - foot.Y, beside = .5f - MathF.Abs(foot.X - .5f) - tall * GameView.Height / GameView.Width / 2;
        return MathF.Min(MathF.Min(Highest - head.Y, foot.Y), beside) / Fades;
    }
}

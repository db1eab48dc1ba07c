namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// As soon as the player is in the pool, bathers come down behind him one after the other, arms up, and dive under in the foam at the foot of the
/// chute.
/// </summary>
internal sealed class PoolRiders : Component
{
    public const float SeatHeight = .27f;

    private const float Pace = 6.5f, Grows = 1.6f, Dives = 1.4f, Upright = .5f, Surface = .3f, Comes = 5;

    private static readonly (float Aside, Rgba Ring)[] Riders = [(-2.7f, Palette.Pink), (2.6f, Palette.Blue), (-1.9f, Palette.Mint)];

    private readonly SceneObject[] riders = new SceneObject[Riders.Length];
    private bool isOpen;
    private float share;

    public required Slider Racer { get; init; }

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
        isOpen |= Racer.IsFinishing && Racer.CharacterWorldPosition.Y < Surface;
        if (!isOpen) return;
        share = share.Nearing(1, Comes);
        for (int i = 0; i < riders.Length; i++)
        {
            float way = (Clock.Time * Pace + i * RunOut.Dry / riders.Length) % RunOut.Dry;
            float size = MathF.Min(share, MathF.Min(way / Grows, (RunOut.Dry - way) / Dives));
            var seat = RunOut.Chute.At(way, Riders[i].Aside);
            var rider = riders[i].Transform;
            (rider.Position, rider.LocalScale) = (seat.Place, new(size * RacerParts.Size));
            rider.Rotation = Quaternion.Slerp(Angles3.Look(seat.Forward, seat.Up), Angles3.Look(seat.Forward with { Y = 0 }), Upright);
            riders[i].SetActive(true);
        }
    }
}

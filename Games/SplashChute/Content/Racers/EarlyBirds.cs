namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Bathers who come down the chute while the racers still wait on the deck. They make room as soon as those jump in.</summary>
internal sealed class EarlyBirds : Component
{
    private const float Speed = 13, From = 7, Apart = 12.5f, SeatHeight = .27f, SpinPace = .7f, MostSpin = 26, MakesRoom = 9;

    private static readonly Rgba[] Rings = [Palette.Pink, Palette.Blue, Palette.Orange, Palette.Violet, Palette.Mint];

    private readonly SceneObject[] birds = new SceneObject[Rings.Length];
    private float way, size = RacerParts.Size;

    public required Slider Racer { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < birds.Length; i++)
        {
            var bather = PlainFigure.Create(Outfit.Guest(i * 3 + 2), "Bather");
            bather.Transform.LocalPosition = new(0, SeatHeight, 0);
            bather.Add(new ClipPlayer(i % 2 == 0 ? FigureClips.SitAndCheer : FigureClips.Slide) { PlaysAtOnce = true });
            Object.Add(birds[i] = new("Early Bird")
            {
                new SceneObject("Ring") { WaterPark.SwimRing.Drawn(Rings[i]), bather }, new SceneObject("Waves") { BowWave.Sides.Airy() },
            });
        }
    }

    protected override void OnUpdate()
    {
        if (Racer.CurrentRaceProgress > 0) size = size.Nearing(0, MakesRoom);
        if (size < .05f) Object.SetActive(false);
        if (Racer._follower.Spline is not { } chute) return;
        way += Speed * Clock.Delta;
        for (int i = 0; i < birds.Length; i++) Show(birds[i], chute, (way + i * Apart) % (birds.Length * Apart) + From, i);
    }

    private void Show(SceneObject bird, Spline chute, float there, int number)
    {
        var seat = chute.At(there / chute.Length);
        float aside = 1.3f * MathF.Sin(there * .12f + number * 2);
        bird.Transform.Position = seat.Position + Vector3.Transform(new(aside, Chute.Profile.At(MathF.Abs(aside)), 0), seat.Rotation);
        bird.Transform.Rotation = seat.Rotation;
        bird.Transform.LocalScale = new(size);
        bird.Find("Ring")!.Transform.LocalAngles = new(0, 180 + MathF.Sin(Clock.Time * SpinPace + number * 2) * MostSpin, 0);
    }
}

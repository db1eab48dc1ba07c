/*
 * Makes five bathers in swim rings and moves them along the player's spline. Until the player's
 * race progress rises above 0 they go round in a loop near the start; from then on the loop stands
 * still and a growing lead carries all of them off, until the whole object is switched off.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Bathers who come down the chute while the racers still wait on the deck. As soon as those jump in they hurry on, out of everybody's way.
/// </summary>
internal sealed class EarlyBirds : Component
{
    private const float Speed = 13, Hurry = 46, HurriesSoon = 7, From = 7, Apart = 9.5f;
    private const float SeatHeight = .27f, SpinPace = .7f, MostSpin = 26, Size = 1.45f;

    /// <summary>So far ahead of the racers nobody sees them any more.</summary>
    private const float Gone = 120;

    /// <summary>
    /// The number of colours is also the number of birds, and so sets the length of their loop.
    /// </summary>
    private static readonly Rgba[] Rings = [Palette.Pink, Palette.Blue, Palette.Orange, Palette.Violet, Palette.Mint];

    private readonly (Transform Whole, Transform Ring)[] birds = new (Transform, Transform)[Rings.Length];
    /// <summary>
    /// Way is distance within the loop and grows only before the race; ahead is the lead added on
    /// top, and grows only during it.
    /// </summary>
    private float way, ahead, pace = Speed;

    public required Slider Racer { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < birds.Length; i++)
        {
            var bather = PlainFigure.Create(Outfit.Guest(i * 3 + 2), "Bather");
            bather.Transform.LocalPosition = new(0, SeatHeight, 0);
            bather.Add(new ClipPlayer(i % 2 == 0 ? FigureClips.SitAndCheer : FigureClips.Slide) { PlaysAtOnce = true });
            var ring = new SceneObject("Ring") { WaterPark.SwimRing.Drawn(Rings[i]), bather };
            var bird = new SceneObject("Early Bird", scale: Size) { ring, new SceneObject("Waves") { BowWave.Sides.Airy() } };
            birds[i] = (bird.Transform, ring.Transform);
            Object.Add(bird);
        }
    }

    protected override void OnUpdate()
    {
        if (Racer._follower.Spline is not { } chute) return;
        if (Racer.CurrentRaceProgress > 0)
        {
            pace = pace.Nearing(Hurry, HurriesSoon);
            ahead += pace * Clock.Delta;
        }
        else way += Speed * Clock.Delta;

        if (ahead > Gone) Object.SetActive(false);
        // The loop is 5 * 9.5 = 47.5 long and begins at 7. With way at 40, bird 1 is at 49.5 %
        // 47.5 + 7 = 9. The lead is added after the remainder, otherwise the birds would jump back
        // instead of leaving.
        for (int i = 0; i < birds.Length; i++) Show(birds[i], chute, (way + i * Apart) % (birds.Length * Apart) + From + ahead, i);
    }

    private static void Show((Transform Whole, Transform Ring) bird, Spline chute, float there, int number)
    {
        var seat = chute.At(there / chute.Length);
        float aside = 1.3f * MathF.Sin(there * .12f + number * 2);
        // Off the middle the seat is raised by the chute's profile at that distance, so that the
        // ring follows the curved floor.
        bird.Whole.Position = seat.Position + Vector3.Transform(new(aside, Chute.Profile.At(MathF.Abs(aside)), 0), seat.Rotation);
        bird.Whole.Rotation = seat.Rotation;
        bird.Ring.LocalAngles = new(0, 180 + MathF.Sin(Clock.Time * SpinPace + number * 2) * MostSpin, 0);
    }
}

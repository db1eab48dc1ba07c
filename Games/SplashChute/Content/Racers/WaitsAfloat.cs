namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Until the countdown a racer sits in his ring, where his race begins, with the stream piling up against it, and has time for us.</summary>
internal sealed class WaitsAfloat : Component
{
    private const float Bobs = .08f, BobPace = 2.6f, LeansBack = -16, Sways = 18, SwayPace = .9f;

    /// <summary>So far he sits before his own place: he looks there as he hops, and so at us.</summary>
    private const float Before = .12f;

    public required Slider Racer { get; init; }
    public required RacerFeel Feel { get; init; }

    private ChuteFrame seat;
    private float phase;
    private bool sits;

    protected override void OnLateUpdate()
    {
        if (Racer._follower.Spline is not { } way || Racer._cv.animator == null) return;
        if (Racer.CurrentRaceProgress > 0)
        {
            Feel.Ring.LocalRotation = Quaternion.Identity;
            Enabled = false;
            return;
        }

        if (!sits) Sit(new(way));
        float time = Clock.Time + phase;
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - seat.Place) with { Y = 0 });
        var afloat = seat.Place + Vector3.UnitY * (Bobs * MathF.Sin(time * BobPace));
        var figure = Racer._cv.Transform;
        (figure.Position, figure.Rotation) = (seat.Place - toUs * Before, Angles3.Look(toUs));
        Feel.Seat.Position = afloat + Vector3.UnitY * RacerFeel.SeatHeight;
        Feel.Seat.LocalAngles = new(LeansBack, Sways * MathF.Sin(time * SwayPace), 0);
        (Feel.Ring.Position, Feel.Ring.LocalScale) = (afloat, new(RacerParts.Size));
        Feel.Ring.Rotation = Angles3.Look(seat.Forward, Vector3.Lerp(seat.Up, Vector3.UnitY, RacerFeel.Upright));
        (Feel.Waves.Position, Feel.Waves.Rotation) = (seat.Place, Angles3.Look(seat.Forward, seat.Up));
        Feel.Waves.LocalScale = RacerParts.Size * new Vector3(1, RacerFeel.AtRest, 1);
    }

    private void Sit(Chute chute)
    {
        seat = chute.At(Racer._splineProjector.Project() * chute.Length, Racer._character.LocalPosition.X);
        phase = seat.Place.Z;
        sits = true;
        Racer._cv.AnimSlide();
    }
}

namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The one arrow that a glider has to follow: it hangs over the place where he finds the chute again, and as long as that lies outside of the picture
/// it flies beside him and points there.
/// </summary>
internal sealed class AirPointer : Component
{
    private const float Ahead = 8, Below = 4.9f, Aside = 3.1f, Tilt = 38, Size = 1.6f, PerSecond = 9;

    /// <summary>Over the place it looks as large from everywhere, and is gone before he flies into it.</summary>
    private const float SizeByDistance = .075f, Above = .75f, Bounce = .12f, BouncePace = 7, Reached = 14;

    /// <summary>Degrees from the middle of the picture to its sides, and how much nearer to it a place has to come to be in it again.</summary>
    private const float InView = 14, Margin = 3;

    private readonly SceneObject arrow = new("Arrow", active: false) { GuidingArrow.Drawn() };
    private float shown, turn, side;
    private bool isOverPlace;
    private Vector3 place;

    public required Slider Racer { get; init; }
    public required BackToChute Back { get; init; }

    protected override void OnCreated() => Object.Add(arrow);

    protected override void OnLateUpdate()
    {
        var here = Racer.CharacterWorldPosition;
        var eye = Stage.Current.Camera;
        float heading = Degrees(eye.Forward);
        bool isSeen = isOverPlace, leads = Back.Goal is not null;
        if (Back.Goal is { } goal)
        {
            place = goal;
            turn = Angles3.Difference(heading, Degrees(goal - here));
            isSeen = MathF.Abs(Angles3.Difference(heading, Degrees(goal - eye.Position))) < InView - (isOverPlace ? 0 : Margin);
            leads = !isSeen || Vector3.Distance(goal, here) > Reached;
        }

        shown = shown.Nearing(leads && isSeen == isOverPlace ? 1 : 0, PerSecond);
        if (shown < .05f) isOverPlace = isSeen;
        arrow.SetActive(shown > .02f);
        if (!arrow.ActiveSelf) return;
        if (isOverPlace) HangOverPlace(eye.Position, heading);
        else FlyBeside(here, heading);
    }

    private void HangOverPlace(Vector3 eye, float heading)
    {
        float size = Vector3.Distance(eye, place) * SizeByDistance;
        arrow.Transform.Position = place + Vector3.UnitY * size * (Above + Bounce * MathF.Sin(Clock.Time * BouncePace));
        arrow.Transform.Rotation = Angles3.ToRotation(0, heading, 0) * Angles3.ToRotation(90, 0, 0);
        arrow.Transform.LocalScale = new(shown * size);
    }

    /// <summary>On the side to which he has to turn, its face turned up to us.</summary>
    private void FlyBeside(Vector3 here, float heading)
    {
        side = side.Nearing(turn < 0 ? -Aside : Aside, PerSecond);
        arrow.Transform.Position = here + Vector3.Transform(new(side, -Below, Ahead), Angles3.ToRotation(0, heading, 0));
        arrow.Transform.Rotation = Angles3.ToRotation(0, heading, 0) * Angles3.ToRotation(-Tilt, 0, 0) * Angles3.ToRotation(0, turn, 0);
        arrow.Transform.LocalScale = new(shown * Size);
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}

namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Flies beside a glider, on the side to which he has to turn, and points to where he finds the chute again. Its face is turned up to us.
/// </summary>
internal sealed class AirPointer : Component
{
    private const float Ahead = 8, Below = 4.9f, Aside = 3.1f, Tilt = 38, Size = 1.6f, PerSecond = 9;

    private readonly SceneObject arrow = new("Arrow", active: false) { GuidingArrow.Drawn() };
    private float shown, turn, side;

    public required Slider Racer { get; init; }
    public required BackToChute Back { get; init; }

    protected override void OnCreated() => Object.Add(arrow);

    protected override void OnLateUpdate()
    {
        var place = Back.Goal;
        shown = shown.Nearing(place is null ? 0 : 1, PerSecond);
        arrow.SetActive(shown > .02f);
        if (!arrow.ActiveSelf) return;
        var here = Racer.CharacterWorldPosition;
        float heading = Degrees(Stage.Current.Camera.Forward);
        if (place is { } goal) turn = Angles3.Difference(heading, Degrees(goal - here));
        side = side.Nearing(turn < 0 ? -Aside : Aside, PerSecond);
        arrow.Transform.Position = here + Vector3.Transform(new(side, -Below, Ahead), Angles3.ToRotation(0, heading, 0));
        arrow.Transform.Rotation = Angles3.ToRotation(0, heading, 0) * Angles3.ToRotation(-Tilt, 0, 0) * Angles3.ToRotation(0, turn, 0);
        arrow.Transform.LocalScale = new(shown * Size);
    }

    private static float Degrees(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}

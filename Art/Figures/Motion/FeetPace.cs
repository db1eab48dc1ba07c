namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Sets the steps of a puppet by how fast it really goes over the ground, whoever moves it: "Pace" and "running" of its animator.
/// Sits beside the animator.
/// </summary>
public sealed class FeetPace : Component
{
    /// <summary>Walks below, runs above; in units a second for a puppet of scale 1.</summary>
    private const float RunFrom = 2.4f;

    /// <summary>Who pushes against a wall still lifts the feet.</summary>
    private const float LeastPace = 0.45f;

    private const float Standing = 0.2f, Farthest = 30, GaitSeconds = 0.1f;

    /// <summary>The switch or number of the animator that is on while the puppet goes.</summary>
    public string Moving { get; init; } = "moving";

    private Vector3 place;
    private bool isRunning = true;
    private float otherGaitFor;

    protected override void OnEnabled() => place = Transform.Position;

    protected override void OnUpdate()
    {
        float delta = Clock.Delta;
        if (delta <= 0 || Get<Animator>() is not { } animator) return;
        var way = Transform.Position - place;
        place = Transform.Position;
        float speed = new Vector2(way.X, way.Z).Length() / (delta * Transform.Scale.Y);
        if (!(speed <= Farthest)) return;   // it did not go there, it was put there, or has no size that could be measured by

        // A change of gait has to last: the first frame of a start is always slow.
        bool otherGait = animator.IsOn(Moving) && speed > Standing && speed > RunFrom != isRunning;
        otherGaitFor = otherGait ? otherGaitFor + delta : 0;
        if (otherGaitFor > GaitSeconds) (isRunning, otherGaitFor) = (!isRunning, 0);
        animator.Set("running", isRunning);
        animator.Set("Pace", MathF.Max(LeastPace, speed / (isRunning ? FigureClips.RunSpeed : FigureClips.WalkSpeed)));
    }
}

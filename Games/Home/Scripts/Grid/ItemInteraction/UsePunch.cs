namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The little jolt of a thing that is used. A second one first brings the last to its end.</summary>
internal sealed class UsePunch
{
    private const float Seconds = .3f, Elasticity = .2f;

    private Tween? running;

    public void Play(Transform model, Vector3 punch)
    {
        running?.Complete();
        running = model.TweenPunchScale(punch, Seconds, 1, Elasticity);
    }

    public void Stop() => running?.Kill();
}

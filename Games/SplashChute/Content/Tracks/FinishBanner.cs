namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Comes down behind the chute while the results are shown: their title would lie across it.</summary>
internal sealed class FinishBanner : Component
{
    private const float Down = 14, Pace = 4;

    private PoolCamera? eye;
    private Vector3 raised;
    private float lowered;

    protected override void OnStarted() => (eye, raised) = (Scenes.Find<PoolCamera>(), Transform.LocalPosition);

    protected override void OnUpdate()
    {
        if (eye == null || !eye.Shot.IsLive) return;
        lowered = lowered.Nearing(eye.Place is null ? 0 : Down, Pace);
        Transform.LocalPosition = raised - Vector3.UnitY * lowered;
    }
}

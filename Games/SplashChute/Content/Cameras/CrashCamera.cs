namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Stays where the picture was when it happened, and draws near to whoever has crashed: so low that he is seen before the chute, and not before the
/// bare sea.
/// </summary>
internal sealed class CrashCamera : Component
{
    private const float Distance = 11, Above = 3.4f, Pace = 1.6f;

    public required Slider Racer { get; init; }

    private bool wasLive;

    protected override void OnLateUpdate()
    {
        var shot = Object.Require<VirtualCamera>();
        var racer = Racer.CharacterWorldPosition;
        if (!shot.IsLive || !wasLive) Transform.Position = Stage.Current.Camera.Position;
        wasLive = shot.IsLive;
        var aside = Vector3.Normalize((Transform.Position - racer) with { Y = 0 } + new Vector3(0, 0, -.001f));
        Transform.Position = Transform.Position.Nearing(racer + aside * Distance + Vector3.UnitY * Above, Pace);
        Transform.LookAt(racer + Vector3.UnitY);
    }
}

namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns to the viewer wherever the tower carries it, and from wherever he looks.</summary>
internal sealed class Spectator : Component
{
    private const float PerSecond = 7;

    protected override void OnLateUpdate()
    {
        var view = Stage.Current.Camera.Forward;
        var toUs = Angles3.ToRotation(0, MathF.Atan2(-view.X, -view.Z) * 180 / MathF.PI, 0);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, toUs, Clock.Share(PerSecond));
    }
}

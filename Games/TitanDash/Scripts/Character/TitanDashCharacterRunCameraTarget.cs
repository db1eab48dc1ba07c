namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>What the running camera follows: forward and up with the runner, a little against his swerves, and back to the middle.</summary>
public sealed class TitanDashCharacterRunCameraTarget : Component
{
    public required Transform _cameraTarget;
    public float _recoverSpeed, _changeMultiplier;

    private float _lastCharacterXPosition;

    protected override void OnUpdate()
    {
        var target = _cameraTarget.Position;
        float x = Transform.Position.X + (target.X - _lastCharacterXPosition) * _changeMultiplier;
        x -= x * Clock.Share(_recoverSpeed);
        Transform.Position = target with { X = x };
        _lastCharacterXPosition = target.X;
    }
}

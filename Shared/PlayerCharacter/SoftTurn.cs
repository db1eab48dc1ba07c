namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets what is seen swing round a moment after the object above it, which may face another way from one step to the next.</summary>
public sealed class SoftTurn : Component
{
    /// <summary>After these seconds, a hundredth of the turn is left.</summary>
    public float _seconds = 0.16f;

    private Quaternion _rotation;

    protected override void OnEnabled() => _rotation = Transform.Parent!.Rotation;

    protected override void OnLateUpdate()
    {
        var goal = Transform.Parent!.Rotation;
        float left = MathF.Pow(0.01f, Clock.Delta / _seconds);
        bool isThere = MathF.Abs(Quaternion.Dot(_rotation, goal)) > 0.99999f;
        Transform.Rotation = _rotation = isThere ? goal : Quaternion.Slerp(goal, _rotation, left);
    }
}

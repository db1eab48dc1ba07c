namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The key that takes blocks away trembles as long as it is on.</summary>
public sealed class EraseFeel : Component
{
    private const float Degrees = 7, PerSecond = 4, Larger = 1.14f;

    protected override void OnLateUpdate()
    {
        bool isOn = GridManager.Exists(out var grid) && grid.eraseBlock;
        Transform.LocalAngles = new(0, 0, isOn ? MathF.Sin(Clock.RealTime * PerSecond * MathF.Tau) * Degrees : 0);
        if (isOn) Transform.LocalScale = new(Larger);
        else if (Transform.LocalScale == new Vector3(Larger)) Transform.LocalScale = Vector3.One;
    }
}

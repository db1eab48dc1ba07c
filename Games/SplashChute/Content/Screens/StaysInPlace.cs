namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>
/// A new row springs open to twice its size, and the first ones stay larger than the rest. What is seen of it keeps to its own place and size: all
/// stand in one grid.
/// </summary>
internal sealed class StaysInPlace : Component
{
    private const float Least = .1f;

    protected override void OnLateUpdate() => Transform.LocalScale = new(1 / MathF.Max(Transform.Parent!.LocalScale.X, Least));
}

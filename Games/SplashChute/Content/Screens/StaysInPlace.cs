namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>A new row springs open to twice its size. What is seen of it keeps to its own place, or it would lie on the others.</summary>
internal sealed class StaysInPlace : Component
{
    /// <summary>Between these rows are at rest.</summary>
    private const float Least = .9f, Most = 1.1f;

    protected override void OnLateUpdate()
    {
        float size = MathF.Max(Transform.Parent!.LocalScale.X, Least / 2);
        Transform.LocalScale = new(Math.Clamp(size, Least, Most) / size);
    }
}

namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shakes the picture once when it comes, if that is near enough to be felt.</summary>
public sealed class Jolting : Component
{
    private const float Reach = 9;

    public required ImpulseSource Jolt { get; init; }

    protected override void OnStarted()
    {
        float away = Stage.Current.Focus is { } focus ? Vector3.Distance(focus, Transform.Position) : 0;
        if (away < Reach) Jolt.Shake(1 - away / Reach);
    }
}

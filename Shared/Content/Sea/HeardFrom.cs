namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Sounds once when it comes: loud beside whom the camera follows, faint far away from him.</summary>
public sealed class HeardFrom : Component
{
    private const float Near = 5, Far = 20;

    public required SoundSource Source { get; init; }
    public float Volume { get; init; } = 1;

    protected override void OnStarted()
    {
        float away = Stage.Current.Focus is { } focus ? Vector3.Distance(focus, Transform.Position) : 0;
        float loudness = Volume * Math.Clamp((Far - away) / (Far - Near), 0, 1);
        if (loudness > 0) Source.Play(Source.Clip!, loudness);
    }
}

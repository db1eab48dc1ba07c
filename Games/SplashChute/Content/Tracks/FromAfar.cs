namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What is good to see from afar shrinks away as one comes near: there it would hide the racers.</summary>
internal sealed class FromAfar : Component
{
    private const float Fades = 12, Rises = 50;

    /// <summary>How far away it is when there is nothing left of it, and when it has its full size.</summary>
    public required float Gone { get; init; }

    /// <inheritdoc cref="Gone"/>
    public required float Whole { get; init; }

    /// <summary>From where on nothing is left of it, either.</summary>
    public float Farthest { get; init; } = float.PositiveInfinity;

    /// <summary>Whether it is gone, too, for whoever looks down on it.</summary>
    public bool IsInSky { get; init; }

    protected override void OnUpdate()
    {
        var eye = Stage.Current.Camera.Position;
        float away = Vector3.Distance(eye, Transform.Position), share = MathF.Min((away - Gone) / (Whole - Gone), (Farthest - away) / Rises);
        if (IsInSky) share = MathF.Min(share, 1 + (Transform.Position.Y - eye.Y) / Fades);
        Transform.LocalScale = new(Math.Clamp(share, 0, 1));
    }
}

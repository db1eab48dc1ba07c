namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What is good to see from afar shrinks away as one comes near: there it would hide the racers.</summary>
internal sealed class FromAfar : Component
{
    /// <summary>How far away it is when there is nothing left of it, and when it has its full size.</summary>
    public required float Gone { get; init; }

    /// <inheritdoc cref="Gone"/>
    public required float Whole { get; init; }

    protected override void OnUpdate()
    {
        float away = Vector3.Distance(Stage.Current.Camera.Position, Transform.Position);
        Transform.LocalScale = new(Math.Clamp((away - Gone) / (Whole - Gone), 0, 1));
    }
}

namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A sign in the air is read from afar; close by, it would hide the racers.</summary>
internal sealed class FromAfar : Component
{
    private const float Gone = 15, Whole = 26;

    protected override void OnUpdate()
    {
        float away = Vector3.Distance(Stage.Current.Camera.Position, Transform.Position);
        Transform.LocalScale = new(Math.Clamp((away - Gone) / (Whole - Gone), 0, 1));
    }
}

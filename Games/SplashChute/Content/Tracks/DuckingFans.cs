namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever sits on the rim gets down as soon as the player is with him: nobody hides the race.</summary>
internal sealed class DuckingFans : Component
{
    private const float Gone = 17, Whole = 24;

    protected override void OnLateUpdate()
    {
        var eye = Stage.Current.Camera.Position;
        foreach (var fan in Object.Children)
            fan.Transform.LocalScale = new(Math.Clamp((Vector3.Distance(eye, fan.Transform.Position) - Gone) / (Whole - Gone), 0, 1));
    }
}

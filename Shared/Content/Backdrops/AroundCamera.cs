namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Goes along with the camera, at its own height: what is so far away never comes nearer.</summary>
public sealed class AroundCamera : Component
{
    /// <summary>Ground that is cut into cells goes in whole cells, so that nobody sees it go; 0 for all else.</summary>
    public float Step { get; init; }

    /// <summary>Keeps its place in the picture also when the camera flies up.</summary>
    public bool Rises { get; init; }

    protected override void OnLateUpdate()
    {
        var eye = Stage.Current.Camera.Position;
        if (Step > 0) (eye.X, eye.Z) = (MathF.Round(eye.X / Step) * Step, MathF.Round(eye.Z / Step) * Step);
        Transform.Position = Rises ? eye : eye with { Y = Transform.Position.Y };
    }
}

namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>What lies below it is so far away that it keeps its place in the picture, however high one flies.</summary>
internal sealed class FarAway : Component
{
    protected override void OnLateUpdate() => Transform.Position = Stage.Current.Camera.Position;
}

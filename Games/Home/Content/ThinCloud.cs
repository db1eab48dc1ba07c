namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Thins out as the camera comes near: who flies through a cloud sees mist, not its rim.</summary>
internal sealed class ThinCloud : Component
{
    /// <summary>In sizes of the cloud: gone, and whole.</summary>
    private const float Gone = 3.2f, Whole = 8;

    public required MeshRenderer Look { get; init; }

    protected override void OnLateUpdate()
    {
        float away = Vector3.Distance(Transform.Position, Stage.Current.Camera.Position) / Transform.LocalScale.X;
        Look.Opacity = Math.Clamp((away - Gone) / (Whole - Gone), 0, 1);
    }
}

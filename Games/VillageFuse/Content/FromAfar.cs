namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hides a sign while the camera is with somebody: it would stand before the face.</summary>
internal sealed class FromAfar : Component
{
    private const float Nearest = 14.4f, Pace = 9;

    private float size = 1;

    protected override void OnLateUpdate()
    {
        bool isAfar = Vector3.Distance(Stage.Current.Camera.Position, Transform.Position) > Nearest;
        size = size.Nearing(isAfar ? 1 : 0, Pace);
        Transform.LocalScale = new(size);
    }
}

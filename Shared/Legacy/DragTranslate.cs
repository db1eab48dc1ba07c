namespace Quandrel.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a held finger drag its object along, as far from the camera as it is.</summary>
public sealed class DragTranslate : Component
{
    /// <summary>How far it goes for the way of the finger; 1 keeps it below the finger.</summary>
    public float sensitivity = 1;

    protected override void OnUpdate()
    {
        var finger = Input.Pointer;
        if (!finger.IsHeld || finger.IsPressed || finger.Delta == Vector2.Zero) return;
        var seen = Stage.Current.ScreenPoint(Transform.Position);
        Vector2 from = new(seen.X, seen.Y), to = from + finger.Delta * sensitivity;
        Transform.Position += At(to, seen.Z) - At(from, seen.Z);
    }

    private static Vector3 At(Vector2 pixel, float depth)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        return ray.At(depth / Vector3.Dot(ray.Direction, Stage.Current.Camera.Forward));
    }
}

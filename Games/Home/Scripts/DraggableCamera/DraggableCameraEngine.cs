namespace Quandrel.Home.DraggableCamera;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>Moves the builder's camera within its rectangle.</summary>
public sealed class DraggableCameraEngine : Component, IDraggableCameraEngine
{
    public required VirtualCamera _draggableCamera;

    /// <summary>Two corners of the rectangle; they differ in x and in z.</summary>
    public required Transform _minCameraLocation, _maxCameraLocation;

    /// <summary>What the camera follows.</summary>
    public required Transform _cameraTarget;

    /// <summary>From the target to the camera. Its height must be that at which the camera follows.</summary>
    public required Vector3 _cameraTargetOffset;

    /// <summary>What is seen of the ground, beside all that the camera can reach. With it the ground stays under the finger.</summary>
    public Vector2 VisiblePortion
    {
        get
        {
            var back = _draggableCamera.FollowOffset;
            float high = 2 * back.Length() * MathF.Tan(_draggableCamera.FieldOfView / 2 * MathF.PI / 180);
            var seen = new Vector2(high * GameView.Size.X / GameView.Size.Y, high * back.Length() / back.Y);
            var way = _maxCameraLocation.Position - _minCameraLocation.Position;
            return seen / (seen + new Vector2(way.X, way.Z));
        }
    }

    public IPushedCameraHandle PushDragGroundCamera(ICameraController cameraController) => cameraController.PushCamera(_draggableCamera);

    public void SetNormalizedScrollPosition(Vector2 scrollPosition)
    {
        Vector3 min = _minCameraLocation.Position, size = _maxCameraLocation.Position - min;
        var camera = new Vector3(min.X + scrollPosition.X * size.X, _draggableCamera.Transform.Position.Y, min.Z + scrollPosition.Y * size.Z);
        _cameraTarget.Position = camera - _cameraTargetOffset;
    }

    public Vector2 GetNormalizedScrollPositionForWorldPosition(Vector3 worldPosition)
    {
        Vector3 min = _minCameraLocation.Position, size = _maxCameraLocation.Position - min, way = worldPosition - min;
        return new(way.X / size.X, way.Z / size.Z);
    }
}

/*
 * Builds the camera for furnishing and what moves it. DraggableCameraEngine is given a target,
 * which the camera follows at a fixed offset, and two corner objects as limits. BuilderRange holds
 * the same two corners and moves them while the camera is not live, so the numbers given here are
 * only where they start.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.DraggableCamera;
using Quandrel.Runtime;

/// <summary>The view from above in which the home is furnished: steep, and dragged over all that the player has.</summary>
internal static class BuilderView
{
    private const float Tilt = 56, Distance = 24;

    public static SceneObject Build(out VirtualCamera camera)
    {
        // Straight back along the line of sight: with 56 degrees and 24 units, about 19.9 up and
        // 13.4 behind the target.
        var back = -Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Tilt, 0, 0)) * Distance;
        var target = new SceneObject("Target");
        camera = new VirtualCamera { Follow = target.Transform, FollowOffset = back, Damping = .15f, FieldOfView = HomeScene.FieldOfView };
        SceneObject low = Corner(-20, -4), high = Corner(20, 24);
        return new SceneObject("Builder View")
        {
            new DraggableCameraEngine
            {
                _draggableCamera = camera, _minCameraLocation = low.Transform, _maxCameraLocation = high.Transform, _cameraTarget = target.Transform,
                _cameraTargetOffset = new(0, back.Y, 0),
            },
            new BuilderRange { Camera = camera, Low = low.Transform, High = high.Transform }, target, low, high,
            new SceneObject("Builder Camera", back, new(Tilt, 0, 0)) { camera },
        };

        static SceneObject Corner(float x, float z) => new("Corner", new Vector3(x, 0, z));
    }
}

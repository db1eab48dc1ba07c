namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>What a scene is seen through: one camera that takes the picture, and the shots among which a game chooses.</summary>
public static class SceneCamera
{
    /// <summary>A root of its scene, where the game's camera service finds it. The last shot is shown until the game asks for another.</summary>
    public static SceneObject Build(params ReadOnlySpan<SceneObject> shots)
    {
        var output = new OutputCamera();
        var brain = new CameraBrain { Output = output };
        var root = new SceneObject("Cameras") { new CameraEngine { _virtualCameraBrain = brain }, new SceneObject("Output") { output, brain } };
        foreach (var shot in shots) root.Add(shot);
        return root;
    }

    /// <summary>A shot that goes along with somebody and always looks the same way.</summary>
    /// <param name="pitch">Degrees by which it looks down.</param>
    /// <param name="heading">Degrees from straight ahead to the right.</param>
    /// <param name="aim">What it looks at, from the feet of who is followed.</param>
    public static SceneObject Follow(Transform hero, float pitch, float heading, float distance, float fieldOfView = 27, Vector3 aim = default) =>
        new("Shot", angles: new(pitch, heading, 0))
        {
            new VirtualCamera
            {
                Follow = hero, FollowOffset = aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(pitch, heading, 0)) * distance,
                FieldOfView = fieldOfView,
            },
        };
}

/*
 * Assembles the objects that stay around the levels and wires them to each other. Build yields
 * them one by one, and because it is an iterator nothing is made until someone enumerates it, and
 * a second enumeration makes a second set. The parts share references: the backdrop goes to both
 * the light and the level engine, the runner to the camera target, cameras and character engine.
 * Hence each part is created before the one that takes it.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;

/// <summary>The scene that all levels are built into: the dream, the runner, and the cameras that go with him.</summary>
internal static class TitanScene
{
    /// <summary>
    /// Far is the clipping distance of the output camera and of the virtual cameras alike.
    /// </summary>
    private const float Rise = 1.1f, Far = 400;

    /// <summary>
    /// Calm is both the backdrop's first colour and the engine's regular one, so the picture starts
    /// in the state to which the engine is told to return.
    /// </summary>
    private static readonly Rgba Calm = Rgba.Clear, Rage = new(0xFF, 0x86, 0xD8, 110);

    public static IEnumerable<SceneObject> Build()
    {
        var output = new OutputCamera { FieldOfView = 40, FarClip = Far };
        var brain = new CameraBrain { Output = output, BlendSeconds = .7f };
        yield return new SceneObject("Eyes") { output, brain, new CameraEngine { _virtualCameraBrain = brain } };

        var air = TitanSky.Air();
        // Made before it is yielded, because the light below needs the list of cloud renderers
        // that this call fills.
        var land = TitanSky.Land(out var clouds);
        var drift = new Particles { Style = Dream.Candy.Drift, IsEmitting = true };
        var backdrop = new MeshRenderer { Colour = Calm };
        yield return new SceneObject("Air")
        {
            air, backdrop, new CurveOffset { m_curveValues = new(Rise, 0) }, TitanSky.Moon(),
            new DreamLight { Air = air, Backdrop = backdrop, Clouds = clouds, Drift = drift },
            new SceneObject("Drift", new Vector3(0, 3, 14)) { drift },
        };
        yield return Ambience.Of(SoundBook.Night);
        yield return land;

        var runner = TitanFighters.Runner();
        yield return runner.Object;
        // The cameras follow this object and not the runner himself; its component gets his
        // transform as the target.
        var seen = new SceneObject("Seen")
        {
            new TitanDashCharacterRunCameraTarget { _cameraTarget = runner.Transform, _recoverSpeed = 1.8f, _changeMultiplier = .5f },
        };
        yield return seen;

        var menu = Camera("Menu", seen, new(1.1f, 2.7f, -6.4f), new(10, -8, 0), 41);
        menu.BlendSeconds = 0;      // from the far end of the road, the way back would lead through the crowd
        var running = Camera("Running", seen, new(1.1f, 9.3f, -13.2f), new(20, -3, 0), 44);
        var wall = Camera("Wall", seen, new(3.9f, 6.5f, -12.2f), new(17, -14, 0), 44);
        var death = Camera("Death", seen, new(-4.6f, 6.2f, -6f), new(42, 38, 0), 40);
        // Only the two cameras used along the road get this; menu and death keep their plain
        // offset. Adding to Object works because Camera() has already put each one into a scene
        // object.
        foreach (var along in (VirtualCamera[])[running, wall]) along.Object.Add(new StaysNear { Runner = runner.Transform, Camera = along });
        yield return new SceneObject("Cameras") { menu.Object, running.Object, wall.Object, death.Object };
        yield return new SceneObject("Runner's Engine")
        {
            new TitanDashCharacterEngine
            {
                _menuCamera = menu, _runningCamera = running, _runningSpecialCamera = wall, _deathCamera = death, _playerCharacterVisuals = runner,
            },
        };
        yield return new SceneObject("Level's Engine")
        {
            new TitanDashLevelEngine { _bgRenderer = backdrop, _regularBGColor = Calm, _rageModeBGColor = Rage },
        };
    }

    /// <summary>
    /// The offset serves twice: as distance from the followed object and as the starting place of
    /// the camera's own object. The view direction comes from the angles, since no look-at offset
    /// is set.
    /// </summary>
    private static VirtualCamera Camera(string name, SceneObject seen, Vector3 offset, Vector3 angles, float fieldOfView)
    {
        var camera = new VirtualCamera { Follow = seen.Transform, FollowOffset = offset, FieldOfView = fieldOfView, Damping = .12f, FarClip = Far };
        // The new object needs no variable: it is reached later through camera.Object, by which
        // Build places it in the scene.
        _ = new SceneObject(name, offset, angles: angles) { camera };
        return camera;
    }
}

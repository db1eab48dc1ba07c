/*
 * Builds a small playable scene for the character tests and drives it by keys and frames. The
 * constructor binds the services, registers and loads the scene, sets up the engines, the camera
 * and the player in that order, and then lets everything settle. Afterwards a test steers through
 * Hold, LetGo and PutAt, each of which also steps the world, and reads the outcome from Player,
 * Character and Animator. Disposing the yard disposes its services.
 */
namespace Quandrel.Tests.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Application.Skins;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;

/// <summary>A bare yard in which the player walks about with the keys, on a floor that is one piece a cell.</summary>
internal sealed class Yard : IDisposable
{
    /// <summary>
    /// The floor reaches from -15 to 15 in x and z, so a run from the middle must stay below 15
    /// units, or about 180 frames at 5 units a second.
    /// </summary>
    private const int Half = 15;

    public Yard(float heading = 0, string? save = null, params SceneObject[] things)
    {
        Services = new(save, bind: static bindings =>
        {
            bindings.BindSingle<EventBook>();
            bindings.Install<HatsInstaller>();
            bindings.Install<SkinsInstaller>();
            bindings.Install<SceneEnginesInstaller>();
            bindings.Install<CameraInstaller>();
            bindings.Install<JoystickInstaller>();
            bindings.Install<WaypointGuideInstaller>();
            bindings.Install<PlayerCharacterInstaller>();
        });
        Content.RegisterAll(typeof(CharacterSkins).Assembly);
        // The things are placed in the scene as the very objects that were passed in, so a test
        // can keep hold of them and move or destroy them later.
        Assets.RegisterScene("Yard", () => [.. Ground(), .. things, Eyes(), PlayerCharacterParts.Character(heading)]);
        var load = Scenes.Load("Yard", default);
        // Loading needs a frame to finish. Without this step, reading the result below would wait
        // on the same thread that has to step the world.
        Step(1);
        Services.Get<ISceneEnginesController>().SetupWithScene(load.Result);
        Services.Get<ICameraController>().SetupFromCurrentScene();
        Player.SetupFromCurrentScene(Vector3.Zero);
        Services.Get<IJoystickController>().ShowUI(false);
        // Gives the character and the camera 90 frames to come to rest, so that tests start from a
        // still picture.
        Step(90);
    }

    public PlayerServices Services { get; }
    public IPlayerCharacterController Player => Services.Get<IPlayerCharacterController>();
    public Transform Character => Player.GetCharacterTransform().GetOrElse(null)!;
    public Animator Animator => Character.Object.GetInChildren<Animator>()!;

    /// <summary>
    /// Takes two opposite corners, the smaller first, since the size is their difference. From (-3,
    /// 0, 4) to (3, 0.5, 12) gives a centre of (0, 0.25, 8) and a size of (6, 0.5, 8).
    /// </summary>
    public static SceneObject Box(Vector3 from, Vector3 to, string tag = "", int layer = Layers.Ground) =>
        new("Box", (from + to) / 2, layer: layer, tag: tag) { new BoxCollider { Size = to - from } };

    public void Step(int frames) => Services.World.Step(frames);

    /// <summary>
    /// The key stays down after the frames have passed; LetGo is what lifts it.
    /// </summary>
    public void Hold(Key key, int frames)
    {
        Input.Hands.Hold(key);
        Step(frames);
    }

    public void LetGo(Key key, int frames)
    {
        Input.Hands.Lift(key);
        Step(frames);
    }

    /// <summary>
    /// Sets the position directly and waits 60 frames for the character and the camera to settle
    /// there.
    /// </summary>
    public void PutAt(float x, float y, float z)
    {
        Character.Position = new(x, y, z);
        Step(60);
    }

    public void Dispose() => Services.Dispose();

    private static IEnumerable<SceneObject> Ground()
    {
        // Cells are one unit wide and have their top at y = 0, so walking anywhere crosses seams
        // between colliders.
        for (int x = -Half; x < Half; x++)
            for (int z = -Half; z < Half; z++) yield return Box(new(x, -1, z), new(x + 1, 0, z + 1));
    }

    /// <summary>
    /// The camera engine has to be given the same brain that sits on this object, as the brain is
    /// what holds the output.
    /// </summary>
    private static SceneObject Eyes()
    {
        var output = new OutputCamera();
        var brain = new CameraBrain { Output = output };
        return new("Eyes") { output, brain, new CameraEngine { _virtualCameraBrain = brain } };
    }
}

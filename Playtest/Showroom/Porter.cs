/*
 * Turns the stick into a walk relative to the camera, and keeps a stack of logs that LogPile adds
 * to and LogStore takes from. OnUpdate works out the way, animation and heading; OnPhysicsStep
 * reads that way and drives the body.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>A figure that walks where the stick points and carries logs in a stack before its chest.</summary>
public sealed class Porter : Component
{
    private const int Most = 6;
    private const float Speed = 3.2f, LogHeight = .272f, TurnShare = .2f, HopSeconds = .25f, Gravity = 1;

    private readonly List<SceneObject> stack = [];
    private Vector3 way;

    public required JoystickBehaviour Stick { get; init; }
    public required Animator Moves { get; init; }

    /// <summary>Where the stack stands.</summary>
    public required Transform Hands { get; init; }

    /// <summary>
    /// Take does not check this itself; whoever hands over a log must ask first, as LogPile does.
    /// </summary>
    public bool IsFull => stack.Count >= Most;

    public void Take(SceneObject log)
    {
        log.SetParent(Hands.Object);
        // Uses the count before the log is added: the third log lands at 2 * .272 = .544.
        log.Transform.TweenLocalJump(new(0, stack.Count * LogHeight, 0), 1, HopSeconds);
        log.Transform.TweenLocalRotate(Vector3.Zero, HopSeconds);
        stack.Add(log);
        Moves.Set("carrying", true);
    }

    /// <summary>The uppermost log; none with empty hands.</summary>
    public SceneObject? Give()
    {
        if (stack.Count == 0) return null;
        var log = stack[^1];
        stack.RemoveAt(stack.Count - 1);
        Moves.Set("carrying", stack.Count > 0);
        return log;
    }

    protected override void OnUpdate()
    {
        var camera = Stage.Current.Camera;
        // Flattened and made one long again, so that the camera's tilt does not slow the walk. A
        // camera looking straight down would leave no direction.
        var ahead = Vector3.Normalize(new Vector3(camera.Forward.X, 0, camera.Forward.Z));
        way = camera.Right * Stick.Direction.X + ahead * Stick.Direction.Y;
        float pace = way.Length();
        Moves.Set("moving", pace > 0);
        Moves.Set("Pace", pace * Speed / FigureClips.WalkSpeed);
        // With the stick at rest the figure keeps its heading.
        if (pace == 0) return;
        // X comes first, so that heading 0 faces along Z and a way along X gives 90.
        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles3.ToRotation(0, heading, 0), TurnShare);
    }

    protected override void OnPhysicsStep()
    {
        var body = Object.Require<Body>();
        // Taking off the present velocity replaces it instead of adding up, which leaves a steady
        // fall of 1.
        body.AddVelocity(way * Speed - body.Velocity - new Vector3(0, Gravity, 0));
    }
}

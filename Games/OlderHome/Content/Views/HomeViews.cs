namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who walks in the home, and what it is seen through.</summary>
internal static class HomeViews
{
    private const float Pitch = 20, Distance = 16.6f, FieldOfView = 28, FreePitch = 43, FreeDistance = 20;
    private const float WalkerSpeed = 5, Radius = .36f, Height = 1.5f;

    /// <summary>Beside the path, so that he waves from the map's lower edge.</summary>
    private static readonly Vector3 Start = new(-2.1f, 0, -4.5f);

    private static readonly Vector3 Aim = new(0, 1.85f, 2), CurveTop = new(0, 0, -9);

    /// <summary>The free view looks past the player, at the middle of the garden and the tree's door.</summary>
    private static readonly Vector3 FreeAim = new(1.1f, 0, 0);

    /// <summary>The corners of the ground over which the free view is dragged.</summary>
    private static readonly Vector2 Low = new(-4.5f, -14), High = new(4.5f, -2);

    /// <summary>Sets what the grid wants to know of them.</summary>
    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        var player = OlderPlayer.Build(Start, heading: 180);
        var stick = OlderPlayer.Stick();
        (grid.player, grid.moveJoystick) = (player.Require<PlayerController>(), stick.Require<Joysticks>().Move);
        yield return player;
        yield return stick;
        yield return Walker(grid);
        yield return Cameras(grid, player.Transform);
        yield return new SceneObject("Walk Ground", new Vector3(0, 0, -7.5f)) { new WalkGround { Size = new(18, 17) } };

        var curve = new SceneObject("Curve", CurveTop) { new CurveOffset { m_curveValues = new(-1.4f, -.8f) } };
        grid.curvePivot = curve.Transform;
        yield return curve;
    }

    private static SceneObject Walker(GridManager grid)
    {
        var agent = new WalkAgent { Radius = Radius, Speed = WalkerSpeed, BrakesAtEnd = true };
        var walker = new SceneObject("Walker", Start, active: false, layer: Layers.Player)
        {
            agent, new CapsuleCollider { Radius = Radius, Height = Height, Centre = new(0, Height / 2, 0) },
        };
        walker.Add(grid.character = new Character { agent = agent, rotator = walker.Transform });
        return walker;
    }

    /// <summary>The map's camera and the one in the house belong to those.</summary>
    private static SceneObject Cameras(GridManager grid, Transform player)
    {
        var behind = SceneCamera.Follow(player, Pitch, 0, Distance, FieldOfView, Aim);
        grid.joyStickCamera = behind.Require<VirtualCamera>();
        (grid.joyStickCamera.Priority, grid.joyStickCamera.Damping, grid.joyStickCamera.BlendSeconds) = (10, 1, 1);
        behind.Add(new LeansToTree { Shot = grid.joyStickCamera, Walker = player });

        var wheeled = new SceneObject("Wheeled");
        var pivot = new SceneObject("Pivot", Start) { new GlidingPivot { Low = Low, High = High }, wheeled };
        var free = SceneCamera.Follow(pivot.Transform, FreePitch, 0, FreeDistance, FieldOfView, FreeAim);
        free.SetActive(false);
        free.Add(new PinchZoom { Wheeled = wheeled.Transform });
        grid.freeLookCamera = free.Require<VirtualCamera>();
        (grid.freeLookCamera.Priority, grid.freeLookCamera.Damping) = (11, .08f);
        (grid.cameraPivot, grid.cameraZoomTransform) = (pivot.Transform, wheeled.Transform);
        (grid.leanDrag, grid.leanPinch) = (pivot.Require<GlidingPivot>(), free.Require<PinchZoom>());
        return SceneCamera.Build(free, behind, pivot);
    }
}

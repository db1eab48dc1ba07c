namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>The camera whose picture is shown: the one switched on last. Without a brain it is moved like any other object.</summary>
public sealed class OutputCamera : Component
{
    private const int AllButScreens = ~(1 << 5);

    public float FieldOfView { get; set; } = 30;

    /// <summary>Draws with another field of view than its own, until it is taken back with none.</summary>
    public float? ProjectedFieldOfView { get; set; }

    /// <summary>Above 0: no perspective, and so many units from the lower to the upper edge.</summary>
    public float Height { get; set; }

    public float NearClip { get; set; } = 0.3f;
    public float FarClip { get; set; } = 300;

    /// <summary>One bit for each layer of objects that it shows.</summary>
    public int CullingMask { get; set; } = AllButScreens;

    /// <summary>The one whose picture is shown, if the scene has any.</summary>
    public static OutputCamera? Main => World.Current.Get<CameraSystem>().Output;

    /// <summary>Shows the world from there, wherever it is moved meanwhile, until it is taken back with none.</summary>
    public CameraPose? Aside { get; set; }

    public CameraPose Pose => Aside ?? OwnPose;

    /// <summary>From where it would show the world if nobody had called it aside.</summary>
    public CameraPose OwnPose =>
        new(Transform.Position, Transform.Rotation, ProjectedFieldOfView ?? FieldOfView, NearClip, FarClip, Height, CullingMask);

    /// <summary>Pixels of the game view from its lower left corner; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point) => Pose.ToScreen(point, GameView.Size);

    /// <summary>Like <see cref="WorldToScreen"/>, in shares of the view: 0 to 1 is inside.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var size = GameView.Size;
        return Pose.ToScreen(point, size) / new Vector3(size, 1);
    }

    public Ray ScreenToRay(Vector2 pixel) => Pose.ToRay(pixel, GameView.Size);

    public Ray ViewportToRay(Vector2 share) => ScreenToRay(share * GameView.Size);

    protected override void OnEnabled() => Object.World!.Get<CameraSystem>().Add(this);

    protected override void OnDisabled() => Object.World!.Get<CameraSystem>().Remove(this);

    internal void Take(in CameraPose pose)
    {
        (Transform.Position, Transform.Rotation) = (pose.Position, pose.Rotation);
        (FieldOfView, Height, NearClip, FarClip) = (pose.FieldOfView, pose.Height, pose.Near, pose.Far);
    }
}

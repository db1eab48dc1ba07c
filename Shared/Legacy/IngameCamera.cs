using System.Numerics;
using Quandrel.Runtime;

/// <summary>Follows the older player from behind, softly, and can be turned around him.</summary>
public sealed class IngameCamera : SingletonBehaviour<IngameCamera>
{
    private const float PivotRate = 5, SeatRate = 3;

    private static readonly Vector3 CloseUp = new(2, -1, -6);

    /// <summary>The point about which it turns. The camera becomes its child.</summary>
    public required Transform m_parent;

    /// <summary>Of that point over the player.</summary>
    public float m_heightOffset = 1;
    public float StartXAngle = 30, MinXAngle = 5, MaxXAngle = 70;

    /// <summary>Behind that point.</summary>
    public float Distance = 14;
    public float FOV = 30;

    /// <summary>How fast it turns to where it is told.</summary>
    public float Damping = 8;

    private Vector2 m_rotation;
    private bool m_capturing;

    /// <summary>On the same object.</summary>
    public OutputCamera Camera { get; private set; } = null!;

    /// <summary>Degrees: up tilts the view down, right turns it to the right.</summary>
    public void AddRotationOffset(Vector2 input) => m_rotation += new Vector2(-input.Y, input.X);

    /// <summary>Near and a little to the side.</summary>
    public void SetCapture(bool capture) => m_capturing = capture;

    protected override void OnStarted()
    {
        Camera = Object.Require<OutputCamera>();
        Camera.FieldOfView = FOV;
        if (PlayerController.Exists(out var player))
        {
            m_parent.Position = player.Transform.Position + new Vector3(0, m_heightOffset, 0);
            Object.SetParent(m_parent.Object);
            m_parent.Rotation = player.Transform.Rotation;
        }

        m_parent.LocalAngles = m_parent.LocalAngles with { X = StartXAngle };
        m_rotation += new Vector2(StartXAngle, m_parent.Angles.Y);
    }

    /// <summary>With the picture, not with the physics: the player is shown between two steps, and would tremble before a camera that is
    /// not.</summary>
    protected override void OnLateUpdate()
    {
        float delta = Clock.Delta;
        if (PlayerController.Exists(out var player))
            m_parent.Position = Approach(m_parent.Position, player.Transform.Position + new Vector3(0, m_heightOffset, 0), PivotRate * delta);
        m_rotation.X = Math.Clamp(m_rotation.X, MinXAngle, MaxXAngle);
        m_parent.Rotation = Quaternion.Slerp(m_parent.Rotation, Angles3.ToRotation(m_rotation.X, m_rotation.Y, 0), Math.Clamp(delta * Damping, 0, 1));
        Transform.LocalPosition = Approach(Transform.LocalPosition, m_capturing ? CloseUp : new(0, 0, -Distance), SeatRate * delta);
        Transform.LocalRotation = Quaternion.Identity;
    }

    private static Vector3 Approach(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));
}

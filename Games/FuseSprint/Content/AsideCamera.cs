namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Goes only part of the way to the side with whom it follows: so one sees where on the track he is, and
/// both gates whole. The wider the row, the farther away it is: nobody is cut off by the edge, also none of those who have fallen.</summary>
internal sealed class AsideCamera : Component
{
    public required VirtualCamera Shot { get; init; }

    private const float Nearest = .72f, Farthest = 1.35f, PerRunner = .14f, Room = .12f, PerSecond = 2, BackPerSecond = 5;

    /// <summary>Near to a small row it stands lower and looks up more, or bare track would lie ahead: a share of its height, and degrees.</summary>
    private const float Low = .86f, Up = 2.8f;

    /// <summary>1 goes all the way.</summary>
    private const float Share = .93f;

    private CharacterEngine? row;
    private Vector3 offset, angles;
    private float distance = Nearest;

    protected override void OnCreated() => (offset, angles) = (Shot.FollowOffset, Shot.Transform.LocalAngles);

    protected override void OnStarted() => row = Scenes.Find<CharacterEngine>();

    protected override void OnLateUpdate()
    {
        if (Shot.Follow is not { } followed || followed.Object == null) return;
        int runners = row == null ? 1 : row.Runners.Count;
        float wanted = runners == 0 ? 1 : Math.Clamp(runners * PerRunner + Room, Nearest, Farthest);
        distance = distance.Nearing(wanted, wanted > distance ? BackPerSecond : PerSecond);
        float near = Math.Clamp((1 - distance) / (1 - Nearest), 0, 1);
        Shot.Transform.LocalAngles = angles - Vector3.UnitX * (Up * near);
        Shot.FollowOffset = offset * new Vector3(1, float.Lerp(1, Low, near), 1) * distance - new Vector3(followed.Position.X * (1 - Share), 0, 0);
    }
}

namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The point around which the world is bent: the player, the middle of the builder's view, or the thing that is shown from near by. There the ground
/// lies level: far from it, a thing would sink out of the picture.
/// </summary>
internal sealed class BendPoint : Component
{
    private const float Seconds = .5f;

    private Vector3 away;
    private float shareAway;

    public required Transform Character { get; init; }
    public required VirtualCamera Builder { get; init; }
    public required VirtualCamera CloseUp { get; init; }

    protected override void OnUpdate()
    {
        var seen = Builder.IsLive ? Builder.Follow : CloseUp.IsLive ? CloseUp.LookAt : null;
        bool isAway = seen?.Object != null;     // a chest that has been opened is gone
        if (isAway) away = seen!.Position;
        shareAway = Math.Clamp(shareAway + (isAway ? 1 : -1) * Clock.Delta / Seconds, 0, 1);
        Transform.Position = Vector3.Lerp(Character.Position, away, shareAway * shareAway * (3 - 2 * shareAway));
    }
}

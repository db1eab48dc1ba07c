namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The point around which the world is bent: the player, or the middle of the builder's view. There the ground lies level.</summary>
internal sealed class BendPoint : Component
{
    private const float Seconds = .5f;

    private float shareOfBuilder;

    public required Transform Character { get; init; }
    public required VirtualCamera Builder { get; init; }

    protected override void OnUpdate()
    {
        shareOfBuilder = Math.Clamp(shareOfBuilder + (Builder.IsLive ? 1 : -1) * Clock.Delta / Seconds, 0, 1);
        Transform.Position = Vector3.Lerp(Character.Position, Builder.Follow!.Position, shareOfBuilder * shareOfBuilder * (3 - 2 * shareOfBuilder));
    }
}

namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Is in the picture whole or not at all: who would be cut by its edge dives until there is room.</summary>
internal sealed class OnlyWhole : Component
{
    private const float Pace = 9, Least = .03f;

    private float share = 1;

    /// <summary>From the middle to either side.</summary>
    public required float Reach { get; init; }

    protected override void OnLateUpdate()
    {
        var side = Stage.Current.Camera.Right * Reach;
        bool isWhole = WayOut.IsSeen(Transform.Position - side) && WayOut.IsSeen(Transform.Position + side);
        share = share.Nearing(isWhole ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Least ? 0 : share);
    }
}

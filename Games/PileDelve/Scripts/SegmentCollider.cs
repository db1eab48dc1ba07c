namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>Leads from a collider to the segment that it belongs to.</summary>
public sealed class SegmentCollider : Component
{
    public required Segment MySegment { get; init; }
}

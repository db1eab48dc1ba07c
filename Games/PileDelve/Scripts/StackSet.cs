namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>A ring set that lies in a scene instead of among the assets.</summary>
public sealed class StackSet : Component
{
    public required Template<Segment> SoftSegment { get; init; }
    public required Template<Segment> HardSegment { get; init; }
    public int SegmentsPerRing { get; init; } = 8;
    public float SegmentHeight { get; init; } = 1;
}

namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>What the rings of a tower are made of.</summary>
public sealed class RingSet
{
    public required Template<Segment> SoftSegment { get; init; }
    public required Template<Segment> HardSegment { get; init; }
    public int SegmentsPerRing { get; init; } = 8;

    /// <summary>The way from one ring down to the next.</summary>
    public float SegmentHeight { get; init; } = 1;
}

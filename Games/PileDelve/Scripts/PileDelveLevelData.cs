namespace Quandrel.PileDelve;

/// <summary>A tower built by hand.</summary>
public sealed class PileDelveLevelData
{
    public required RingSet RingSet { get; init; }

    /// <summary>Gives every ring a hue of its own.</summary>
    public bool RainbowColors { get; init; }

    /// <summary>The patterns that its rings repeat.</summary>
    public required Ring[] Rings { get; init; }

    /// <summary>For every ring from the top down, the place of its pattern in <see cref="Rings"/>.</summary>
    public required int[] Stack { get; init; }

    /// <summary>Which segments of a ring are soft; those beyond the end are hard.</summary>
    public readonly record struct Ring(params bool[] PositiveRingSegments);
}

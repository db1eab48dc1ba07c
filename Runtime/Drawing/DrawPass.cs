namespace Quandrel.Runtime;

/// <summary>How the copies of a group are drawn, in the order of drawing.</summary>
public enum DrawPass
{
    /// <summary>Solid, and throws a shadow.</summary>
    Solid,

    /// <summary>Solid without a shadow: clouds, flowers, rugs.</summary>
    Airy,

    /// <summary>The line around marked things: their mesh once more, swollen and inside out.</summary>
    Outline,

    /// <summary>What has a line around it, solid. Drawn over the lines, so that only those around the whole of it are left.</summary>
    Marked,

    /// <summary>Lit like the solid ones, but half clear.</summary>
    Clear,

    /// <summary>The surface of the sea.</summary>
    Water,

    /// <summary>Unlit and blended: contact shade, beams, halos.</summary>
    Soft,

    /// <summary>Seen through whatever stands before it: arrows that lead.</summary>
    Signal,

    /// <summary>Only throws a shadow: a coarser form than the one that is seen, where the processor draws.</summary>
    Shadow,
}

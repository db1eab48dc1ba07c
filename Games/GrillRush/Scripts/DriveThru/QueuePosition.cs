namespace Quandrel.GrillRush.DriveThru;

using Quandrel.Runtime;

/// <summary>A place in the lane, with the direction in which cars stand there.</summary>
public sealed class QueuePosition : Component
{
    /// <summary>The lane turns here.</summary>
    public bool IsCorner;

    /// <summary>A car stands here, or is on its way.</summary>
    public bool IsReserved { get; set; }

    /// <summary>The last one that took this place; it may have left.</summary>
    public CarBehaviour? Car { get; set; }
}

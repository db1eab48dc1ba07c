namespace Quandrel.GameHub.House;

/// <summary>What stands on one side of a section.</summary>
public enum Wall
{
    None,

    /// <summary>From floor to ceiling.</summary>
    Plain,

    /// <summary>A low one at the back, one with a door at a side.</summary>
    Special,
}

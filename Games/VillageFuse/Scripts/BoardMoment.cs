namespace Quandrel.VillageFuse;

/// <summary>What has just happened on the board, for those who make it heard and felt.</summary>
public enum BoardMoment
{
    /// <summary>A piece has come into another one.</summary>
    Merged,

    /// <summary>A stack was full and has become something better.</summary>
    LeveledUp,

    /// <summary>The same, and it is a house.</summary>
    HouseBuilt,
    LandRaised,

    /// <summary>A tap has built land or a storey.</summary>
    Built,

    /// <summary>A container has arrived in its slot.</summary>
    ContainerDropped,

    /// <summary>A container has given a piece.</summary>
    Dispensed,

    /// <summary>A piece was put down elsewhere.</summary>
    Placed,

    /// <summary>There is no room.</summary>
    Refused,
}

namespace Quandrel.GrillRush.DriveThru;

/// <summary>Where a car's visit stands.</summary>
public enum CarState
{
    InQueue = 0,
    AtCounter = 1,
    Exiting = 2,
}

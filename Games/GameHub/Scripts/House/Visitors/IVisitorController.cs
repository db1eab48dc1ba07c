namespace Quandrel.GameHub;

using Quandrel.GameHub.House;

/// <summary>Lets visitors come, play and leave.</summary>
public interface IVisitorController
{
    /// <summary>Runs as long as the house is shown.</summary>
    Task RunVisitorLoop(HouseState houseState, CancellationToken ct);

    Task OpenCalloutUIAndWaitUntilShown(CancellationToken ct);
}

namespace Quandrel.GameHub.Social;

using Quandrel.GameHub.House;
using Quandrel.Utils;

/// <summary>Lets the player visit friends.</summary>
public interface ISocialController
{
    /// <summary>Absent when the list was closed without a choice.</summary>
    Task<Option<ISocialPlayerConfig>> ShowAndSelectSocialPlayer(IHouseState houseState, CancellationToken ct);

    Task OpenVisitingOverlayUIAndWaitUntilShown(ISocialPlayerConfig socialPlayerConfig, CancellationToken ct);
}

namespace Quandrel.TimberFell.TriggerZones;

/// <summary>What the places of a level do: sell, upgrade, and lead away.</summary>
public interface ITriggerZonesController
{
    void SetupAfterSceneLoad();

    Task WaitUntilPlayerConfirmedToGoHome(CancellationToken ct);

    Task WaitUntilPlayerEnteredNextLevelZone(CancellationToken ct);

    Task SellAllRemainingLogs(CancellationToken ct);

    void SetEnabledForHomePortal(bool isEnabled);

    /// <summary>Whether the player may be guided to the places.</summary>
    void SetWaypointsAllowed(bool isAllowed);
}

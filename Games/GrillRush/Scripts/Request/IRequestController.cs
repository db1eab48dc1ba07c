namespace Quandrel.GrillRush.Request;

/// <summary>The speech bubbles that tell what is still wanted at the counter and at the window.</summary>
public interface IRequestController
{
    Task SetupAfterSceneLoad(CancellationToken ct);

    void UpdateCustomerRequest(int amountTotal, int amountFilled, int stars);

    void ShowCustomerRequest();

    void HideCustomerRequest();

    void UpdateDriveThruRequest(int amountTotal, int amountFilled);

    void ShowDriveThruRequest();

    void HideDriveThruRequest();
}

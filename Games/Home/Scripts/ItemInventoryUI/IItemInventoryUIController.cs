namespace Quandrel.Home.ItemInventoryUI;

using Quandrel.Application.UI;
using R3;

/// <summary>The drawer with everything that does not stand in the home.</summary>
public interface IItemInventoryUIController
{
    Observable<UIState> ShowUI();

    /// <summary>Leads a player with a first item through placing it; ends at once when there is nothing to show.</summary>
    Task TryShowTutorial(CancellationToken ct);
}

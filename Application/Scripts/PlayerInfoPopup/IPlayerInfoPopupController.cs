namespace Quandrel.Application.PlayerInfoPopup;

/// <summary>Shows the player's level and what the next one brings.</summary>
public interface IPlayerInfoPopupController
{
    Task ShowUI(CancellationToken ct);
}

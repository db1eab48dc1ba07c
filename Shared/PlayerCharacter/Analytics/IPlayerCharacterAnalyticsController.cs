namespace Quandrel.Shared.PlayerCharacter.Analytics;

using Quandrel.Application.Hats;
using Quandrel.Utils;

/// <summary>Reports how players dress their character.</summary>
public interface IPlayerCharacterAnalyticsController
{
    /// <param name="hasNotificationIcon">Whether new hats invited the player in.</param>
    void SendOpenPlayerCustomizationUI(bool hasNotificationIcon);

    void SendClosePlayerCustomizationUI(Option<HatId> equippedHat);
}

/*
 * Declares the one report of a return home: which notifications the game had at that moment, and
 * whether the return was forced.
 */
namespace Quandrel.Application.ReturnHome.Analytics;

using Quandrel.Application.GameInitialization;

/// <summary>Tells why players leave a game.</summary>
public interface IMilestoneBarAnalyticsController
{
    void SendReturnHomePressed(
        GameId gameId, bool hasLevelUpNotification, bool hasExpandHomeNotification, bool hasPendingChestNotification, bool isForced);
}

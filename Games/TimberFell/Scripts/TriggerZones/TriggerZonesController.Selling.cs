/*
 * Sells the carried logs one at a time, either while the player stands in the sell zone or,
 * through SellAllRemainingLogs, until the stack is empty. Both loops rest on
 * TrySellFirstWoodStackItem and end when it returns false; they differ in pace and in whether
 * _isPlayerInSellZone matters.
 */
namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;
using Quandrel.TimberFell.SaveState;
using Quandrel.Utils;

// The mill: logs leave the stack one by one, faster and faster.
public sealed partial class TriggerZonesController
{
    private const int LogsAtFirstPace = 5, LogsUntilFastest = 20;
    private const double FirstWait = 0.080, FastestWait = 0.010, WaitWhenLeaving = 0.001;

    private bool _isPlayerInSellZone;

    private int CarriedLogs =>
        saveStateController.GetTimberFellSaveState().Match(static record => record.CollectedLogsTreeTypeIndexes.Count(), static () => 0);

    public async Task SellAllRemainingLogs(CancellationToken ct)
    {
        while (TrySellFirstWoodStackItem()) await Wait.Seconds(WaitWhenLeaving, ct);
    }

    private void HandleSellZone(bool isPlayerInside)
    {
        // Set before the loop starts, because the loop tests it at once; leaving the zone stops
        // the sale before the next log.
        _isPlayerInSellZone = isPlayerInside;
        if (isPlayerInside) SellWhilePlayerStays(cancellationToken).Forget();
    }

    private async Task SellWhilePlayerStays(CancellationToken ct)
    {
        analyticsController.SendStartSellLogs(
            CompletedLevelCount, CarriedLogs, playerCharacterController.GetCurrentCapacity(), levelController.CurrentLevelProgress);
        for (int sold = 0; _isPlayerInSellZone && TrySellFirstWoodStackItem(); sold++)
        {
            // The first waits, up to sold = 5, take 0.080 seconds. At 15 haste is 10 / 20 = 0.5,
            // which gives 0.045, and from 25 on it is 0.010.
            double haste = Math.Clamp(sold - LogsAtFirstPace, 0, LogsUntilFastest) / (double)LogsUntilFastest;
            await Wait.Seconds(double.Lerp(FirstWait, FastestWait, haste), ct);
        }

        analyticsController.SendStopSellLogs(
            CompletedLevelCount, CarriedLogs, playerCharacterController.GetCurrentCapacity(), levelController.CurrentLevelProgress);
    }

    private bool TrySellFirstWoodStackItem()
    {
        foreach (var engine in _engine)
        {
            // False when nothing could be popped, which ends the selling loops.
            if (!playerCharacterController.TryPopFirstWoodStackItem(engine.WoodLogSellTargetPosition)) return false;
            foreach (var record in saveStateController.GetTimberFellSaveState())
                if (record.CollectedLogsTreeTypeIndexes.ToList() is { Count: > 0 } logs)
                    economyController.SellWoodLog(treeController.GetCoinRewardForTreeTypeLog(new(logs[^1])));
            return true;
        }

        return false;
    }
}

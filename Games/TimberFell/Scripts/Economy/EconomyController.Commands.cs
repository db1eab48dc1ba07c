namespace Quandrel.TimberFell.Economy;

using Quandrel.Runtime;
using Quandrel.TimberFell.SaveState;

public sealed partial class EconomyController
{
    /// <summary>Takes the top log off the stack and pays for it.</summary>
    public sealed class SellLogTimberFellCommand(int coinReward) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            if (saveState.CollectedLogsTreeTypeIndexes is not { Count: > 0 } logs) return;
            logs.RemoveAt(logs.Count - 1);
            saveState.AddCoins(coinReward);
            saveState.CurrentLevelSoldLogs++;
        }
    }

    /// <summary>The coins of a completed level.</summary>
    public sealed class LevelRewardCoinsCommand(int coinReward) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState) => saveState.AddCoins(coinReward);
    }

    /// <summary>One more level of strength, for coins.</summary>
    public sealed class UpgradeStrengthTimberFellCommand(int cost) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            if (TryPay(saveState, cost, "strength")) saveState.StrengthLevelIndex++;
        }
    }

    /// <summary>One more level of capacity, for coins.</summary>
    public sealed class UpgradeCapacityTimberFellCommand(int cost) : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState)
        {
            if (TryPay(saveState, cost, "capacity")) saveState.CapacityLevelIndex++;
        }
    }

    /// <summary>One more level of strength, for a video.</summary>
    public sealed class UpgradeStrengthByAdTimberFellCommand : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState) => saveState.StrengthLevelIndex++;
    }

    /// <summary>One more level of capacity, for a video.</summary>
    public sealed class UpgradeCapacityByAdTimberFellCommand : TimberFellSaveStateCommand
    {
        protected override void Execute(TimberFellSaveState saveState) => saveState.CapacityLevelIndex++;
    }

    private static bool TryPay(TimberFellSaveState saveState, int cost, string what)
    {
        if (saveState.CoinsAmount < cost)
        {
            Log.Warning($"Attempt to upgrade timber fell {what} with insufficient coins.");
            return false;
        }

        saveState.CoinsAmount -= cost;
        return true;
    }
}

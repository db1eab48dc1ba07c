/*
 * Adds a reward's configured amount to the record after checking both inputs. A refusal is logged
 * as an error and leaves the balance as it was, without an exception.
 */
namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Runtime;

/// <summary>Adds the tokens of a reward. The multiplier must make sense, but does not change the amount.</summary>
public sealed class RewardBoostTokensSaveStateCommand(IBoostTokensRewardConfig rewardConfig, float multiplier) : BoostTokensSaveStateCommand
{
    protected override void Execute(BoostTokensSaveState record)
    {
        // An amount of 0 is refused like a negative one. In the multiplier's message the value is
        // cut to two decimals, so -0.129 reads -0.12.
        if (rewardConfig.Amount < 1)
            Log.Error($"RewardBoostTokensSaveStateCommand: Invalid boost token amount configured in reward config '{rewardConfig.Name}': "
                + $"Amount ({rewardConfig.Amount}) must be greater than 0.");
        else if (multiplier <= 0)
            Log.Error(
                $"RewardBoostTokensSaveStateCommand: Invalid multiplier: Multiplier ({MathF.Truncate(multiplier * 100) / 100}) must be greater than 0.");
        else Add(record, rewardConfig.Amount);
    }
}

namespace Quandrel.Application.BoostTokens.SaveState;

using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Runtime;

/// <summary>Adds the tokens of a reward. The multiplier must make sense, but does not change the amount.</summary>
public sealed class RewardBoostTokensSaveStateCommand(IBoostTokensRewardConfig rewardConfig, float multiplier) : BoostTokensSaveStateCommand
{
    private readonly IBoostTokensRewardConfig _rewardConfig = rewardConfig;
    private readonly float _multiplier = multiplier;

    protected override void Execute(BoostTokensSaveState record)
    {
        if (_rewardConfig.Amount < 1)
            Log.Error($"RewardBoostTokensSaveStateCommand: Invalid boost token amount configured in reward config '{_rewardConfig.Name}': "
                + $"Amount ({_rewardConfig.Amount}) must be greater than 0.");
        else if (_multiplier <= 0)
            Log.Error($"RewardBoostTokensSaveStateCommand: Invalid multiplier: Multiplier ({MathF.Truncate(_multiplier * 100) / 100}) must be greater than 0.");
        else Add(record, _rewardConfig.Amount);
    }
}

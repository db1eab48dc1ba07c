namespace Quandrel.Application.BoostTokens.Rewards;

using Quandrel.Application.Rewards;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Utils;

/// <summary>Grants boost tokens, bought or won.</summary>
public sealed class BoostTokensShopRewardHandler(
    IBoostTokensRewardConfig boostTokensRewardConfig, IBoostTokensController boostTokensController, IUIController uiController)
    : RewardHandler
{
    private readonly IBoostTokensRewardConfig _boostTokensRewardConfig = boostTokensRewardConfig;
    private readonly IBoostTokensController _boostTokensController = boostTokensController;
    private readonly IUIController _uiController = uiController;

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    protected override void Claim(string source) =>
        _boostTokensController.ClaimBoostTokenReward(_boostTokensRewardConfig, source, rewardMultiplier: 1);

    protected override Task Show(CancellationToken ct) => _uiController.ShowUI(new BoostTokensRewardUIHandle(
        _boostTokensRewardConfig.Name.ToOption(), _boostTokensRewardConfig.Description.ToOption(),
        _boostTokensRewardConfig.Amount.ToInvariantString().ToOption()), ct);

    protected override void Dispose() { }
}

/*
 * Grants one configured reward in two separate steps: Claim adds the tokens through the
 * controller, and Show opens the screen that tells of them. There is nothing to load or to
 * release.
 */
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
    /// <summary>Makes the handler of one reward.</summary>
    public delegate BoostTokensShopRewardHandler Factory(IBoostTokensRewardConfig boostTokensRewardConfig);

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    /// <summary>
    /// A multiplier of 1 passes the save command's check, which refuses zero and below.
    /// </summary>
    protected override void Claim(string source) =>
        boostTokensController.ClaimBoostTokenReward(boostTokensRewardConfig, source, rewardMultiplier: 1);

    /// <summary>
    /// Changes no balance, so the tokens do not depend on the screen.
    /// </summary>
    protected override Task Show(CancellationToken ct) => uiController.ShowUI(new BoostTokensRewardUIHandle(
        boostTokensRewardConfig.Name.ToOption(), boostTokensRewardConfig.Description.ToOption(),
        boostTokensRewardConfig.Amount.ToInvariantString().ToOption()), ct);

    protected override void Dispose() { }
}

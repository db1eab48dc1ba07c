/*
 * Gives the attempt a size, speed or coin boost, paid for by an advertisement or by one boost
 * token. Both ways turn down a second size boost first, then wait for the payment, report the use
 * and call ApplyBoost, which raises a flag in LevelState. GetActiveBoostTypes reads those flags
 * back when the start of the level is reported. The token lesson runs beside UseBoostToken and
 * shares a field with it, so that a token spent under its guidance is reported as such.
 */
namespace Quandrel.MunchSwell;

using Quandrel.MunchSwell.SaveState;
using Quandrel.Runtime;
using static MunchSwellStatic;

/// <summary>What helps in one attempt, for a video or a token.</summary>
public sealed partial class MunchSwellController
{
    private const string FIRST_BOOST_IDENTIFIER = "MQSizeBoostButton";
    private const int FightsBeforeToken = 2;

    private bool _wasForcedToUseBoostToken;

    public async Task<bool> ShowMenuBoostAd(MenuBoostType type)
    {
        if (IsSizeTaken(type)) return false;
        int tokens = boostTokensController.TokensCount.CurrentValue;
        if (!await advertisementController.ShowMenuBoostAd(type, _ct)) return false;
        analyticsController.SendUseBoost(GetCurrentLevel(), LevelBossFights, type, $"mq_boost_ad_{NameOf(type)}", 0, tokens);
        ApplyBoost(type);
        return true;
    }

    public async Task<bool> UseBoostToken(MenuBoostType type)
    {
        if (type is not (MenuBoostType.Size or MenuBoostType.Speed))
        {
            Log.Warning("Attempt to use unsupported boost token button type");
            return false;
        }

        if (IsSizeTaken(type)) return false;
        // Built before the token is spent, because the fall in the count ends the lesson, which
        // then clears the flag. A size token spent during the lesson reads "mq_boost_bt_size_f".
        string source = $"mq_boost_bt_{NameOf(type)}{(_wasForcedToUseBoostToken ? "_f" : "")}";
        int tokens = boostTokensController.TokensCount.CurrentValue;
        if (!await boostTokensController.TryUseTokens(1, [], source, _ct)) return false;
        analyticsController.SendUseBoost(GetCurrentLevel(), LevelBossFights, type, source, 1, tokens);
        ApplyBoost(type);
        return true;
    }

    /// <summary>A bigger eater gets less out of each bite: a second size would cost something and do nothing.</summary>
    private bool IsSizeTaken(MenuBoostType type) => type == MenuBoostType.Size && LevelState.HasUsedSizeBoost.Value;

    private static string NameOf(MenuBoostType type) => type.ToString().ToLowerInvariant();

    private void ApplyBoost(MenuBoostType type)
    {
        switch (type)
        {
            case MenuBoostType.Size:
                LevelState.SizeBonus.Value = _config.MenuAdBoostSize;
                // Assigning an equal value to a reactive property notifies nobody, so OnNext sends
                // the unchanged level again. The bonus must be set before it, or subscribers would
                // work out the size from the old one.
                LevelState.PlayerSizeLevel.OnNext(LevelState.PlayerSizeLevel.Value);        // the same level, a larger creature
                LevelState.HasUsedSizeBoost.Value = true;
                break;
            case MenuBoostType.Speed:
                _playerEngine.SpeedAddonMultiplier += _config.MenuAdBoostSpeedMultiplier;
                LevelState.HasUsedSpeedBoost.Value = true;
                break;
            case MenuBoostType.Coins:
                Store(new MunchSwellMenuBoostAdRewardCommand(_gameId, type, _config));
                ShowCoins();
                LevelState.HasUsedCoinBoost.Value = true;
                break;
        }
    }

    /// <summary>
    /// Runs lazily: the flags are read while the caller enumerates, not when the method is called.
    /// </summary>
    private IEnumerable<MenuBoostType> GetActiveBoostTypes()
    {
        if (LevelState.HasUsedSizeBoost.Value) yield return MenuBoostType.Size;
        if (LevelState.HasUsedSpeedBoost.Value) yield return MenuBoostType.Speed;
        if (LevelState.HasUsedCoinBoost.Value) yield return MenuBoostType.Coins;
    }

    /// <summary>Once in a player's life: a token as a gift, to be spent at once.</summary>
    private async Task TryGivingBoostTokensAndUseThem(CancellationToken ct)
    {
        foreach (var target in tweenedIconsController.GetTarget(milestoneBarController.BoostTokensTargetKey))
        {
            if (!await boostTokensController.TryProvideFreeTutorialTokens(target, ct)) return;
            // Counted after the gift has arrived, so that the wait below can tell spending from
            // receiving: with 1 token now, it ends at 0.
            int tokens = boostTokensController.TokensCount.CurrentValue;
            PointAt(FIRST_BOOST_IDENTIFIER, ct);
            _wasForcedToUseBoostToken = true;
            // The size flag is a second way out, since a size boost won through a video leaves the
            // token count as it is.
            await Wait.Until(() => boostTokensController.TokensCount.CurrentValue < tokens || LevelState.HasUsedSizeBoost.Value, ct);
            highlightController.RemoveHighlight();
            _wasForcedToUseBoostToken = false;
        }
    }
}

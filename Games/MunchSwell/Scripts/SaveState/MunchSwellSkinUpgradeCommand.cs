namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;

/// <summary>
/// Unlocks a skin or raises its level, for coins or for a video; a locked one may ask for several videos. What it costs in gems is taken
/// elsewhere.
/// </summary>
public sealed class MunchSwellSkinUpgradeCommand(GameId gameId, IMunchSwellSkinConfig skinConfig, bool adWatched) : MunchSwellSaveStateCommand(gameId)
{
    /// <summary>Found in a level and kept: one video is enough, however many it costs otherwise.</summary>
    public bool IsGift { get; init; }

    protected override void Execute(MunchSwellSaveState saveState)
    {
        if (saveState.FindSkin(skinConfig.ID) is not { } skin)
        {
            Log.Error($"Could not level up skin {skinConfig.ID}, no skin state found");
            return;
        }

        if (!adWatched)
        {
            foreach (var cost in skinConfig.GetCostForLevel(skin.Level))
            {
                saveState.Coins -= cost.CoinCost;
                skin.Level++;
            }

            return;
        }

        skin.AdsWatched++;
        if (skin.AdsWatched < skinConfig.AdUnlockCount && !skin.Unlocked && !IsGift) return;
        skin.AdsWatched = 0;
        skin.Level++;
    }
}

/*
 * Chooses a chest's reward in two draws: first a pool by weight, then a reward within it at even
 * odds. RollChestContent finds the chest config by the number of chests opened so far, while
 * RollChestReward in the other half of the class brings its own config; both end in
 * RollRewardFromChest. Before the draw, each reward is checked against the save and against
 * _unclaimed, which NoteUnclaimed fills after a handler is loaded.
 */
namespace Quandrel.Application.ChestRewards;

using Quandrel.AddressableResources;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.Hats;
using Quandrel.Application.Pets;
using Quandrel.Application.Rewards;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Draws what is in a chest: never what the player has already or cannot use.</summary>
public sealed partial class ChestRewardsController
{
    private const string CHEST_LABEL = "Chest", HUB_PREFIX = "GameHub/", HUB_FLAG = "game_hub";

    /// <summary>Hats and pets that wait in chests: all chests of a new level are drawn before the first is claimed.</summary>
    private readonly List<(object Config, IRewardHandler Handler)> _unclaimed = [];

    private async Task<Option<IDisposableAsset<IRewardConfig>>> RollChestContent(CancellationToken ct)
    {
        // Without stats the count is -1, which falls to the generic chest, as does any count from
        // 2 on. Only 0 and 1 lead to the tutorial chests.
        int opened = saveStateController.GetCurrentState().StatsSaveState.Match(static stats => stats.ChestsOpenedCount, static () => -1);
        string name = opened switch
        {
            0 => "First Tutorial Chest Config",
            1 => "Second Tutorial Chest Config",
            _ => "Generic Chest Config",
        };
        // With the flag on, the same three names are looked up under the prefix, such as
        // "GameHub/Generic Chest Config".
        if (remoteConfigController.GetBooleanValue(HUB_FLAG, false).IsTrue()) name = HUB_PREFIX + name;
        using var configs = Assets.LoadAll<ChestConfig>(name, CHEST_LABEL);
        // Runs at most once, as it returns from its first pass. Awaiting here keeps the configs
        // loaded until the roll is over; without any config the result is empty.
        foreach (var config in configs.Result.FirstAsOption()) return await RollRewardFromChest(config, ct);
        return default;
    }

    private async Task<Option<IDisposableAsset<IRewardConfig>>> RollRewardFromChest(IChestConfig chestConfig, CancellationToken ct)
    {
        var pools = new List<(IChestRewardPoolConfig Pool, List<AssetReference<RewardConfig>> Rewards)>();
        float total = 0;
        foreach (var pool in chestConfig.RewardPools)
        {
            // Pools without weight or without a possible reward are left out before the total is
            // formed, so the remaining ones share the whole chance. With weights 1, 3 and 6 and
            // the last one exhausted, the total is 4 and the odds are 1 to 3.
            if (pool.Weight <= 0 || await HasRewardPoolPossibleRewards(pool, ct) is not { Count: > 0 } possible) continue;
            pools.Add((pool, possible));
            total += pool.Weight;
        }

        // Nothing left to give: the caller gets an empty option and no chest is opened by it.
        if (pools.Count == 0) return default;
        float threshold = total * Dice.Value;
        var chosen = pools[^1].Rewards;         // the highest draw of all lies beyond every pool, and still deserves a reward
        float sum = 0;
        foreach (var (pool, rewards) in pools)
        {
            sum += pool.Weight;
            // Walks up the running sum until it passes the threshold. Weights 1, 3 and 6 with a
            // draw of 0.35 give a threshold of 3.5: the sum 1 is not enough, 4 is, so the second
            // pool wins. A threshold equal to a sum belongs to the next pool.
            if (threshold >= sum) continue;
            chosen = rewards;
            break;
        }

        // The loaded asset passes to the caller, who has to dispose of it.
        return (await chosen[Dice.Next(chosen.Count)].LoadAssetAsTask<RewardConfig, IRewardConfig>(ct)).ToOption();
    }

    private async Task<List<AssetReference<RewardConfig>>> HasRewardPoolPossibleRewards(IChestRewardPoolConfig rewardPoolConfig, CancellationToken ct)
    {
        var possible = new List<AssetReference<RewardConfig>>();
        foreach (var reward in rewardPoolConfig.Rewards)
            if (await IsRewardConfigReferenceAPossibleReward(reward, ct)) possible.Add(reward);
        return possible;
    }

    /// <summary>A reward that cannot be loaded is left out, and the chest gives another.</summary>
    private async Task<bool> IsRewardConfigReferenceAPossibleReward(AssetReference<RewardConfig> reference, CancellationToken ct)
    {
        // Cancellation is let through, or a cancelled roll would look like a chest full of broken
        // rewards.
        try
        {
            // Loaded only for the check and released right after it; the drawn reward is loaded
            // anew.
            using var config = await reference.LoadAssetAsTask<RewardConfig, IRewardConfig>(ct);
            foreach (var reward in config.Asset) return await IsRewardConfigAPossibleReward(reward, ct);
        }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, $"The chest reward {reference}"); }

        return false;
    }

    private async Task<bool> IsRewardConfigAPossibleReward(IRewardConfig rewardConfig, CancellationToken ct)
    {
        // The save does not know yet of a hat or pet waiting in another chest, so this check comes
        // before those of ownership.
        if (IsUnclaimed(rewardConfig)) return false;
        switch (rewardConfig)
        {
            case IHatRewardConfig hat:
                {
                    using var config = await hat.HatConfig.LoadAssetAsTask<HatConfig, IHatConfig>(ct);
                    // Also false when there is no hat config, so such a reward is never drawn.
                    return config.Asset.Exists(hat => !IsAlreadyOwnedHat(hat));
                }

            case IPetRewardConfig pet:
                {
                    // Before pets are unlocked no pet is drawn, whatever the save holds.
                    if (!petsController.ArePetsUnlocked) return false;
                    using var config = await pet.PetConfig.LoadAssetAsTask<PetConfig, IPetConfig>(ct);
                    return config.Asset.Exists(pet => !IsAlreadyOwnedPet(pet));
                }

            // Rewards other than hats and pets can be given any number of times.
            default: return true;
        }
    }

    private void NoteUnclaimed(IRewardConfig reward, IRewardHandler handler)
    {
        // Clears out handlers that are no longer merely loaded, so the list does not grow with
        // each roll.
        _unclaimed.RemoveAll(static drawn => drawn.Handler.State != RewardHandlerState.Loaded);
        if (FindCollectible(reward) is { } config) _unclaimed.Add((config, handler));
    }

    /// <summary>
    /// Tests the state again, as a handler may have moved on since the last clearing. From then on
    /// only the save decides whether the hat or pet can be drawn.
    /// </summary>
    private bool IsUnclaimed(IRewardConfig reward) =>
        FindCollectible(reward) is { } config
        && _unclaimed.Exists(drawn => drawn.Handler.State == RewardHandlerState.Loaded && drawn.Config.Equals(config));

    /// <summary>What one can have only once, if the reward is such a thing.</summary>
    private static object? FindCollectible(IRewardConfig reward) => reward switch
    {
        IHatRewardConfig hat => hat.HatConfig,
        IPetRewardConfig pet => pet.PetConfig,
        _ => null,
    };

    /// <summary>
    /// Without a save of pets, none counts as owned.
    /// </summary>
    private bool IsAlreadyOwnedPet(IPetConfig petConfig) =>
        saveStateController.GetCurrentState().PetsSaveState.Exists(pets => pets.UnlockedPets.Contains(petConfig.Id));

    private bool IsAlreadyOwnedHat(IHatConfig hatConfig) =>
        saveStateController.GetCurrentState().HatsSaveState.Exists(hats => hats.UnlockedHats.Contains(hatConfig.Id));
}

namespace Quandrel.Playtest;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Runtime;

/// <summary>What one kind of chest can hold, and how likely it is. As in the game, nobody draws a hat or a pet that he has.</summary>
internal sealed class Luck(ChestConfig chest)
{
    private readonly (float Weight, Prize[] Prizes)[] pools =
        [.. chest.RewardPools.Select(static pool => (pool.Weight, pool.Rewards.Select(Read).ToArray()))];

    public Prize Draw(Random random, IReadOnlySet<string> owned)
    {
        bool CanWin(Prize prize) => !prize.IsOnlyOne || !owned.Contains(prize.Thing!);
        var possible = pools.Select(pool => (pool.Weight, Prizes: Array.FindAll(pool.Prizes, CanWin)))
            .Where(static pool => pool.Prizes.Length > 0).ToList();
        float at = random.NextSingle() * possible.Sum(static pool => pool.Weight);
        var prizes = possible.Find(pool => (at -= pool.Weight) < 0).Prizes ?? possible[^1].Prizes;
        return prizes[random.Next(prizes.Length)];
    }

    private static Prize Read(AssetReference<RewardConfig> reference)
    {
        using var reward = reference.Load();
        return reward.Result switch
        {
            SoftCurrencyRewardConfig coins => new(null, coins.Amount, false),
            HatRewardConfig hat => new(hat._hatConfig.ToString(), 0, true),
            PetRewardConfig pet => new(pet._petConfig.ToString(), 0, true),
            ItemRewardConfig item => new(item._itemConfig.ToString(), 0, false),
            _ => new(null, 0, false),
        };
    }

    /// <param name="Thing">None for coins and gems.</param>
    public sealed record Prize(string? Thing, int Coins, bool IsOnlyOne);
}

namespace Quandrel.Playtest;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Items;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Runtime;

/// <summary>How somebody lives.</summary>
internal enum Habit
{
    Sensible,
    NeverBuilds,
    OnlyRooms,
    IgnoresChests,
}

/// <summary>Something that the player didn't have before.</summary>
internal sealed record News(double Minute, string What);

/// <summary>
/// The first hours of a player, reckoned from what the games pay and from the game's own tables of prices, levels and chests: he plays a few
/// rounds, goes home, takes what is there, and buys the cheapest thing that he can pay.
/// </summary>
internal sealed class Life
{
    private const double Visit = 4, AtHome = .5;
    private const int Slots = 1;

    private readonly IReadOnlyList<Wage> wages;
    private readonly Habit habit;
    private readonly Random random = new(1);
    private readonly PlayerLevelConfigs levels;
    private readonly ChestConfig chest;
    private readonly int secondsPerChest;
    private readonly List<Wish> wishes;
    private readonly List<string> games = [], order;
    private readonly HashSet<string> owned = [];
    private readonly List<double> opening = [];
    private double minute, coins, experience, chests;
    private int level = 1, slots = Slots, next;

    public Life(IReadOnlyList<Wage> wages, Habit habit)
    {
        (this.wages, this.habit) = (wages, habit);
        levels = Read<PlayerLevelConfigs>(PlayerLevelConfigsProvider.KEY);
        chest = Read<ChestConfig>("Generic Chest Config");
        secondsPerChest = Read<ChestUnlockSlotsConfig>(ChestUnlockSlotsConfigProvider.KEY).Slots[0].SecondsToUnlockChest;
        order = [.. Read<GameUnlockOrderConfig>(GameUnlockOrderConfigProvider.KEYS[0]).UnlockOrder.Select(static game => game.ToString())];
        wishes = Wish.FindAll(Read<ExperienceFaucetConfig>(ExperienceFaucetConfigProvider.KEY)._gridPurchase);
        OpenGame();
    }

    public List<News> News { get; } = [];

    /// <summary>The dearest thing for sale when it was bought, in minutes of play.</summary>
    public double LongestSaving { get; private set; }

    public double Coins => coins;

    public void Live(double minutes)
    {
        while (minute < minutes)
        {
            Play();
            minute += AtHome;
            TakeLevels();
            if (habit != Habit.IgnoresChests) OpenChests();
            Buy();
        }
    }

    private static T Read<T>(string key) where T : class
    {
        using var asset = Assets.Load<T>(key);
        return asset.Result;
    }

    /// <summary>The newest game most of the time; nobody plays one alone.</summary>
    private void Play()
    {
        string game = next++ % 2 == 0 ? games[^1] : games[next / 2 % games.Count];
        var wage = wages.FirstOrDefault(wage => wage.Id == game) ?? wages[next % wages.Count];
        minute += Visit;
        coins += wage.Coins * Visit;
        experience += wage.Experience * Visit;
        chests += wage.Chests * Visit;
    }

    private void TakeLevels()
    {
        while (level < levels.MaximumLevel && Array.Find(levels.PlayerLevelConfigsArray, config => config.PlayerLevelConfigIsFor == level + 1) is { } config
            && experience >= config.ExperienceNeededForLevelUp)
        {
            experience -= config.ExperienceNeededForLevelUp;
            level++;
            coins += config.SoftCurrencyReward;
            foreach (var won in config.RewardChests) chests += won.Amount;
            var gifts = config.RewardsPet.Concat(config.RewardsAccessories).Concat(config.RewardsItems.Select(static item => item.Id)).ToList();
            gifts.ForEach(gift => owned.Add(gift));
            Tell($"Level {level}{(gifts.Count > 0 ? ": " + string.Join(", ", gifts) : "")}");
            if (config.UnlocksGame) OpenGame();
        }
    }

    private void OpenGame()
    {
        if (games.Count == order.Count) return;
        games.Add(order[games.Count]);
        Tell($"Game: {games[^1]}");
    }

    private void OpenChests()
    {
        for (int i = opening.Count - 1; i >= 0; i--)
        {
            if (opening[i] > minute) continue;
            opening.RemoveAt(i);
            Draw();
        }

        while (chests >= 1 && opening.Count < slots)
        {
            chests--;
            opening.Add(minute + secondsPerChest / 60.0);
        }

        chests = Math.Min(chests, 3);
    }

    private void Draw()
    {
        var pools = chest.RewardPools.ToList();
        float at = random.NextSingle() * pools.Sum(static pool => pool.Weight);
        var pool = pools.Find(pool => (at -= pool.Weight) < 0) ?? pools[^1];
        var rewards = pool.Rewards.ToList();
        using var reward = rewards[random.Next(rewards.Count)].Load();
        if (reward.Result is SoftCurrencyRewardConfig { Amount: var amount }) coins += amount;
        else if (NameOf(reward.Result) is { } thing && owned.Add(thing)) Tell($"Chest: {thing}");
    }

    private static string? NameOf(RewardConfig reward) => reward switch
    {
        HatRewardConfig hat => hat._hatConfig.ToString(),
        PetRewardConfig pet => pet._petConfig.ToString(),
        ItemRewardConfig item => item._itemConfig.ToString(),
        _ => null,
    };

    private void Buy()
    {
        while (wishes.Where(CanHave).MinBy(static wish => wish.Price) is { } wish && coins >= wish.Price)
        {
            coins -= wish.Price;
            experience += wish.Experience;
            if (wish.BringsChestSlot) slots++;
            owned.Add(wish.Name);
            wishes.Remove(wish);
            LongestSaving = Math.Max(LongestSaving, wish.Price / wages.Average(static wage => wage.Coins));
            Tell($"{wish.Name} ({wish.Price})");
        }
    }

    private bool CanHave(Wish wish) => wish.Level <= level && Array.TrueForAll(wish.After, owned.Contains) && habit switch
    {
        Habit.NeverBuilds => false,
        Habit.OnlyRooms => wish.Name.StartsWith(Wish.Room, StringComparison.Ordinal),
        _ => true,
    };

    private void Tell(string what) => News.Add(new(minute, what));
}

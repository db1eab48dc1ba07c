namespace Quandrel.Playtest;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Items;
using Quandrel.Desktop;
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
/// The first hours of a player, reckoned from what the games pay and from the game's own tables of prices, levels and chests: he plays until
/// home calls him, or until he has had enough of a game, takes what is there, and buys the cheapest things that he can pay.
/// </summary>
internal sealed class Life
{
    /// <summary>The longest is more than a real round takes: he who leaves in the middle of one sees nothing of what it brings.</summary>
    private const double ShortestRound = 1, LongestRound = 2.5;

    private const double LongestVisit = 8, TriedLevel = 1.5, AtHome = .5;
    private const double WorstPay = .75, BestPay = 1.25;
    private const int MostChestsKept = 3, LevelsTried = 3;

    /// <summary>The first two are drawn from tables of their own.</summary>
    private static readonly string[] Chests = ["First Tutorial Chest Config", "Second Tutorial Chest Config", "Generic Chest Config"];

    private readonly IReadOnlyList<Wage> wages;
    private readonly Habit habit;
    private readonly Random random;
    private readonly PlayerLevelConfigs levels;
    private readonly Luck levelChest;
    private readonly Luck[] chestsInOrder;
    private readonly int secondsPerChest, experienceForChest;
    private readonly List<Wish> wishes;
    private readonly List<string> games = [], order;

    /// <summary>Open, and not yet tried: games that pay nothing are played once for their own sake.</summary>
    private readonly Queue<string> untried = [];
    private readonly HashSet<string> owned = [];
    private readonly Dictionary<string, double> rounds = [], unpaid = [];
    private readonly Dictionary<string, string[]> sights = Trade.All.ToDictionary(static trade => trade.Id, static trade => trade.Sights.ToArray());
    private readonly List<double> opening = [];
    private readonly List<(double Ready, Wish Wish)> building = [];
    private double minute, coins, experience, chests;
    private int level = 1, slots, next, opened, openedGames;

    /// <param name="luck">Every number gives other chests.</param>
    public Life(IReadOnlyList<Wage> wages, Habit habit, int luck)
    {
        (this.wages, this.habit, random) = (wages, habit, new(luck));
        levels = Read<PlayerLevelConfigs>(PlayerLevelConfigsProvider.KEY);
        levelChest = new(levels._chestConfig);
        chestsInOrder = [.. Chests.Select(static chest => new Luck(Read<ChestConfig>(chest)))];
        secondsPerChest = Read<ChestUnlockSlotsConfig>(ChestUnlockSlotsConfigProvider.KEY).Slots[0].SecondsToUnlockChest;
        order =
        [
            .. GameManifest.Games.Select(static game => game.Inert).Where(static game => game._isOpenedByLevel)
                .Select(game => wages.FirstOrDefault(wage => game.GameId == new GameId(wage.Id))?.Id ?? game.DisplayName),
        ];
        var faucet = Read<ExperienceFaucetConfig>(ExperienceFaucetConfigProvider.KEY);
        experienceForChest = faucet._obtainingNormalItem;
        wishes = Wish.FindAll(faucet._gridPurchase);
        OpenGame();
    }

    public List<News> News { get; } = [];

    /// <summary>The dearest thing for sale when it was bought, in minutes of play.</summary>
    public double LongestSaving { get; private set; }

    /// <summary>When the last thing was bought, in minutes; none while coins have a use.</summary>
    public double? SoldOut { get; private set; }

    public void Live(double minutes)
    {
        while (minute < minutes)
        {
            Play();
            minute += AtHome;
            TakeLevels();
            if (habit != Habit.IgnoresChests) OpenChests();
            Buy();
            FinishBuildings();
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
        if (untried.TryDequeue(out string? unpaidGame))
        {
            Tell($"{unpaidGame} is tried");
            for (int level = 2; level <= LevelsTried; level++)
            {
                minute += TriedLevel;
                Tell($"{unpaidGame}: level {level}");
            }

            return;
        }

        string game = next++ % 2 == 0 ? games[^1] : games[next / 2 % games.Count];
        var wage = wages.FirstOrDefault(wage => wage.Id.Equals(game, StringComparison.OrdinalIgnoreCase)) ?? wages[next % wages.Count];
        double end = minute + LongestVisit;
        double round = Math.Clamp(1 / wage.Rounds, ShortestRound, LongestRound);
        do
        {
            minute += round;
            Look(wage, round * wage.Rounds);
            Earn(wage, round);
        }
        while (minute < end && !IsHomeCalling());
    }

    /// <summary>Some games pay at the end of every round, others seldom: what was done for the next payment is not lost until then.</summary>
    private void Earn(Wage wage, double time)
    {
        time += unpaid.GetValueOrDefault(wage.Id);
        bool isPayday = time * wage.Paydays >= 1;
        unpaid[wage.Id] = isPayday ? 0 : time;
        if (!isPayday) return;
        time *= WorstPay + (BestPay - WorstPay) * random.NextDouble();
        coins += wage.Coins * time;
        experience += wage.Experience * time;
        chests += wage.Chests * time;
    }

    /// <summary>The first round of a game is new as a whole.</summary>
    private void Look(Wage wage, double more)
    {
        double before = rounds.GetValueOrDefault(wage.Id);
        int seen = (int)(rounds[wage.Id] = before + more);
        if (seen > (int)before && sights[wage.Id].ElementAtOrDefault(seen) is { } sight) Tell($"{wage.Game}: {sight}");
    }

    /// <summary>What the home button and the selection tell.</summary>
    private bool IsHomeCalling() =>
        NextLevel is { } next && experience >= next.ExperienceNeededForLevelUp || Affordable is not null
            || building.Exists(room => room.Ready <= minute)
        || habit != Habit.IgnoresChests && (opening.Exists(ready => ready <= minute) || chests >= 1 && opening.Count < slots);

    private PlayerLevelUpConfig? NextLevel =>
        level == levels.MaximumLevel ? null : Array.Find(levels.PlayerLevelConfigsArray, config => config.PlayerLevelConfigIsFor == level + 1);

    private Wish? Affordable => wishes.Where(CanHave).MinBy(static wish => wish.Price) is { } wish && coins >= wish.Price ? wish : null;

    private void TakeLevels()
    {
        while (NextLevel is { } config && experience >= config.ExperienceNeededForLevelUp)
        {
            experience -= config.ExperienceNeededForLevelUp;
            level++;
            coins += config.SoftCurrencyReward;
            var gifts = config.RewardsPet.Concat(config.RewardsAccessories).Concat(config.RewardsItems.Select(static item => item.Id)).ToList();
            gifts.ForEach(gift => owned.Add(gift));
            Tell($"Level {level}{(gifts.Count > 0 ? ": " + string.Join(", ", gifts) : "")}");
            if (config.UnlocksGame) OpenGame();
            for (int i = config.RewardChests.Sum(static chest => chest.Amount); i > 0; i--) Take(levelChest.Draw(random, owned));
        }
    }

    private void OpenGame()
    {
        if (openedGames == order.Count) return;
        string game = order[openedGames++];
        if (wages.Any(wage => wage.Id == game)) games.Add(game);
        else untried.Enqueue(game);
        Tell($"Game: {game}");
    }

    private void OpenChests()
    {
        for (int i = opening.Count - 1; i >= 0; i--)
        {
            if (opening[i] > minute) continue;
            opening.RemoveAt(i);
            OpenChest();
        }

        while (chests >= 1 && opening.Count < slots)
        {
            chests--;
            opening.Add(minute + secondsPerChest / 60.0);
        }

        chests = Math.Min(chests, MostChestsKept);
    }

    private void OpenChest()
    {
        experience += experienceForChest;
        Take(chestsInOrder[Math.Min(opened++, chestsInOrder.Length - 1)].Draw(random, owned));
    }

    /// <summary>A second sofa is nothing new.</summary>
    private void Take(Luck.Prize prize)
    {
        coins += prize.Coins;
        if (prize.Thing is { } thing && owned.Add(thing)) Tell($"Chest: {thing}");
    }

    private void Buy()
    {
        while (Affordable is { } wish)
        {
            coins -= wish.Price;
            slots += wish.ChestSlots;
            owned.Add(wish.Name);
            wishes.Remove(wish);
            building.Add((minute + wish.Minutes, wish));
            LongestSaving = Math.Max(LongestSaving, wish.Price / wages.Average(static wage => wage.Coins));
            Tell($"{wish.Name} ({wish.Price})");
            for (int i = 0; i < wish.Chests && habit != Habit.IgnoresChests; i++) OpenChest();
        }

        if (wishes.Count == 0) SoldOut ??= minute;
    }

    private void FinishBuildings()
    {
        foreach (var (_, wish) in building.Where(built => built.Ready <= minute))
        {
            experience += wish.Experience;
            if (wish.Minutes > 1) Tell($"{wish.Name} stands");
        }

        building.RemoveAll(built => built.Ready <= minute);
    }

    private bool CanHave(Wish wish) => wish.Level <= level && Array.TrueForAll(wish.After, owned.Contains) && habit switch
    {
        Habit.NeverBuilds => false,
        Habit.OnlyRooms => wish.Name.StartsWith(Wish.Room, StringComparison.Ordinal),
        _ => true,
    };

    private void Tell(string what) => News.Add(new(minute, what));
}

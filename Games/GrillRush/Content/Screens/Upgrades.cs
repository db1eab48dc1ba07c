namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.GrillRush.PremiumCurrencyConversion;
using Quandrel.GrillRush.Sounds;
using PlayerConfig = Quandrel.GrillRush.PlayerCharacter.PlayerUpgradeConfig;
using PlayerStep = Quandrel.GrillRush.PlayerCharacter.UpgradeAndCost;
using StaffConfig = Quandrel.GrillRush.Workers.WorkerUpgradeConfig;
using StaffStep = Quandrel.GrillRush.Workers.UpgradeAndCost;

/// <summary>
/// What the offices sell, and what gems buy. Every line holds what a level is worth and what the next one costs; the last has no next. The
/// first steps of the two upgrades that the lesson explains are gifts.
/// </summary>
internal static class Upgrades
{
    /// <summary>One gem less than the first steps cost singly.</summary>
    private const int AllThree = 11;

    public static PlayerConfig Player() => new()
    {
        _tripleUpgradePremiumCurrencyCost = AllThree,
        _carryingCapacity = PlayerSteps((2, 0), (4, 120), (5, 260), (6, 480), (8, 850), (10, 0)),
        _movementSpeed = PlayerSteps((3.4f, 90), (3.7f, 180), (4, 320), (4.3f, 540), (4.6f, 900), (5, 0)),
        _earningMultiplier = PlayerSteps((1, 200), (1.25f, 380), (1.5f, 650), (1.75f, 1000), (2, 1600), (2.5f, 0)),
    };

    public static StaffConfig Staff() => new()
    {
        _tripleUpgradePremiumCurrencyCost = AllThree,
        _employeeAmount = StaffSteps((0, 0), (1, 220), (2, 450), (3, 800), (4, 1300), (5, 0)),
        _movementSpeed = StaffSteps((1.5f, 110), (1.9f, 220), (2.3f, 380), (2.7f, 620), (3.1f, 980), (3.5f, 0)),
        _carryingCapacity = StaffSteps((1, 130), (2, 260), (3, 440), (4, 700), (5, 1050), (6, 0)),
    };

    /// <summary>The more tables, the more money for a gem. With a single one there is enough to learn.</summary>
    public static PremiumCurrencyConversionConfig Offers() => new()
    {
        _gameCurrencyOffers =
        [
            Offer(2, 5, 150), Offer(3, 6, 350), Offer(5, 8, 700), Offer(8, 10, 1400), Offer(11, 12, 2500),
        ],
    };

    public static SoundsConfig Sounds() => new()
    {
        MoneyCollectedSound = SoundBook.Coin, DepositMoneySound = SoundBook.Pay, UpgradeSound = SoundBook.LevelUp,
        SellBurgerSound = SoundBook.Register, DoorOpenSound = SoundBook.Door, DoorCloseSound = SoundBook.Thud, ConfettiSound = SoundBook.Confetti,
    };

    private static PremiumToGameCurrencyOfferConfig Offer(int tables, int gems, int money) =>
        new() { _requiredUnlockedTableCount = tables, _requiredPremiumCurrency = gems, _rewardedGameCurrency = money };

    private static List<PlayerStep> PlayerSteps(params (float Value, int Cost)[] levels) =>
        [.. levels.Select(static (level, i) => new PlayerStep { Value = level.Value, Cost = level.Cost, PremiumCurrencyCost = 4 + i })];

    private static List<StaffStep> StaffSteps(params (float Value, int Cost)[] levels) =>
        [.. levels.Select(static (level, i) => new StaffStep { Value = level.Value, Cost = level.Cost, PremiumCurrencyCost = 4 + i })];
}

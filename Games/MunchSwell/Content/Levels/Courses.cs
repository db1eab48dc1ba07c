namespace Quandrel.MunchSwell.Content;

using Quandrel.MunchSwell.Configs;

/// <summary>All levels in their order, and every number of the game.</summary>
internal static class Courses
{
    private const float SizeFactor = .27f, Growth = 1.2f, SizeExperience = 2, MassPower = 1.5f;

    /// <summary>What each next size takes more than the one before.</summary>
    private const float FirstStep = 15, StepGrowth = 1.2f;
    private const int Steps = 14;

    /// <summary>Whoever could buy more than this would get too little out of each bite to beat a boss, if he starts big besides.</summary>
    private const int LargestStart = 7;

    /// <summary>
    /// Whoever goes where the food is has enough for the boss with a few seconds to spare. No boss takes more than a table gives to somebody who
    /// starts big: he gets less out of each bite.
    /// </summary>
    public static IReadOnlyList<Course> All { get; } =
    [
        new("Breakfast", BreakfastTable.Build) { Boss = Boss.Cat, BossHp = 350, IsTutorial = true },
        new("Toy Room", ToyRoom.Build) { Boss = Boss.Teddy, BossHp = 800, Seconds = 39 },
        new("Farm", Farm.Build) { Boss = Boss.Boar, BossHp = 940, Seconds = 36 },
        new("Sweet Shop", SweetShop.Build) { Seconds = 38 },
        new("Quay", Quay.Build) { Boss = Boss.Kraken, BossHp = 860, Seconds = 36 },
        new("Picnic", Picnic.Build) { Boss = Boss.Cat, BossHp = 850, Seconds = 37 },
        new("Toy Town", ToyTown.Build) { Boss = Boss.Teddy, BossHp = 880, Seconds = 40 },
        new("Hoard", Hoard.Build) { Boss = Boss.Dragon, BossHp = 840, Seconds = 36 },
    ];

    public static MunchSwellConfig Config() => new()
    {
        _levelConfigs = [.. All.Select(LevelOf)], _timeAdRewardSeconds = 15, _timeIncreasePerTimeLevel = 3, _timeIncreasePerSkinLevel = 1,
        _menuAdBoostCoinAmount = 100,
        _menuAdBoostSpeedMultiplier = .3f, _menuAdBoostSize = 2, _expLevelPowEffect = 1.08f,
        _sizeUpgradeCosts = [20, 30, 45, 60, 80, 105],
        _timeUpgradeCosts = [15, 25, 35, 50, 65, 85, 110, 140, 175], _expUpgradeCosts = [15, 25, 40, 55, 75, 95, 120, 150, 190],
        _skinConfigs = Wardrobe.All, _bossRoom = Arena.Template,
    };

    private static MunchSwellLevelConfig LevelOf(Course course) => new()
    {
        _sceneId = course.Scene, _bossIcon = new(course.Boss?.Icon ?? "Gift"), _startPosition = Setting.Start, _disableBoss = course.Boss is null,
        _disableUpgrades = course.IsTutorial,
        _disableTimer = course.IsTutorial, _bossTemplate = course.Boss?.Template, _sizeFactor = SizeFactor, _sizeExperience = SizeExperience,
        _playerLevelSizePow = Growth,
        _massRelationToSizePow = MassPower, _sizeUpgradeCap = LargestStart, _timeUpgradeCap = 10, _expUpgradeCap = 10,
        _levelDuration = course.Seconds,
        _bossHp = course.BossHp,
        _minCoinReward = course.Coins.Least, _baseCoinReward = course.Coins.All, _bossKillReward = course.Coins.Boss,
        _levelExperienceRequirements = [.. Enumerable.Range(1, Steps)
            .Select(static level => (int)MathF.Round(FirstStep * MathF.Pow(StepGrowth, level)))],
    };
}

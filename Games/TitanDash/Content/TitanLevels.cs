/*
 * Gathers the tuning values and level list of the game into one configuration object. Config()
 * fills it in a single expression: Prices works out the two upgrade cost tables, TitanRoad.Through
 * wraps the hand-made stretches, and Random describes levels that only state how many middle
 * chunks they want. The chunks themselves come from TitanChunks.All, handed over in the same
 * object. Nothing is kept between calls, so each call yields a fresh configuration.
 */
namespace Quandrel.TitanDash.Content;

using static TitanDashStatic;

/// <summary>All numbers of the game, and its levels: three by hand, seven that are drawn with numbers of their own, then ever new ones.</summary>
internal static class TitanLevels
{
    /// <summary>So long one runs in rage.</summary>
    public const int RageSeconds = 5;

    /// <summary>
    /// Rage length comes from RageSeconds, so whoever reads the constant and whoever reads the
    /// configuration get the same number. Coins never fall along _levelConfigs, from 26 up to 34,
    /// and the three generated entries stay at 34; keep that in mind when inserting a level.
    /// </summary>
    public static TitanDashConfig Config() => new()
    {
        _playerBaseHp = 100, _playerBaseDamage = 10, _bossBaseHp = 100, _bossBaseDamage = 12, _scaleEffectOnStatsMultiplier = .3f,
        _bigBossAttackInterval = 1, _mediumBossAttackInterval = 1.8f, _smallBossAttackInterval = 2.5f, _bossSizeRatioForAttackInterval = .25f,
        _fightTempoIncrease = .15f, _fightTempoResetTime = 1.5f,
        _visualSizeMultiplier = .028f,
        _rageScoreReduceAmount = 3, _rageModeDuration = RageSeconds, _rageModeRadius = 6, _reviveImmortalityDuration = 2,
        _scoreMultiplierStep = .1, _defaultWallDistance = 13, _wallDistanceLevelEffect = 2, _softAndHardWallSeparation = 3,
        _defaultKickDistanceSteps = 27, _kickLevelEffect = 4,
        _kickLevelCosts = Prices(10, 1.45), _wallDistanceLevelCosts = Prices(15, 1.45), _rewardPerXLevels = 10,
        _levelConfigs =
        [
            new()
            {
                // The rows are put together as soon as Config() runs, but become scene objects
                // only inside the template's lambda, which calls Build on each stretch in the
                // order given here.
                _levelTemplate = TitanRoad.Through(Dream.Candy,
                    new Stretch(Color.Blue, Color.Orange).Row("..o..", ".oo..", ".oo..", "..*..", "...oo", "...oo", "..*..").Surprise()
                        .Row("oo..x", "oo..x", ".*..x", "x..oo", "x..oo"),
                    new Stretch(Color.Blue, Color.Orange).SizeGates(5, 1).Rest().Row("xx.oo", "x*.oo", "..*..").Rest()),
                _startingColor = Color.Blue, _bossSize = 13, _softCurrency = 26, _experience = 40, _maxRageScore = 12,
            },
            new()
            {
                _levelTemplate = TitanRoad.Through(Dream.Lagoon,
                    new Stretch(Color.Orange, Color.Blue).Row(".ooo.", "ooo..", "oo.xx", "oo.xx", ".*...").SizeGates(5, -1).Rest()
                        .Row("xx.oo", "xx.oo"),
                    new Stretch(Color.Orange, Color.Blue).Rest().Walls(1).Rest(2).Row("*.soo", "*..oo", "x.oo.", "xoo..", "oo*.x").Rest()),
                _startingColor = Color.Orange, _bossSize = 17, _softCurrency = 27, _experience = 41, _maxRageScore = 12,
            },
            new()
            {
                _levelTemplate = TitanRoad.Through(Dream.Apricot,
                    new Stretch(Color.Blue, Color.Orange).Row(".oo..", "oo..x", "oo..x", "oo.*.", "*....").SizeGates(5, -1).Rest(2)
                        .Row("..oo.", "x..oo", "x.*oo"),
                    new Stretch(Color.Blue, Color.Orange).Rest().Row(".*.oo", "x..oo").Rest().Board(-1).Rest().Row("..oo.", "oo.*x").Rest().Board(1)
                        .Rest().Row("oo.xx", ".oo.*", "x.oo.", "xx.oo").Rest().Walls(1).Rest(2).Row("*ooo*", "**o**").Rest()),
                _startingColor = Color.Blue, _bossSize = 18, _softCurrency = 28, _experience = 43, _maxRageScore = 16,
            },
            Random(Dream.Candy, Color.Orange, 2, 0, 29), Random(Dream.Midnight, Color.Green, 3, 0, 30), Random(Dream.Lagoon, Color.Blue, 4, 0, 30),
            Random(Dream.Apricot, Color.Orange, 4, 0, 31), Random(Dream.Candy, Color.Green, 4, 0, 32), Random(Dream.Midnight, Color.Blue, 4, 0, 33),
            Random(Dream.Lagoon, Color.Orange, 5, 0, 34),
        ],
        _generatedLevelConfigs =
        [
            Random(Dream.Midnight, Color.Blue, 5, 0, 34), Random(Dream.Apricot, Color.Orange, 5, 1, 34), Random(Dream.Candy, Color.Green, 6, 0, 34),
        ],
        _chunkTemplates = TitanChunks.All,
    };

    /// <summary>
    /// Passes no stretches to Through, so the template holds only start, end and what surrounds
    /// them. Unlike the hand-made levels it leaves _bossSize unset. Experience and rage score are
    /// the same for each such level; dream, colour, chunks and coins vary.
    /// </summary>
    private static TitanDashLevelConfig Random(Dream dream, Color start, int chunks, int variation, int coins) => new()
    {
        _levelTemplate = TitanRoad.Through(dream), _startingColor = start,
        _randomGenerated = true, _generatedMidChunkCount = chunks, _generatedMidChunkVariation = variation,
        _softCurrency = coins, _experience = 43, _maxRageScore = 20,
    };

    /// <summary>
    /// Twenty prices that grow geometrically, each rounded to a multiple of 5. With 10 and 1.45
    /// they begin 10, 15, 20, 30, 45: level 2 is 21.025, divided by 5 gives 4.205, rounds to 4 and
    /// becomes 20. A much larger growth could give sums too big for int.
    /// </summary>
    private static int[] Prices(double first, double growth) =>
        [.. Enumerable.Range(0, 20).Select(level => (int)Math.Round(first * Math.Pow(growth, level) / 5) * 5)];
}

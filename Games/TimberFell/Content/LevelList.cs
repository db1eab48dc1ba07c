/*
 * Holds the plans of the eight levels and makes from each the config that the game plays. Levels
 * reads Plans while it is initialised, and static fields are initialised in the order in which
 * they are written, so Plans must stay above it. The order of the plans is the order of the
 * levels. Nothing is built here: each config carries a function that hands its plan to
 * LevelBuilder.Build.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.PowerUp;

/// <summary>All levels in their order, from the first birches to the trees of the moon.</summary>
public static class LevelList
{
    /// <summary>
    /// These are the same for each level. What grows from level to level is the plan's Reward, from
    /// 20 to 320, which is paid as GameCurrency beside them.
    /// </summary>
    public const int CoinsOfHouse = 102, Experience = 135;

    /// <summary>
    /// Trees are known to saves by number, so a grove that is moved up, or whose Count changes,
    /// gives other numbers to the trees of the groves after it. A further grove at the end keeps
    /// the numbers, but changes the seed in LevelBuilder and so moves the trees. Mill and bench
    /// stand on opposite sides of the field in each plan, and the mill changes sides from one level
    /// to the next. Either may be the nearer one, as the path sorts them. Needed never falls from
    /// one level to the next: it goes from .5 to .75.
    /// </summary>
    public static readonly LevelPlan[] Plans =
    [
        new(Regions.Meadow)
        {
            // The groves give kind, x, z, radius and count: the first puts six birches within 1.9
            // of (-3.2, 3), or somewhat farther if they find no room. With 6, 6, 3 and 5 there are
            // twenty trees besides the golden one. The things give x, z, turn, size and solid
            // radius: the bushes leave the last at 0 and bar nobody, while the campfire keeps
            // people .5 away. The mill is on the right, so the friend stands to its left.
            Mill = new(2.7f, 0, 4.2f), Bench = new(-2.9f, 0, 8.4f), Gate = new(0.4f, 0, 13), Needed = 0.5f, Reward = 20,
            Groves = [new(TreeKind.Birch, -3.2f, 3, 1.9f, 6), new(TreeKind.Birch, 4.4f, 9.2f, 2, 6), new(TreeKind.Birch, -5.2f, 10.8f, 1.4f, 3),
                new(TreeKind.Birch, 5.3f, -0.8f, 1.6f, 5)],
            Golden = [new(PowerUpType.StrengthBoost, 1.2f, 7.9f)],
            Things = [new(Nature.Bush, 2.4f, -2.9f, 20, 1.1f), new(Nature.Campfire, -4.3f, -1.2f, 0, 0.9f, 0.5f),
                new(Nature.Rock, -5.9f, 6.6f, 30, 1.2f, 0.6f), new(Nature.Bush, 6.2f, 4.6f)],
        },
        new(Regions.Autumn)
        {
            Mill = new(-2.9f, 0, 3.6f), Bench = new(3.1f, 0, 7.4f), Gate = new(-0.6f, 0, 14), Needed = 0.55f, Reward = 40,
            Groves =
            [
                new(TreeKind.Birch, 3.4f, 2.4f, 1.9f, 6), new(TreeKind.Pine, -4.6f, 8.6f, 1.9f, 6), new(TreeKind.Birch, -4.9f, -1.4f, 1.7f, 5),
                new(TreeKind.Pine, 4.6f, 11.4f, 1.6f, 5),
                new(TreeKind.Birch, -1.4f, 10.4f, 1, 2),
            ],
            Golden = [new(PowerUpType.SpeedBoost, -5.8f, 12.4f)],
            Things = [new(Garden.Pumpkin, 1.6f, 5.4f, 20, 1.2f), new(Garden.Pumpkin, 1.1f, 5.9f, 70, 0.8f),
                new(Garden.Pumpkin, -6.3f, 5.2f, 40, 1.4f, 0.4f), new(Nature.Rock, 6.2f, 5, 10, 1.1f, 0.6f)],
        },
        new(Regions.Shore)
        {
            Mill = new(2.9f, 0, 5.2f), Bench = new(-3, 0, 4.8f), Gate = new(0.2f, 0, 13.4f), Needed = 0.6f, Reward = 60,
            Groves =
            [
                new(TreeKind.Palm, -4.3f, 0.6f, 1.7f, 5), new(TreeKind.Birch, 4.2f, 0.4f, 1.8f, 6), new(TreeKind.Palm, 4.7f, 9.8f, 1.8f, 6),
                new(TreeKind.Birch, -4.4f, 9.4f, 1.8f, 6),
                new(TreeKind.Palm, 0.4f, 9.4f, 1, 2),
            ],
            Golden = [new(PowerUpType.SpeedBoost, -5.9f, 11.9f), new(PowerUpType.StrengthBoost, 5.8f, 12)],
            Things = [new(Harbour.Barrel, 6.2f, 3.4f, 0, 1, 0.35f), new(Harbour.Crate, 6.3f, 4.4f, 20, 0.9f, 0.45f),
                new(Harbour.Crate, -5.2f, 5.4f, 50, 1, 0.45f), new(Nature.Rock, -6.1f, 6.8f, 0, 1, 0.6f)],
        },
        new(Regions.Blossom)
        {
            Mill = new(-2.8f, 0, 6.4f), Bench = new(3, 0, 3.8f), Gate = new(0.6f, 0, 14.6f), Needed = 0.6f, Reward = 90,
            Groves =
            [
                new(TreeKind.Birch, -3.8f, 1.6f, 1.8f, 6), new(TreeKind.Cherry, 4.4f, 8.4f, 1.9f, 6), new(TreeKind.Cherry, -4.4f, 11.2f, 1.9f, 6),
                new(TreeKind.Birch, 4.9f, -1.6f, 1.7f, 5),
                new(TreeKind.Cherry, 4.3f, 12.6f, 1.2f, 3),
            ],
            Golden = [new(PowerUpType.StrengthBoost, -1.9f, 9.8f)],
            Things = [new(Landmarks.Fountain, 0.3f, 7.4f, 0, 0.62f, 0.75f), new(Nature.Bush, -6.2f, 4.2f), new(Nature.Bush, 6.2f, 5.4f, 80, 1.1f),
                new(Nature.Rock, -6, -2.6f, 0, 1, 0.6f)],
        },
        new(Regions.Winter)
        {
            Mill = new(3, 0, 4), Bench = new(-2.9f, 0, 6), Gate = new(-0.4f, 0, 14.6f), Needed = 0.65f, Reward = 130,
            Groves =
            [
                new(TreeKind.Pine, -3.8f, 1.2f, 1.8f, 6), new(TreeKind.Pine, 4.5f, 8.8f, 2, 7), new(TreeKind.Birch, -4.6f, 10.6f, 1.9f, 6),
                new(TreeKind.Pine, 4.9f, -1.6f, 1.6f, 5),
                new(TreeKind.Cherry, 0.8f, 10.2f, 1.3f, 3),
            ],
            Golden = [new(PowerUpType.SpeedBoost, 5.9f, 12.8f), new(PowerUpType.StrengthBoost, -6, 4)],
            Things = [new(Nature.Campfire, 0.2f, 7, 0, 1, 0.6f), new(Timber.Snowdrift, 1.4f, 7.7f, 60, 1.2f),
                new(Nature.Rock, -6.1f, -1.8f, 0, 1.3f, 0.7f), new(Nature.Crystal, 6.3f, 3.6f, 0, 1, 0.4f)],
        },
        new(Regions.Harvest)
        {
            Mill = new(-3, 0, 4.4f), Bench = new(2.8f, 0, 9.6f), Gate = new(-0.2f, 0, 15), Needed = 0.7f, Reward = 180,
            Groves =
            [
                new(TreeKind.Birch, 3.7f, 1.8f, 1.9f, 6), new(TreeKind.Cherry, 4.8f, 6, 1.5f, 5), new(TreeKind.Palm, -4.6f, 9.2f, 1.9f, 6),
                new(TreeKind.Cherry, -4.7f, 12.6f, 1.6f, 5),
                new(TreeKind.Birch, -5, -1.6f, 1.6f, 5), new(TreeKind.Palm, 5.2f, 12.8f, 1.3f, 3),
            ],
            Golden = [new(PowerUpType.StrengthBoost, -0.6f, 11)],
            Things = [new(Garden.Pumpkin, 0.9f, 6.6f, 0, 1.4f, 0.4f), new(Garden.Pumpkin, 0.3f, 7.2f, 60), new(Nature.Bush, 6.1f, 9.4f, 20, 1.1f),
                new(Nature.Rock, -6.2f, 6, 0, 1, 0.6f)],
        },
        new(Regions.Hollow)
        {
            Mill = new(2.9f, 0, 6), Bench = new(-2.9f, 0, 3.6f), Gate = new(0.5f, 0, 15.2f), Needed = 0.7f, Reward = 240,
            Groves =
            [
                new(TreeKind.Pine, 4.2f, 1.2f, 1.9f, 7), new(TreeKind.Moonwood, -4.5f, 8.4f, 1.8f, 6), new(TreeKind.Pine, 4.7f, 10.6f, 1.9f, 7),
                new(TreeKind.Moonwood, -4.4f, 12.8f, 1.6f, 5),
                new(TreeKind.Pine, -5, -1.8f, 1.6f, 5), new(TreeKind.Moonwood, 0.6f, 10.4f, 1, 2),
            ],
            Golden = [new(PowerUpType.SpeedBoost, 6, 13.6f), new(PowerUpType.StrengthBoost, -6.1f, 5.6f)],
            Things = [new(Nature.Mushroom, -0.4f, 6.6f, 0, 5, 0.45f), new(Nature.Mushroom, 0.5f, 7.2f, 70, 3.4f, 0.3f),
                new(Nature.Mushroom, 6.2f, 4.4f, 20, 6, 0.5f), new(Nature.Mushroom, -6.3f, 1.6f, 120, 5.4f, 0.5f)],
        },
        new(Regions.Moonlight)
        {
            Mill = new(-2.9f, 0, 5), Bench = new(3, 0, 7), Gate = new(0, 0, 16), Needed = 0.75f, Reward = 320,
            Groves =
            [
                new(TreeKind.Moonwood, 3.9f, 2, 1.9f, 7), new(TreeKind.Pine, -4.6f, 9.8f, 1.9f, 7), new(TreeKind.Moonwood, 4.6f, 11.6f, 2, 7),
                new(TreeKind.Moonwood, -4.6f, 13.4f, 1.6f, 5),
                new(TreeKind.Cherry, -5, -1.2f, 1.7f, 5), new(TreeKind.Cherry, 0.2f, 11.2f, 1.4f, 4),
            ],
            Golden = [new(PowerUpType.StrengthBoost, 6, 14.6f), new(PowerUpType.SpeedBoost, -6.1f, 6.4f), new(PowerUpType.StrengthBoost, 0.2f, 8.6f)],
            Things = [new(Nature.Crystal, -1, 7.2f, 0, 1.5f, 0.5f), new(Nature.Crystal, 6.2f, 4.8f, 50, 1.8f, 0.6f),
                new(Nature.Crystal, -6.2f, 2.6f, 90, 1.6f, 0.6f), new(Nature.Rock, 6.1f, -2.8f, 0, 1.2f, 0.6f)],
        },
    ];

    /// <summary>
    /// Both the config and its template are given as functions, so that a level can wait to be
    /// built until it is asked for. The inner one holds on to its plan, and as LevelBuilder draws
    /// from fixed seeds, asking again gives trees in the same places. The array is filled once,
    /// from Plans as it is at that moment; a plan put into Plans later would not appear here.
    /// </summary>
    public static readonly LevelCollectionConfig Levels = new()
    {
        _strengthUpdateInterval = 3,        // so that whoever becomes stronger feels it for some levels
        _levels = [.. Plans.Select(static plan => new AssetReference<LevelConfig>(() => new LevelConfig
        {
            _levelTemplate = new(() => LevelBuilder.Build(plan)),
            _levelRewards = new() { SoftCurrency = CoinsOfHouse, ExperienceAmount = Experience, GameCurrency = plan.Reward },
            _completionFactor = plan.Needed,
        }))],
    };
}

namespace Quandrel.SquadDrop.Content;

/// <summary>What a kind of fighter costs, and what he can do for it.</summary>
/// <param name="Speed">Units a second.</param>
/// <param name="Begin">Seconds until a blow lands.</param>
/// <param name="Rest">Seconds until he thinks of the next one.</param>
/// <param name="Width">How near others come to his middle.</param>
internal sealed record Skills(int Cost, float Health, float Damage, float Speed, float Sight, float Reach, float Begin,
    float Rest, float Width = .46f)
{
    private static readonly Skills[] All =
    [
        new(3, 7, .9f, 2.2f, 3, 1.35f, TroopClips.PunchLands, .45f),
        new(5, 20, 1.5f, 1.35f, 3, 1.45f, TroopClips.SwingLands, .75f),
        new(8, 6, 3.4f, 1.15f, 5.6f, 5, TroopClips.ShotLeaves, .4f),
        new(12, 10, 5.5f, 1, 5, 4.6f, TroopClips.ThrowLeaves, 2.2f),
        new(22, 60, 13, .75f, 3.2f, 1.95f, TroopClips.SmashLands, 2.1f, .7f),
    ];

    /// <summary>Against whom each of them is sent, in their order.</summary>
    private static readonly Troop[][] Prey = [[Troop.Archer], [Troop.Runner], [Troop.Fighter, Troop.Giant], [Troop.Fighter], [Troop.Fighter]];

    public static Troop[] PreyOf(Troop troop) => Prey[(int)troop];

    private static readonly string[] Names = ["Runner", "Fighter", "Archer", "Thrower", "Giant"];

    /// <summary>As the player reads it.</summary>
    public static string NameOf(Troop troop) => Names[(int)troop];

    /// <summary>The same in the middle of a sentence.</summary>
    public static string ManyOf(Troop troop) => NameOf(troop).ToLowerInvariant() + "s";

    public static Skills Of(Troop troop) => All[(int)troop];
}

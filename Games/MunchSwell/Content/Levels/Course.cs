namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>A level as it is laid out.</summary>
internal sealed record Course(string Name, Func<IEnumerable<SceneObject>> Build)
{
    public string Scene => "MunchSwell/" + Name;

    /// <summary>None in a bonus level.</summary>
    public Boss? Boss { get; init; }

    /// <summary>How much experience the boss takes, and how long one may eat.</summary>
    public int BossHp { get; init; }
    public int Seconds { get; init; } = 60;

    public bool IsTutorial { get; init; }

    /// <summary>Coins for nothing, for all, and for the boss on top of it.</summary>
    public (int Least, int All, int Boss) Coins { get; init; } = (10, 60, 40);
}

namespace Quandrel.Playtest;

/// <summary>
/// Says of a game's battles who wins them: whoever knows what he does, and not who sleeps. A class of its own for each game, found by its type;
/// <c>./playtest contests</c> holds them all.
/// </summary>
public abstract class Contest
{
    /// <summary>So many times each battle is fought, with another seed each time.</summary>
    public const int Rounds = 12;

    public abstract IEnumerable<Claim> Claims { get; }
}

/// <summary>Of a dozen battles, this player wins so many.</summary>
/// <param name="Wins">Fights one battle, in a world of its own, with the chance that the seed brings.</param>
public sealed record Claim(string Battle, string Who, Func<int, bool> Wins, int Least, int Most)
{
    public bool Holds(int wins) => wins >= Least && wins <= Most;
}

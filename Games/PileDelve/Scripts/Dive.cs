namespace Quandrel.PileDelve;

/// <summary>How a level was played.</summary>
/// <param name="Boosts">How often the ball caught fire.</param>
/// <param name="Rescues">How often it was let go at the last moment, with something hard below it.</param>
/// <param name="IsBurntOut">Whether the ball last hit something hard because its fire had just gone out.</param>
public readonly record struct Dive(int Boosts, int Rescues, bool IsBurntOut = false)
{
    /// <summary>On fire and without a scratch.</summary>
    public bool IsPerfect => Boosts > 0 && Rescues == 0;
}

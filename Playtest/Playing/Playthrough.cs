namespace Quandrel.Playtest;

/// <summary>
/// A script that plays the real game as a person would. A class of its own, found by its type and started by its name:
/// <c>./playtest NAME</c>.
/// </summary>
public abstract class Playthrough
{
    /// <summary>Every play-through begins at this moment, unless it wants another.</summary>
    public virtual DateTime Begins => new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    public virtual int Seed => 1;

    /// <summary>Puts up what is played. That is the whole game, as it starts for a new player.</summary>
    public virtual Task Start(CancellationToken ct) => Desktop.GameStart.Begin(ct);

    public abstract Task Play(Player player);
}

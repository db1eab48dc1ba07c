namespace Quandrel.Shared.Rounds;

/// <summary>Pays what players win.</summary>
public interface IPrizeController
{
    /// <summary>Stores all of it at once, so that nobody loses anything by leaving early. The answer shows it.</summary>
    Winnings Pay(Prize prize);
}

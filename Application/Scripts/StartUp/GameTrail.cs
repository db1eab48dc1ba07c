namespace Quandrel.Application.StartUp;

using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>The last steps of the player's way from game to game, since the window was opened.</summary>
public sealed class GameTrail
{
    private Option<GameId> current;

    /// <summary>What he has just left.</summary>
    public Option<GameId> Last { get; private set; }

    /// <summary>From where he went there.</summary>
    public Option<GameId> BeforeLast { get; private set; }

    /// <summary>Guests came to his house when he was there last.</summary>
    public bool HasGuests { get; set; }

    public void Note(GameId game) => (BeforeLast, Last, current) = (Last, current, new(game));
}

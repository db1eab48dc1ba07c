namespace Quandrel.Application.SaveState.Chests;

using Quandrel.Utils;

/// <summary>The link that led the player to the game.</summary>
public interface IDeferredDeeplinkSaveState
{
    bool HasBeenEvaluated { get; }
    Option<string> DeeplinkURI { get; }
}

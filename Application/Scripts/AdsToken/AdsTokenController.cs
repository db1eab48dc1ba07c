/*
 * Counts tokens per id by reading the current save state, and changes them through commands,
 * keeping no copy of its own.
 */
namespace Quandrel.Application.AdsToken;

using Quandrel.Application.AdsToken.SaveState;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Keeps the counts in the save.</summary>
public sealed class AdsTokenController(ISaveStateController saveStateController) : IAdsTokenController
{
    public int GetTokenCountWithEnoughProgressFor(string id) => saveStateController.HasEnoughProgressToWatchAds() ? GetTokenCountFor(id) : 0;

    /// <summary>
    /// Gives 0 when the save has no token record yet, or none for this id.
    /// </summary>
    public int GetTokenCountFor(string id) =>
        saveStateController.GetCurrentState().AdsTokenSaveState.FlatMap(static record => record.AdTokens)
            .Match(tokens => tokens.GetValueOrDefault(id), static () => 0);

    public bool TryAddToken(string id, int max)
    {
        // With a max of 3, a count of 2 may still grow and a count of 3 is refused; the save is
        // then left untouched.
        if (GetTokenCountFor(id) >= max) return false;
        saveStateController.ModifyState(new AddAdTokenSaveStateCommand(id), SerializationTime.NextFrame);
        return true;
    }

    public bool TryUseToken(string id)
    {
        // Checked before the command, so a count never drops below zero here. Progress is not
        // asked about.
        if (GetTokenCountFor(id) <= 0) return false;
        saveStateController.ModifyState(new UseAdTokensSaveStateCommand(id), SerializationTime.NextFrame);
        return true;
    }
}

/*
 * Raises one upgrade's count in the save record's token dictionary by one, with no upper limit
 * applied here.
 */
namespace Quandrel.Application.AdsToken.SaveState;

using Quandrel.Application.SaveState.AdsToken;

/// <summary>Adds one token to an upgrade.</summary>
public sealed class AddAdTokenSaveStateCommand(string id) : AdsTokenSaveStateCommand
{
    protected override void Execute(AdsTokenSaveState record)
    {
        var tokens = record.AdTokens ??= [];
        // An id not yet in the dictionary counts as 0, so its first token stores 1.
        tokens[id] = tokens.GetValueOrDefault(id) + 1;
    }
}

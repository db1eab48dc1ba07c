namespace Quandrel.Application.AdsToken.SaveState;

using Quandrel.Application.SaveState.AdsToken;

/// <summary>Takes one token from an upgrade that holds any.</summary>
public sealed class UseAdTokensSaveStateCommand(string id) : AdsTokenSaveStateCommand
{
    protected override void Execute(AdsTokenSaveState record)
    {
        var tokens = record.AdTokens ??= [];
        if (tokens.GetValueOrDefault(id) > 0) tokens[id]--;
    }
}

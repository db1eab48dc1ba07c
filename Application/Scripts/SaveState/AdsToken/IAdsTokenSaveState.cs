namespace Quandrel.Application.SaveState.AdsToken;

using Quandrel.Utils;

/// <summary>Ad tokens held, by token.</summary>
public interface IAdsTokenSaveState
{
    Option<IReadOnlyDictionary<string, int>> AdTokens { get; }
}

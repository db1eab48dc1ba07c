namespace Quandrel.Application.DeferredDeepLink;

using System.Text.RegularExpressions;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Reads the game out of a link.</summary>
public static partial class DeferredDeepLinkHelper
{
    /// <summary>The identifier as it stands in the link; whether such a game exists is for the caller to ask.</summary>
    public static Option<GameId> TryParseGameIdFromDeepLink(string deepLink)
    {
        string id = Pattern.Match(deepLink).Groups["GameId"].Value;
        return string.IsNullOrWhiteSpace(id) ? default : new(new GameId(id));
    }

    [GeneratedRegex(@"nookhaven://games/{1}(?<GameId>[\w\s]+)")]
    private static partial Regex Pattern { get; }
}

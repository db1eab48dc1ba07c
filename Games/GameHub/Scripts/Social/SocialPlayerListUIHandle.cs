/*
 * Carries the rows and the highlight choice to the list's UI, and brings back the chosen friend as
 * its result.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Utils;

/// <summary>The list of friends; absent is closed without a choice.</summary>
public sealed class SocialPlayerListUIHandle(
    IEnumerable<SocialPlayerUIData> socialPlayerConfigs, bool shouldHighlightFirstPlayer, IHighlightController highlightController)
    : UIHandleWithResult<Option<ISocialPlayerConfig>>
{
    public override string AddressableKey => "GameHub/SocialPlayerListUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Copied once, so later changes to the given sequence do not reach the list that is shown.
    /// </summary>
    public IReadOnlyList<SocialPlayerUIData> SocialPlayerConfigs { get; } = [.. socialPlayerConfigs];
    public bool ShouldHighlightFirstPlayer { get; } = shouldHighlightFirstPlayer;
    public IHighlightController HighlightController { get; } = highlightController;
}

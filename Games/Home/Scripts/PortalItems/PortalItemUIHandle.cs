/*
 * Carries the list of games and the display options from the portal controller to the map screen,
 * and the player's actions back through ICallbacks.
 */
namespace Quandrel.Home.PortalItems;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The map of the games.</summary>
public sealed class PortalItemUIHandle(
    IEnumerable<PortalUIGameData> gameUnlocks, bool isScrollingEnabled, IGameInfoProvider gameInfoProvider, Option<GameId> highlightedGameId,
    PortalItemUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Home/PortalItemUI";

    public override bool IsBlockingLowerUI => true;

    public IEnumerable<PortalUIGameData> GameUnlocks { get; } = gameUnlocks;
    /// <summary>
    /// The portal controller turns this off while a game is highlighted.
    /// </summary>
    public bool IsScrollingEnabled { get; } = isScrollingEnabled;
    public IGameInfoProvider GameInfoProvider { get; } = gameInfoProvider;
    /// <summary>
    /// Empty when no game is to be pointed out.
    /// </summary>
    public Option<GameId> HighlightedGameId { get; } = highlightedGameId;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>What the player does on the map.</summary>
    public interface ICallbacks
    {
        void OnEnterButton(GameId gameToExitTo);

        void OnCloseButton();

        /// <summary>
        /// Gets the areas of the highlighted card once the screen idles.
        /// </summary>
        void OnRequestHighlight(IEnumerable<RectTransform> rectTransforms);
    }
}

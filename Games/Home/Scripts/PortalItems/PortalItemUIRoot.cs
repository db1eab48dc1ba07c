/*
 * Builds the map from the handle's games and reports the player's actions to its callbacks. Init
 * makes the cards for open games first and for locked ones after them, then scrolls towards the
 * last new one. Idle asks for the highlight, if there is one, and waits for the close button.
 */
namespace Quandrel.Home.PortalItems;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Lists the open games, then those that a level will open.</summary>
public sealed class PortalItemUIRoot : UIRoot<PortalItemUIHandle>
{
    public required Button _closeButton;

    public required ScrollView _scrollRect;
    public required Template<GameSelectionItemBehavior> _gameSelectionItemTemplate;

    /// <summary>Holds nothing but cards.</summary>
    public required RectTransform _gamesContainer;

    private Option<GameSelectionItemBehavior> _instanceToHighlight;

    protected override void Init()
    {
        _scrollRect.Vertical = UIHandle.IsScrollingEnabled;
        _closeButton.Clicked += UIHandle.Callbacks.OnCloseButton;
        GameSelectionItemBehavior? newest = null;
        int place = 0;
        foreach (var game in UIHandle.GameUnlocks.Where(IsOpen))
        {
            // A game without info gets no card and takes no place: if the second of three open
            // games has none, the others stand at 0 and 1.
            if (AddCard(game, place) is not { } card) continue;
            place++;
            card.GameSelect += OnGameSelect;
            // The last new game in the list wins.
            if (game.IsNew) newest = card;
            if (UIHandle.HighlightedGameId.Exists(id => id == game.GameId)) _instanceToHighlight = new(card);
        }

        // Locked cards get no GameSelect handler and are never the scroll target.
        foreach (var game in UIHandle.GameUnlocks.Where(static game => !IsOpen(game)))
            if (AddCard(game, place) is not null) place++;

        if (newest == null) return;
        _gamesContainer.Object.Get<LayoutGroup>()?.RebuildNow();        // there is nothing to scroll before the cards have their places
        // With five cards, the first gives 1 and the fourth 1 - 3/5 = .4. The cast matters, as
        // whole-number division would always give 0 here.
        _scrollRect.VerticalPosition = 1 - newest.Object.SiblingIndex / (float)_gamesContainer.Object.Children.Count;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        foreach (var card in _instanceToHighlight) UIHandle.Callbacks.OnRequestHighlight(card.HighlightRects);
        await Button.NextClick(ct, _closeButton);
    }

    protected override bool HandleAndroidBackButton()
    {
        // Takes the close button's path, so the callback runs and Idle ends.
        _closeButton.Click();
        return true;
    }

    /// <summary>
    /// A game without a requirement counts as open.
    /// </summary>
    private static bool IsOpen(PortalUIGameData game) => game.Requirement.Match(static requirement => requirement.Unlocked, static () => true);

    /// <summary>
    /// Returns null when the provider has no info for the game. A locked game shows "???" for its
    /// name and is not marked as new.
    /// </summary>
    private GameSelectionItemBehavior? AddCard(PortalUIGameData game, int place)
    {
        foreach (var info in UIHandle.GameInfoProvider.GetGameInfo(game.GameId))
        {
            bool isOpen = IsOpen(game);
            var card = _gameSelectionItemTemplate.Create(_gamesContainer.Object);
            card.Setup(
                game.Requirement.FlatMap(static requirement => requirement.LevelRequirement), isOpen ? info.DisplayName : "???", isOpen,
                isOpen && game.IsNew, info);
            card.Object.SiblingIndex = place;
            return card;
        }

        return null;
    }

    private void OnGameSelect(GameId gameId) => UIHandle.Callbacks.OnEnterButton(gameId);
}

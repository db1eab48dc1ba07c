namespace Quandrel.GameSelection.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Lists every game but itself: the chosen few on big buttons, the rest as cards in their order.</summary>
public sealed class GameSelectionUiRoot : UIRoot<GameSelectionUIHandle>
{
    public required Template<GameCard> _gameCardTemplate;
    public required SceneObject _gameCardParent;

    /// <summary>Games that a level will make the player's own, and all that says so. Until then they are there to be tried.</summary>
    public required SceneObject _trialCardParent, _trials;
    public required Label _trialsText;
    public required IReadOnlyList<BigGameButton> _bigGameButtons;

    /// <summary>Beside the only game of a new player: what it is good for. A hand taps on that game.</summary>
    public required Label _advice;
    public required SceneObject _adviceHand;

    /// <summary>A hand that taps on the home instead, when no game would let the player play.</summary>
    public required SceneObject _wayHome;
    public required ScrollView _list;

    /// <summary>A mark on the home's button that says what waits there.</summary>
    public required Label _callOfHome;

    /// <summary>On the house's button, for who played in one of its rooms.</summary>
    public required SceneObject _wayBackToHouse;

    public required Button _settingsButton;
    public required Transform _player;
    public required ModelView _pet;

    /// <summary>What the list shows first, if it lies below its foot.</summary>
    private GameCard? _cardInSight;

    public void GameCardClicked(GameId gameId) => UIHandle.SelectGame(gameId);

    protected override void Init()
    {
        _settingsButton.Clicked += UIHandle.Callbacks.OnSettingsButton;
        UIHandle.Callbacks.Dress(_player, DestroyToken).Forget();
        UIHandle.Callbacks.BringPet(_pet, DestroyToken).Forget();
        _callOfHome.Object.SetActive(UIHandle.CallOfHome.HasValue);
        foreach (string call in UIHandle.CallOfHome) _callOfHome.Text = call;
        // A place kept for a game that is not there would be a dead button.
        foreach (var button in _bigGameButtons) button.Object.SetActive(UIHandle.GameInfos.Any(info => info.GameId == button.GameId));
        foreach (var gameInfo in UIHandle.GameInfos)
        {
            if (gameInfo.GameId == CommonGameIds.GAME_SELECTION) continue;
            if (FindBigButton(gameInfo.GameId) is { } big) big.Button.Clicked += () => GameCardClicked(big.GameId);
            else AddCard(gameInfo, UIHandle.Standings[gameInfo.GameId]);
        }

        _wayBackToHouse.SetActive(UIHandle.HasGuestsWaiting);
        _trials.SetActive(_trialCardParent.Children.Count > 0);
        _trialsText.Text = $"Try them! You have level {UIHandle.Level.ToInvariantString()}, they need <sprite name=\"LevelStar\">";
        var advice = _advice.Object.Parent!;
        advice.SiblingIndex = _gameCardParent.Children.Count - 1;        // its hand lies over the card
        advice.SetActive(_gameCardParent.GetAllInChildren<GameCard>().Count() == 1);
        bool leadsHome = UIHandle.IsWantedAtHome || (UIHandle.CanBuyLand && advice.ActiveSelf);
        _adviceHand.SetActive(!leadsHome);
        _wayHome.SetActive(leadsHome);
        _advice.Text = leadsHome ? "Home first, then play on!" : UIHandle.HasEarned ? "Play on! Each new level brings another game." : "Start here! It brings coins for your garden.";
    }

    protected override Task Idle(CancellationToken ct)
    {
        if (_cardInSight != null && ((RectTransform)_cardInSight.Transform).ScreenRect is var card && card.Y < _list.Rect.ScreenRect.Y)
            _list.ScrollTo((RectTransform)_cardInSight.Transform);
        return Wait.Until(() => UIHandle.GameSelected, ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private void AddCard(IGameInfo gameInfo, GameStanding standing)
    {
        var card = _gameCardTemplate.Create(standing.IsOwn ? _gameCardParent : _trialCardParent);
        card.Show(standing);
        card.Set(gameInfo, this, DestroyToken).Forget();
        if (UIHandle.IsWantedAtHome) return;
        if (IsBackInList && UIHandle.LastGame.Is(gameInfo.GameId)) _cardInSight = card;
    }

    /// <summary>Whoever looked for a game further down goes on from there, unless something waits for him at the top.</summary>
    private bool IsBackInList => !UIHandle.CallOfHome.HasValue && !UIHandle.HasGuestsWaiting;

    private BigGameButton? FindBigButton(GameId gameId)
    {
        foreach (var button in _bigGameButtons)
            if (button != null && button.GameId == gameId) return button;
        return null;
    }
}

/*
 * Shows one game as a card on the map. Setup wires the button to GameSelect, sets the texts and
 * markers for an open or locked game and starts loading the banner. The banner arrives later and
 * stays loaded until the card is destroyed.
 */
namespace Quandrel.Home.PortalItems;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One game on the map: to enter, or the level that will open it.</summary>
public sealed class GameSelectionItemBehavior : Component
{
    /// <summary>Told of the game that the player chose.</summary>
    public delegate void GameSelectDelegate(GameId gameId);

    public required SceneObject _newMarker;
    public required SceneObject _newRim;

    /// <summary>Says that there is nothing to earn.</summary>
    public required SceneObject _funMarker;
    public required Image _bannerImage;
    public Rgba _bannerImageDisabledColor = new(90, 84, 140);
    public required SceneObject _levelUnlockContent;
    public required Label _unlockLevel;
    public required Label _unlockText;
    public required Label _gameTitle;
    public required Button _button;
    public required RectTransform[] _highlightRects;
    public required PeriodicalPunchScaleUITween _scaleTweenComponent;

    public event GameSelectDelegate? GameSelect;

    public IReadOnlyList<RectTransform> HighlightRects => _highlightRects;

    /// <summary>
    /// Meant for one call per card: each call adds another click handler, so a second one would
    /// raise GameSelect twice for one tap.
    /// </summary>
    public void Setup(Option<int> unlockLevelNumber, string gameTitle, bool isActive, bool isNew, IGameInfo gameInfo)
    {
        _button.Clicked += () => GameSelect?.Invoke(gameInfo.GameId);
        SetGameTitle(gameTitle);
        SetActiveState(isActive);
        SetRequiredLevelNumber(unlockLevelNumber);
        // Has to follow SetActiveState, since both set the rim and the last one wins. For an open
        // game that is not new, the rim goes on there and off again here.
        SetNew(isNew);
        _funMarker.SetActive(isActive && gameInfo.IsForFun);
        ShowBanner(gameInfo, DestroyToken).Forget();
    }

    /// <summary>
    /// Level 12 gives "Reach Lv.12 to Unlock"; an empty level leaves both labels as they are.
    /// </summary>
    public void SetRequiredLevelNumber(Option<int> levelNumber)
    {
        foreach (int level in levelNumber)
        {
            _unlockLevel.Text = level.ToInvariantString();
            _unlockText.Text = $"Reach Lv.{level.ToInvariantString()} to Unlock";
        }
    }

    public void SetGameTitle(string text) => _gameTitle.Text = text;

    public void SetActiveState(bool isActive)
    {
        _button.Interactable = isActive;
        _levelUnlockContent.SetActive(!isActive);
        _bannerImage.Colour = isActive ? Rgba.White : _bannerImageDisabledColor;
        _newRim.SetActive(isActive);
    }

    public void SetNew(bool isNew)
    {
        _scaleTweenComponent.Enabled = isNew;
        _newMarker.SetActive(isNew);
        _newRim.SetActive(isNew);
    }

    private async Task ShowBanner(IGameInfo gameInfo, CancellationToken ct)
    {
        var banner = await gameInfo.LoadGameBanner(ct);
        // The image goes on using the loaded picture, so the banner is disposed with the card,
        // whose destroy token this is, and not at the end of this method.
        ct.Register(banner.Dispose);
        foreach (var picture in banner.Asset) _bannerImage.Sprite = picture;
    }
}

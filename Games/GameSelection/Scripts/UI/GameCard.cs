namespace Quandrel.GameSelection.UI;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>One game among the others: title, icon, and a click away.</summary>
public sealed class GameCard : Component
{
    public required Button _button;
    public required Label _gameTitleText;
    public required Image _gameIconImage;
    public required SceneObject _newMarker;

    /// <summary>Tells that there are no coins to be had.</summary>
    public required SceneObject _funMarker;

    /// <summary>The level that makes the game the player's own, and a mark on the one that comes next.</summary>
    public required SceneObject _levelMarker, _nextMarker;
    public required Label _levelText;

    public void Show(GameStanding standing)
    {
        _newMarker.SetActive(standing.IsNew);
        _nextMarker.SetActive(standing.IsNext);
        _levelMarker.SetActive(!standing.IsOwn && standing.Level.HasValue);
        foreach (int level in standing.Level) _levelText.Text = level.ToInvariantString();
    }

    public async Task Set(IGameInfo gameInfo, GameSelectionUiRoot root, CancellationToken ct)
    {
        _button.Clicked += () => root.GameCardClicked(gameInfo.GameId);
        _gameTitleText.Text = gameInfo.DisplayName;
        _funMarker.SetActive(gameInfo.IsForFun);
        var icon = await gameInfo.LoadGameIcon(ct);
        ct.Register(icon.Dispose);
        foreach (var sprite in icon.Asset) _gameIconImage.Sprite = sprite;
    }
}

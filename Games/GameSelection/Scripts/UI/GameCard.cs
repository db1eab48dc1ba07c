namespace Quandrel.GameSelection.UI;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>One game among the others: title, icon, and a click away.</summary>
public sealed class GameCard : Component
{
    public required Button _button;
    public required Label _gameTitleText;
    public required Image _gameIconImage;

    public async Task Set(IGameInfo gameInfo, GameSelectionUiRoot root, CancellationToken ct)
    {
        _button.Clicked += () => root.GameCardClicked(gameInfo.GameId);
        _gameTitleText.Text = gameInfo.DisplayName;
        var icon = await gameInfo.LoadGameIcon(ct);
        ct.Register(icon.Dispose);
        foreach (var sprite in icon.Asset) _gameIconImage.Sprite = sprite;
    }
}

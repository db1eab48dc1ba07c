/*
 * Shows one game in the picker and reports when it is clicked. Setup fills the item and starts
 * loading the banner without waiting for it, so the name and button work before the picture is
 * there. WaitForSelection then turns the next click into the id of the game kept by Setup.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Sounds;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A game in the picker; one that stands in a room already is pale.</summary>
public sealed class GameSelectionUIItemBehaviour : Component
{
    private const float PaleAlpha = .5f, FadeTime = .3f;

    public required Button _selectionButton;
    public required Label _displayName;
    public required Image _banner;
    public required RectTransform _highlightRect;
    public required CanvasGroup _canvasGroup;
    public required SceneObject _alreadyPlacedMessage, _laterMessage, _titleBG;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _insertGameClip;

    private Option<IGameInfo> _gameInfo;

    public RectTransform HighlightRect => _highlightRect;

    public void Setup(IGameInfo gameInfo, bool isAssigned)
    {
        _canvasGroup.Alpha = isAssigned ? PaleAlpha : 1;
        _alreadyPlacedMessage.SetActive(isAssigned);
        _titleBG.SetActive(!isAssigned);
        _gameInfo = gameInfo.ToOption();
        _displayName.Text = gameInfo.DisplayName;
        SetupGameBanner(gameInfo, DestroyToken).Forget();
        // Adds a handler on each call, so Setup belongs once to each item; a second call would
        // play the sound twice.
        _selectionButton.Clicked += () => _soundGenerator.Play(_insertGameClip);
    }

    public async Task<GameId> WaitForSelection(CancellationToken ct)
    {
        await Button.NextClick(ct, _selectionButton);
        // The hub's own id stands for an item that was never set up.
        return _gameInfo.Match(static info => info.GameId, static () => CommonGameIds.GAME_HUB);
    }

    private async Task SetupGameBanner(IGameInfo gameInfo, CancellationToken ct)
    {
        // Transparent until the sprite has come, so no blank picture shows; if the asset is empty
        // it stays so.
        _banner.Colour = Rgba.White with { A = 0 };
        var banner = await gameInfo.LoadGameBanner(ct);
        // The banner is released when the item is destroyed. If that happened during the load,
        // Register runs Dispose at once.
        ct.Register(banner.Dispose);
        foreach (var sprite in banner.Asset)
        {
            _banner.Sprite = sprite;
            _banner.TweenFade(1, FadeTime);
        }
    }
}

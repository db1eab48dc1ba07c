namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Highlight;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <inheritdoc cref="GameSelectionUIHandle"/>
public sealed class GameSelectionUIRoot : UIRootWithResult<GameSelectionUIHandle, GameSelectionUIResult>
{
    public required Template<GameSelectionUIItemBehaviour> _itemTemplate;
    public required SceneObject _itemContainer;
    public required Button _closeButton, _showMeButton;
    public required SceneObject _versionWithoutGames;

    /// <summary>Says to whoever chooses for the first time that he can't go wrong.</summary>
    public required SceneObject _promise;

    /// <summary>All that can be chosen from.</summary>
    public required RectTransform _shelf;

    private readonly List<GameSelectionUIItemBehaviour> _availableItems = [], _assignedItems = [];

    protected override void Init()
    {
        foreach (var game in UIHandle.AvailableGames) _availableItems.Add(CreateItem(game, isAssigned: false));
        foreach (var game in UIHandle.AssignedGames) _assignedItems.Add(CreateItem(game, isAssigned: true));
        _versionWithoutGames.SetActive(_availableItems.Count == 0);
        _closeButton.Object.SetActive(!IsFirstChoice);
        _showMeButton.Object.SetActive(!IsFirstChoice);
        _promise.SetActive(IsFirstChoice);
    }

    /// <summary>Then something has to be chosen. The finger shows how; which one is the player's own affair.</summary>
    private bool IsFirstChoice => UIHandle.ForceFirstGame && _availableItems.Count > 0;

    protected override async Task<GameSelectionUIResult> IdleWithResult(CancellationToken ct)
    {
        if (IsFirstChoice)
            UIHandle.HighlightController.Highlight(
                DestroyToken, new HighlightArea(_availableItems[0].HighlightRect, useTapIndicator: true),
                new HighlightArea(_shelf, useTapIndicator: false)).Forget();
        var clicked = await Button.NextClick(ct, [.. _availableItems.Select(static item => item.SelectionButton), _closeButton, _showMeButton]);
        UIHandle.HighlightController.RemoveHighlight();
        foreach (var item in _availableItems.FirstAsOption(item => item.SelectionButton == clicked))
            return new(GameSelectionUIResultType.SelectGame, new(item.GameId));
        return new(clicked == _showMeButton ? GameSelectionUIResultType.ShowMe : GameSelectionUIResultType.Close, default);
    }

    /// <summary>The picker keeps the key also where a lesson wants a game to be chosen.</summary>
    protected override bool HandleAndroidBackButton()
    {
        _closeButton.ClickIfInReach();
        return true;
    }

    private GameSelectionUIItemBehaviour CreateItem(IGameInfo game, bool isAssigned)
    {
        var item = _itemTemplate.Create(_itemContainer);
        item.Setup(game, isAssigned);
        return item;
    }
}

/*
 * Lets the player pick a game, close the picker or ask for more games, and returns which of these
 * came first. Init builds the items, free games before those already placed, and IdleWithResult
 * races the clicks. Only _availableItems take part in the race, so a click on a placed game does
 * not end it. IsFirstChoice reads that list too and is valid only once Init has filled it.
 */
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
    public required Label _title;

    private readonly List<GameSelectionUIItemBehaviour> _availableItems = [], _assignedItems = [];

    protected override void Init()
    {
        foreach (var game in UIHandle.AvailableGames) _availableItems.Add(CreateItem(game, isAssigned: false));
        foreach (var game in UIHandle.AssignedGames) _assignedItems.Add(CreateItem(game, isAssigned: true));
        // Depends on free games alone: the notice also shows when every game already stands in a
        // room.
        _versionWithoutGames.SetActive(_availableItems.Count == 0);
        if (!IsFirstChoice) return;
        _title.Text = "Put it in!";     // there is nothing to choose yet
        // Starts at 1 to leave the first game unmarked: of three games, the second and third get
        // the message.
        for (int i = 1; i < _availableItems.Count; i++) _availableItems[i]._laterMessage.SetActive(true);
    }

    /// <summary>A lesson points at the first game.</summary>
    private bool IsFirstChoice => UIHandle.ForceFirstGame && _availableItems.Count > 0;

    protected override async Task<GameSelectionUIResult> IdleWithResult(CancellationToken ct)
    {
        if (IsFirstChoice)
            UIHandle.HighlightController.Highlight(DestroyToken, new HighlightArea(_availableItems[0].HighlightRect, useTapIndicator: true)).Forget();
        // Close is the starting value, so the way of the close button only has to finish; the
        // other ways replace it after their click.
        var result = new GameSelectionUIResult(GameSelectionUIResultType.Close, default);
        Func<CancellationToken, Task>[] ways =
        [
            .. _availableItems.Select<GameSelectionUIItemBehaviour, Func<CancellationToken, Task>>(item => async token =>
                result = new(GameSelectionUIResultType.SelectGame, new(await item.WaitForSelection(token)))),
            token => Button.NextClick(token, _closeButton),
            async token =>
            {
                await Button.NextClick(token, _showMeButton);
                result = new(GameSelectionUIResultType.ShowMe, default);
            },
        ];
        // The first click to come ends the race, and the result is read only afterwards, when the
        // winner has written it.
        await Wait.Race(ct, ways);
        UIHandle.HighlightController.RemoveHighlight();
        return result;
    }

    /// <summary>The picker keeps the key also where a lesson wants a game to be chosen.</summary>
    protected override bool HandleAndroidBackButton()
    {
        // The back key goes through the button itself, so it closes by the same way in the race.
        // True is returned even if the button is out of reach, and the press then does nothing.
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

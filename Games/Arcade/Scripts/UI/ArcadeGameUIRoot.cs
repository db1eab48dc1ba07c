namespace Quandrel.Arcade.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>
/// A key back, and one to begin again for games that have no end of their own. That one comes to the middle when nothing is left to play.
/// </summary>
public sealed class ArcadeGameUIRoot : UIRoot<ArcadeGameUIHandle>
{
    public required Button _backButton, _againButton, _endButton;

    protected override void Init()
    {
        var visit = UIHandle.Visit;
        _backButton.Clicked += visit.Leave;
        _againButton.Clicked += visit.BeginAgain;
        _endButton.Clicked += visit.BeginAgain;
        visit.Game.CombineLatest(visit.IsOverChanges, static (game, isOver) => (game is { HasOwnEnd: false }, isOver)).Subscribe(state =>
        {
            var (canBeginAgain, isOver) = state;
            _againButton.Object.SetActive(canBeginAgain && !isOver);
            _endButton.Object.SetActive(canBeginAgain && isOver);
        }).RegisterTo(DestroyToken);
        // Whoever has lost may leave by the key that he knows, though an end screen lies over the game.
        var canvas = Object.Require<Canvas>();
        visit.Game.Subscribe(game => (canvas.Band, canvas.SortOrder) = game is null ? (CanvasBand.Hud, 0) : (CanvasBand.Screen, 1))
            .RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton()
    {
        UIHandle.Visit.Leave();
        return true;
    }
}

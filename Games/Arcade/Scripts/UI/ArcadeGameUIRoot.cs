namespace Quandrel.Arcade.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>
/// A key back, and one to begin again for games that have no end of their own. That one comes to the middle when nothing is left to play.
/// </summary>
public sealed class ArcadeGameUIRoot : UIRoot<ArcadeGameUIHandle>
{
    /// <summary>Whoever presses twice wants to get out of the game, not of the tree to which the first press has just led.</summary>
    private const float SecondPress = .8f;

    public required Button _backButton, _againButton, _endButton;

    private float _backSince = float.MinValue;

    protected override void Init()
    {
        var visit = UIHandle.Visit;
        _backButton.Clicked += Leave;
        visit.Game.Pairwise().Where(static change => change.Previous is not null && change.Current is null)
            .Subscribe(_ => _backSince = Clock.RealTime).RegisterTo(DestroyToken);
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
        Leave();
        return true;
    }

    private void Leave()
    {
        if (Clock.RealTime > _backSince + SecondPress) UIHandle.Visit.Leave();
    }
}

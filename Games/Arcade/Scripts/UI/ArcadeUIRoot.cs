/*
 * Fills shelves with toys and waits for a choice. A toy and both ways back end in UIHandle.Choose,
 * which keeps the first call only and sets IsDone; that lets Idle finish.
 */
namespace Quandrel.Arcade.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A shelf with one toy for each game.</summary>
public sealed class ArcadeUIRoot : UIRoot<ArcadeUIHandle>
{
    public required Template<ArcadeShelf> _shelfTemplate;
    public required SceneObject _shelfParent;
    public required Button _backButton;

    /// <summary>So many shelves are there at least, however few the toys.</summary>
    public int _leastShelves = 4;

    protected override void Init()
    {
        _backButton.Clicked += () => UIHandle.Choose(null);
        var games = UIHandle.Games;
        // Places advance i, not shelves, so a shelf needs at least one place. With 5 games and 3
        // places a shelf, two shelves take the games and two empty ones follow to reach 4.
        for (int i = 0; i < games.Count || _shelfParent.Children.Count < _leastShelves;)
        {
            var shelf = _shelfTemplate.Create(_shelfParent);
            foreach (var place in shelf._places)
            {
                ArcadeGame? game = i < games.Count ? games[i] : null;
                place.Set(game, i++, UIHandle.Choose);
            }
        }
    }

    protected override Task Idle(CancellationToken ct) => Wait.Until(() => UIHandle.IsDone, ct);

    protected override bool HandleAndroidBackButton()
    {
        UIHandle.Choose(null);
        return true;
    }
}

namespace Quandrel.Arcade.UI;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A place on a shelf, with the toy and the name of one game.</summary>
public sealed class ArcadeToy : Component
{
    public required Button _button;
    public required ModelView _toy;
    public required Label _name;

    /// <summary>No game: the place stays free.</summary>
    /// <param name="number">Counted from the first shelf.</param>
    public void Set(ArcadeGame? game, int number, Action<ArcadeGame> choose)
    {
        Object.SetActive(game is not null);
        if (game is null) return;
        Object.Name = game.Name;
        _name.Text = game.Name;
        var toy = game.Toy.Create(_toy.Stage);
        toy.SetLayer(ModelView.UiLayer);
        _button.Clicked += () => choose(game);
    }
}

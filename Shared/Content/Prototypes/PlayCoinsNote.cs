namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Tells a winner, once, why the coins of this game are not in his purse, and where he wins gold: at the foot of the picture, where it hides nobody.
/// </summary>
internal sealed class PlayCoinsNote : Component
{
    private const string Topic = "Play coins";

    public required SceneObject Card { get; init; }

    public static SceneObject Build()
    {
        var card = new SceneObject("Card", RectTransform.Fill())
        {
            Looks.Card(36, 8), Widgets.Icon(RectTransform.At(Anchor.Left, 22, 1, 72, 72), PrototypeScreens.PlayCoin),
            Widgets.Text(RectTransform.Fill(112, 8, 20, 8), "Green coins are the points of this level.\nGold comes from games with chests!",
                Theme.Plain(33, TextAlign.Left)),
        };
        return new("Play Coins Note", RectTransform.At(Anchor.Bottom, 0, 12, 760, 96)) { new PlayCoinsNote { Card = card }, card };
    }

    protected override void OnEnabled()
    {
        Card.SetActive(GenericCoinUI.Exists(out var coins) && coins.CoinCount > 0 && Told.Note(Topic));
    }
}

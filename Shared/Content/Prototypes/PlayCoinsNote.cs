namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells a winner, once, why the coins of this game are not in his purse, and where he wins gold.</summary>
internal sealed class PlayCoinsNote : Component
{
    private const string Topic = "Play coins";

    public required SceneObject Card { get; init; }

    public static SceneObject Build(float fromBottom)
    {
        var card = new SceneObject("Card", RectTransform.Fill())
        {
            Looks.Card(44, 8), Widgets.Icon(RectTransform.At(Anchor.Left, 26, 2, 96, 96), PrototypeScreens.PlayCoin),
            Widgets.Text(RectTransform.Fill(136, 14, 30, 14), "Green coins are the points of this level.\nGold comes from games with chests!",
                Theme.Plain(40, TextAlign.Left)),
        };
        return new("Play Coins Note", RectTransform.At(Anchor.Bottom, 0, fromBottom, 840, 132)) { new PlayCoinsNote { Card = card }, card };
    }

    protected override void OnEnabled()
    {
        Card.SetActive(GenericCoinUI.Exists(out var coins) && coins.CoinCount > 0 && Told.Note(Topic));
    }
}

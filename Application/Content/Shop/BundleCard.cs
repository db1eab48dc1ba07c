/*
 * Builds a wide offer card and returns its root together with the button and labels that the
 * caller has to fill. The price and both amounts start as empty texts, and the record saves the
 * caller from searching the tree for them. Whether a seal is given decides if the offer shares the
 * gift of the day.
 */
namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A wide offer: what is in it, heaped up in the light, and the price.</summary>
public sealed record BundleCard(SceneObject Root, Button Buy, Label Price, Label Gems, Label BoostTokens)
{
    private const float Frame = 14, TileSize = 164;

    /// <param name="seal">Says that it comes besides the gift of the day; without it, it is one of those to choose from.</param>
    public static BundleCard Build(string title, string? seal, in Tone tone, float height)
    {
        // The tiles are 164 wide and sit 250 and 66 from the right, which leaves 20 between them.
        SceneObject gems = Widgets.Tile(RectTransform.At(Anchor.TopRight, -250, -126, TileSize, TileSize), "PC", "", Theme.Stop);
        SceneObject tokens = Widgets.Tile(RectTransform.At(Anchor.TopRight, -66, -126, TileSize, TileSize), "BoostToken", "", Theme.Video);
        var key = Widgets.Key(RectTransform.At(Anchor.BottomRight, -40, 36, 400, 112), "", Theme.Go, size: 58).Tappable();
        // The rays are far larger than the card, so the ground masks them with the same corner
        // radius as its image. Root comes last, as it takes in the finished parts.
        var ground = new SceneObject("Ground", RectTransform.Fill(Frame, Frame + 4, Frame, Frame))
        {
            new Image { Colour = tone.Top, Bottom = tone.Bottom, Radius = 42 }, new Mask { Radius = 42 },
            new SceneObject("Rays", RectTransform.At(Anchor.Left, Anchor.Centre, 250, 0, 1500, 1500))
            {
                new RaysFace { Near = new(255, 255, 255, 120) },
            },
        };
        var root = new SceneObject(title, RectTransform.Fill())
        {
            Looks.Card(56, 12), ground,
            new SceneObject("Goods", RectTransform.At(Anchor.Left, Anchor.Centre, 250, 4, 0, 0))
            {
                new SceneObject("Gems", RectTransform.At(Anchor.Centre, -20, 30, 0, 0)) { RewardStage.Heap("PC", 6, 330) },
                new SceneObject("Tokens", RectTransform.At(Anchor.Centre, 80, -95, 0, 0)) { RewardStage.Heap("BoostToken", 3, 210) },
            },
            Widgets.Text(RectTransform.At(Anchor.TopRight, -30, -30, 500, 92), title, Theme.Title(66, tone), "Title"),
            gems, tokens, key,
        };
        var (button, price) = (key.Require<Button>(), key.GetInChildren<Label>(includeInactive: true)!);
        // Without a seal the key gets a GiftKey, which locks it once the gift of the day is taken.
        // With a seal the key is left out of that rule.
        if (seal is null) key.Add(new GiftKey { Button = button, Price = price });
        else root.Add(Widgets.Seal(RectTransform.At(Anchor.TopLeft, Anchor.Centre, 74, -56, 176, 176), seal, Theme.Stop));
        return new(root, button, price,
            gems.GetInChildren<Label>(includeInactive: true)!, tokens.GetInChildren<Label>(includeInactive: true)!);
    }
}

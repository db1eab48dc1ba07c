/*
 * Builds the treasure at the goal as two parts: a chest whose lid is turned open, and a loose heap
 * with two gems on it. Both get their coins from the same routine, which places them by index and
 * not by chance. Each part then grows from nothing after a short delay, so a caller only has to
 * add the result to the scene.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What has waited at the foot of the tower: an open chest on the one side of those who celebrate, and what is spilt on the other.</summary>
internal static class Hoard
{
    private const float Size = .95f, LidOpen = 104, Appears = .45f, After = .5f, Spread = .36f, Layer = .035f;
    private const int Coins = 14;

    /// <summary>Before the flags, on the goal.</summary>
    private static readonly Vector3 Chest = new(-1.94f, 0, -1.6f), Heap = new(1.92f, 0, -1.62f);

    public static SceneObject Build()
    {
        var chest = Chests.Legendary.Create();
        (chest.Transform.LocalPosition, chest.Transform.LocalAngles) = (Chest, new(0, -16, 0));
        chest.Find("Lid")!.Transform.LocalAngles = new(LidOpen, 0, 0);
        chest.Add(Pile(new(0, .34f, 0), .24f));
        var heap = Pile(Heap, Spread);
        heap.Add(new SceneObject("Gem", new Vector3(-.1f, .2f, -.1f), new(0, 0, 24)) { Treasure.Gem.Drawn(Palette.Pink) });
        heap.Add(new SceneObject("Gem", new Vector3(.22f, .12f, -.16f), new(10, 40, -30), .8f) { Treasure.Gem.Drawn(Palette.Blue) });
        foreach (var part in (ReadOnlySpan<SceneObject>)[chest, heap])
        {
            // Zero keeps the part unseen through the delay, until the tween brings it up to Size.
            part.Transform.LocalScale = Vector3.Zero;
            part.Transform.TweenScale(Size, Appears).Ease(Ease.OutBack).Delay(After);
        }

        return new("Hoard") { chest, heap };
    }

    private static SceneObject Pile(Vector3 place, float spread)
    {
        var pile = new SceneObject("Coins", place);
        for (int i = 0; i < Coins; i++)
        {
            // Coins go from the rim inwards while they rise: number 0 lies at the full spread,
            // number 7 at .71 of it, number 13 at .27. The root and the golden angle together
            // spread them evenly over the round.
            float far = spread * MathF.Sqrt(1 - i / (float)Coins);
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            var at = new Vector3(sin * far, i * Layer / 2, cos * far * .7f);
            pile.Add(new SceneObject("Coin", at, new(i * 23 % 30 - 8, i * 70, i * 17 % 24 - 12), .75f)
            {
                Treasure.FlatCoin.Drawn(),
            });
        }

        return pile;
    }
}

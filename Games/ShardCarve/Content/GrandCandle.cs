/*
 * Compares the eater's size with a threshold at each update and, once he is large enough, makes
 * the candle something that can be cut. Ripen swaps the hint that asks him to grow for one that
 * asks him to chop, and ties the candle's slicing to Wish.Make. Both hints live in one field, so
 * whichever is showing goes when the candle does.
 */
namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Slicing;

/// <summary>Only somebody as tall as the candle can fell it; whoever is smaller is told so, and comes back. Whoever does may make a wish.</summary>
internal sealed class GrandCandle : Component
{
    private const float Enough = 3.6f, EachCake = .3f, Most = 5.1f, Near = 2.5f, Parting = 3, Crumb = .8f;

    private SceneObject? hint;

    public required Transform Eater { get; init; }
    public required Wish Wish { get; init; }

    public static SceneObject Build(Vector3 place, Transform eater, Wish wish, Rgba stripes) => new("Grand Candle", place, scale: .56f)
    {
        Confectionery.GrandCandle.Drawn(stripes), new CapsuleCollider { Radius = .9f, Height = 7, Centre = new(0, 3.5f, 0) },
        new ContactShade { Radius = 1.4f },
        new GrandCandle { Eater = eater, Wish = wish },
    };

    protected override void OnStarted()
    {
        hint = HintLine.While(() => Vector3.Distance(Eater.Position, Transform.Position) < Near ? "Candle too tall! Eat and grow" : "");
        Scenes.Active.Add(hint);
    }

    protected override void OnDestroyed()
    {
        if (hint != null) hint.Destroy();
    }

    protected override void OnUpdate()
    {
        // The bar rises with the wishes granted: 3.6 at none, 3.9 after one, and 5.1 from the
        // fifth on, where Most caps it.
        if (Eater.LocalScale.X >= MathF.Min(Enough + EachCake * Wish.Granted, Most)) Ripen();
    }

    private void Ripen()
    {
        // He is still tall enough at the next update, so without this another Sliceable and
        // another hint would be added each time.
        Enabled = false;
        hint!.Destroy();
        Scenes.Active.Add(hint = HintLine.While(() => Wish.IsMade ? "" : "You are tall enough. Fell the candle!"));
        var whole = new Sliceable { Inside = Pastry.Cake(1), LeastSize = Crumb, Parting = Parting };
        whole.Sliced += _ => Wish.Make();
        Object.Add(whole);
        Object.Add(new SliceObject());
    }
}

namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Slicing;

/// <summary>Only somebody as tall as the candle can fell it; whoever is smaller is told so, and comes back. With it, the light of the day
/// changes.</summary>
internal sealed class GrandCandle : Component
{
    private const float Enough = 3.6f, Near = 4, Parting = 3, Crumb = .8f;

    private SceneObject? hint;

    public required Transform Eater { get; init; }
    public required Daylight Light { get; init; }

    public static SceneObject Build(Vector3 place, Transform eater, Daylight light, Rgba stripes) => new("Grand Candle", place, scale: .7f)
    {
        Confectionery.GrandCandle.Drawn(stripes), new CapsuleCollider { Radius = .9f, Height = 7, Centre = new(0, 3.5f, 0) },
        new ContactShade { Radius = 1.4f },
        new GrandCandle { Eater = eater, Light = light },
    };

    protected override void OnStarted()
    {
        hint = HintLine.While(() => Vector3.Distance(Eater.Position, Transform.Position) < Near ? "Too tall! Eat and grow first" : "");
        Scenes.Active.Add(hint);
    }

    protected override void OnDestroyed()
    {
        if (hint != null) hint.Destroy();
    }

    protected override void OnUpdate()
    {
        if (Eater.LocalScale.X >= Enough) Ripen();
    }

    private void Ripen()
    {
        Enabled = false;
        hint!.Destroy();
        var whole = new Sliceable { Inside = Pastry.Cake(1), LeastSize = Crumb, Parting = Parting };
        whole.Sliced += _ => Light.Turn();
        Object.Add(whole);
        Object.Add(new SliceObject());
    }
}

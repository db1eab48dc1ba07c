namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where something has been harvested bushes and flowers come up: no island is left bare behind him who lives on it.</summary>
public sealed class Undergrowth : Component
{
    private const float Seconds = .8f, Delay = .5f, Bush = 1.15f;

    private static readonly (float X, float Z)[] Flowers = [(-.42f, -.12f), (.1f, -.46f), (.45f, -.05f)];

    private Vector3 place;

    public required SceneObject Before { get; init; }

    /// <summary>Bushes differ by it.</summary>
    public required int Number { get; init; }

    /// <summary>Where it grows, or what was there before it.</summary>
    public Vector3 Place => Transform.ToWorld(place);

    protected override void OnStarted() => place = Before.Transform.LocalPosition;

    protected override void OnUpdate()
    {
        if (Before != null) return;
        Enabled = false;
        var bush = new SceneObject("Undergrowth", place, new(0, Number, 0), 0) { new SceneObject("Bush", scale: Bush) { Nature.Bush.Drawn() } };
        foreach (var (x, z) in Flowers)
            bush.Add(new SceneObject("Flower", new Vector3(x, 0, z)) { Nature.Flower.Airy(Number % 2 == 0 ? Palette.White : Palette.Pink) });
        Object.Add(bush);
        bush.Transform.TweenScale(.8f + Number % 5 * .08f, Seconds).Delay(Delay).Ease(Ease.OutBack);
    }
}

namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where something has been harvested flowers come up: no island is left bare behind him who lives on it.</summary>
public sealed class Undergrowth : Component
{
    private const float Seconds = .8f, Delay = .5f;

    private static readonly (float X, float Z)[] Flowers = [(-.3f, -.12f), (.06f, -.34f), (.34f, -.05f), (-.05f, .05f), (-.16f, .33f), (.24f, .3f)];

    private Vector3 place;

    public required SceneObject Before { get; init; }

    /// <summary>Flowers differ by it.</summary>
    public required int Number { get; init; }

    /// <summary>Where it grows, or what was there before it.</summary>
    public Vector3 Place => Transform.ToWorld(place);

    protected override void OnStarted() => place = Before.Transform.LocalPosition;

    protected override void OnUpdate()
    {
        if (Before != null) return;
        Enabled = false;
        var clump = new SceneObject("Undergrowth", place, new(0, Number, 0), 0);
        foreach (var (x, z) in Flowers)
            clump.Add(new SceneObject("Flower", new Vector3(x, 0, z)) { Nature.Flower.Airy(Number % 2 == 0 ? Palette.White : Palette.Pink) });
        Object.Add(clump);
        clump.Transform.TweenScale(.8f + Number % 5 * .08f, Seconds).Delay(Delay).Ease(Ease.OutBack);
    }
}

/*
 * Keeps a racer before a zone of pins until that zone is no longer alive. Build puts bars, wall
 * and star burst into one object and hands the component the parts it needs; OnUpdate then watches
 * the zone each frame and opens the gate a single time.
 */
namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Bars a lane before its pins, and sinks into the floor once the last of them has fallen.</summary>
public sealed class PinGate : Component
{
    private const float Wide = 2.66f, Down = -1.3f, SinkSeconds = .45f;

    private static readonly MeshRecipe Bars = new("Pin Gate", 800, static () =>
    {
        var gate = new Shape();
        foreach (int side in FigureParts.Sides)
            gate.Add(Kit.Cylinder(.12f, .10f, 1.15f, 12).At(side * Wide / 2, 0, 0).Paint(0x3B1A52).Gloss(.7f),
                Kit.Ball(.15f, 2).At(side * Wide / 2, 1.2f, 0).TintA().Glow(1));
        // The profile runs along Y from -1.33 to 1.33, so a quarter turn about Z lays it across
        // from post to post.
        foreach (float height in (float[])[.35f, .68f, 1.0f])
            gate.Add(Kit.Lathe([(.055f, -Wide / 2, 0), (.055f, Wide / 2, 0)], 7, null, 1).TurnZ(90).At(0, height, 0).TintA().Glow(1));
        return gate;
    })
    { Tint = Palette.Blue };

    public required ShootZone Zone { get; init; }
    public required Collider Wall { get; init; }
    public required Particles Cheer { get; init; }

    /// <summary>The last pin before it has fallen.</summary>
    public event Action? Opened;

    public static SceneObject Build(ShootZone zone, Vector3 place)
    {
        // As wide as lanes lie apart, a little more than the bars, so no gap is left beside them.
        var wall = new BoxCollider { Size = new(Lanes.Apart, 3, .3f), Centre = new(0, 1.5f, 0) };
        var cheer = new Particles
        {
            Style = new()
            {
                Mesh = Treasure.StarShape, Size = .42f, Speed = 8, SpeedSpread = .5f, Spread = 70, Gravity = 9, Life = 1.1f, Radius = 1, Spin = 300,
                Glow = .6f, Colours = [Palette.Yellow, Palette.White, Lanes.Colours[zone.IdIndex]],
            },
        };
        return new("Pin Gate", place, layer: Layers.Walls)
        {
            Bars.Airy(Lanes.Colours[zone.IdIndex]), wall, new SceneObject("Cheer") { cheer },
            new PinGate { Zone = zone, Wall = wall, Cheer = cheer },
        };
    }

    protected override void OnUpdate()
    {
        // The wall's own switch remembers whether the gate has opened: once it is off, stars,
        // sinking and event can't come again.
        if (!Wall.Enabled || Zone.IsAlive) return;
        Wall.Enabled = false;
        Cheer.Emit(40);
        Transform.TweenMove(Transform.Position with { Y = Down }, SinkSeconds).Ease(Ease.InBack);
        // Raised in the frame in which the wall goes, while the bars have yet to sink.
        Opened?.Invoke();
    }
}

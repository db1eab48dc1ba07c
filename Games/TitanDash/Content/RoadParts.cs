namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What stands on a runner's road.</summary>
public static class RoadParts
{
    private const float GateDepth = .3f, GatePaneOpacity = .62f;

    /// <summary>A gate to run through, with a word or a number in it. It bursts when somebody does.</summary>
    /// <param name="runners">The layers of those who set it off.</param>
    /// <param name="looks">One that is always seen, or several of which the game switches on one: see <see cref="GateLook"/>.</param>
    public static SceneObject Gate(string name, Vector3 place, int runners, Label? text, bool isWide, params ReadOnlySpan<SceneObject> looks)
    {
        float width = isWide ? Roadway.WideGateWidth : Roadway.GateWidth - .45f;        // of two side by side, nobody touches both
        var gate = new SceneObject(name, place)
        {
            new BoxCollider { Size = new(width, 3, GateDepth), Centre = new(0, 1.5f, 0), IsTrigger = true, Meets = runners },
            new GateBurst(), new ContactShade { Sides = new(isWide ? 4.4f : 2.3f, .8f) },
        };
        if (text != null) gate.Add(WorldPanel.WithText("Text", text, new(0, 1, -.14f), facesCamera: false));
        foreach (var look in looks) gate.Add(look);
        return gate;
    }

    public static SceneObject GateLook(Rgba colour, bool isWide, string name = "Look", bool active = true) => new(name, active: active)
    {
        (isWide ? Roadway.WideGateFrame : Roadway.GateFrame).Drawn(colour),
        new SceneObject("Pane")
        {
            new MeshRenderer { Mesh = isWide ? Roadway.WideGatePane : Roadway.GatePane, Colour = colour, Opacity = GatePaneOpacity },
        },
    };

    /// <summary>
    /// Bricks in rows, each of them an object that stands still until its <see cref="Body.IsKinematic"/> is off: then
    /// <see cref="Body.AddExplosion"/> blows them apart, and <see cref="WallBurst"/> adds the bang.
    /// </summary>
    /// <param name="mass">Of one brick.</param>
    /// <param name="meets">The layers of what a brick bounces off.</param>
    public static SceneObject Bricks(int columns, int rows, float mass = .12f, int meets = Layers.Everything)
    {
        var bricks = new SceneObject("Bricks");
        for (int i = 0; i < rows * columns; i++)
            bricks.Add(new SceneObject("Brick",
                position: new((i % columns - (columns - 1) / 2f) * Roadway.BrickWide, i / columns * Roadway.BrickHigh, 0))
            {
                Roadway.Brick.Drawn(), new Body { IsKinematic = true, Mass = mass, SpinDrag = .4f },
                new BoxCollider { Size = new(.6f, .44f, .5f), Centre = new(0, .23f, 0), Meets = meets },
            });
        return bricks;
    }
}

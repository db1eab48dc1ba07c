namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>A runner's road and what stands on it. It leads along +z, its top at y = 0.</summary>
public static class Roadway
{
    /// <summary>One slab is so deep; <see cref="Edge"/> is half its width, kerbs included, and between them 3 can be walked on.</summary>
    public const float Depth = 2.5f, Edge = 2.35f, Width = 3;

    /// <summary>A gate stands over one half of the road, or over all of it.</summary>
    public const float GateWidth = 1.95f, WideGateWidth = 4.1f, GateHeight = 2.1f;

    /// <summary>The place that a brick takes in a wall.</summary>
    public const float BrickWide = .64f, BrickHigh = .47f;

    /// <summary>A slab between two soft kerbs; tint A is the slab's, tint B the kerbs'.</summary>
    public static readonly MeshRecipe Slab = new("Road Slab", 700, static () =>
    {
        const float kerb = .42f;
        var road = new Shape(
            Kit.Box(Edge * 2 - .3f, .7f, Depth - .03f, .06f, 1).At(0, -.7f, 0).TintA(),
            Kit.Box(Edge * 2 - .9f, .5f, Depth - .5f, .2f, 1).At(0, -1.05f, 0).Paint(0xCDB6F2));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            road.Add(Kit.Box(kerb, .62f, Depth - .04f, .15f, 2).At(side * (Edge - kerb / 2), -.4f, 0).TintB().Gloss(.4f));
        return road;
    });

    /// <summary>Two posts and a beam around an opening; tint A.</summary>
    public static readonly MeshRecipe
        GateFrame = new("Gate Frame", 1500, static () => Frame(GateWidth)),
        WideGateFrame = new("Wide Gate Frame", 1500, static () => Frame(WideGateWidth));

    /// <summary>What fills a gate, to be drawn half clear.</summary>
    public static readonly MeshRecipe
        GatePane = new("Gate Pane", 60, static () => Pane(GateWidth)), WideGatePane = new("Wide Gate Pane", 60, static () => Pane(WideGateWidth));

    /// <summary>One of the stones that a wall bursts into; tint A.</summary>
    public static readonly MeshRecipe Brick = new("Brick", 300, static () => Kit.Box(.62f, .46f, .52f, .10f, 2).TintA().Gloss(.45f));

    private static Shape Frame(float width)
    {
        var gate = Kit.Box(width + .1f, .34f, .34f, .13f, 2).At(0, GateHeight - .3f, 0).TintA();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            gate.Add(
                Kit.Cylinder(.12f, GateHeight - .1f, .05f, 14).At(side * (width / 2 - .1f), 0, 0).TintA(),
                Kit.Torus(.12f, .06f, 14, 1).At(side * (width / 2 - .1f), .04f, 0).Paint(Palette.White),
                Kit.Ball(.19f, 2).At(side * (width / 2 - .1f), GateHeight + .06f, 0).Paint(Palette.White));
        return gate.Gloss(.5f);
    }

    private static Shape Pane(float width) => Kit.Box(width - .3f, GateHeight - .35f, .07f, .03f, 1).At(0, .08f, 0).TintA().Glow(.5f);
}

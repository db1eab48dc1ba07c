namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Lives in a crater and waves a flag from there. Ducks when a racer runs too near, and where the edge of the picture or the key on
/// the last screen would cut him.
/// </summary>
public sealed class Moonling : Component
{
    private const float Below = -.95f, Out = -.08f, Shy = 1.25f, Rises = 4, Ducks = 14, Sway = 6, TurnRate = 5;

    /// <summary>So high the words reach, and so wide he is to each side, as shares of the picture.</summary>
    private const float Words = .06f, HalfWide = .07f;

    /// <summary>Of the key on the last screen, with somebody's width to each side.</summary>
    private const float KeyFrom = .2f, KeyTo = .78f, KeyHigh = .16f;

    /// <summary>1 tall; looks along +z. Tint A is its skin.</summary>
    public static readonly MeshRecipe Look = new("Moonling", 2700, static () =>
    {
        var body = new Shape(
            Kit.Lathe([(0, 0, 0), (.34f, 0, .06f), (.37f, .34f, .2f), (.27f, .66f, .2f), (0, .76f, 0)], 22).TintA().Gloss(.4f),
            Kit.Ball(1, 2).Scale(.13f, .05f, .05f).At(0, .30f, .355f).Paint(Palette.Mouth));
        foreach (int side in FigureParts.Sides)
            body.Add(
                Kit.Ball(.145f, 3).At(side * .145f, .52f, .25f).Paint(Palette.White).Gloss(.7f),
                Kit.Ball(.085f, 2).At(side * .135f, .52f, .335f).Paint(Palette.Ink).Gloss(.9f),
                Kit.Ball(.028f, 1).At(side * .135f + .03f, .56f, .41f).Paint(Palette.White).Glow(1),
                Kit.Ball(1, 1).Scale(.06f, .035f, .03f).At(side * .27f, .38f, .25f).Paint(Palette.Blush),
                Kit.Tube([new(side * .11f, .70f, 0), new(side * .17f, .92f, .02f)], .028f, 6).TintA(),
                Kit.Ball(.065f, 2).At(side * .175f, .95f, .02f).Paint(Palette.YellowLight).Glow(.8f));
        return body;
    });

    /// <summary>In its left hand, away from its face.</summary>
    private const float FlagAside = .42f, FlagSize = .6f;

    private float height = Out;

    /// <summary>The player is the first.</summary>
    public required SceneObject[] Racers { get; init; }
    public required Finish Finish { get; init; }

    public static SceneObject Build(Vector3 place, float size, Rgba skin, SceneObject[] racers, Finish finish) =>
        new("Moonling", place, new(0, 180, 0), size)
        {
            new Moonling { Racers = racers, Finish = finish }, new SceneObject("Body", new Vector3(0, Below, 0))
            {
                Look.Drawn(skin), new SceneObject("Flag", new Vector3(FlagAside, 0, .1f), default, FlagSize) { Play.Flag.Drawn(skin) },
            },
        };

    protected override void OnUpdate()
    {
        var body = Object.Children[0].Transform;
        float nearest = float.MaxValue;
        foreach (var racer in Racers) nearest = MathF.Min(nearest, Vector3.Distance(racer.Transform.Position, Transform.Position));
        bool hides = nearest < Shy || !IsWhole();
        height = height.Nearing(hides ? Below : Out, hides ? Ducks : Rises);
        body.LocalPosition = new(0, height, 0);
        body.LocalAngles = new(0, 0, MathF.Sin(Clock.Time * 2.4f + Transform.Position.X) * Sway);
        var viewer = Stage.Current.Camera.Position;
        Transform.TurnTo(Vector3.Lerp(viewer, Racers[0].Transform.Position, .35f), Clock.Share(TurnRate));
    }

    private bool IsWhole()
    {
        var camera = OutputCamera.Main;
        if (camera == null) return true;
        var seen = camera.WorldToViewport(Transform.Position);
        bool isBehindKey = Finish.Screen.IsActive && seen is { X: > KeyFrom and < KeyTo, Y: < KeyHigh };
        return !isBehindKey && seen is { X: > HalfWide and < 1 - HalfWide, Y: > Words };
    }
}

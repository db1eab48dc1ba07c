namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a dreamer meets on his road. Everything looks along +z unless told otherwise.</summary>
internal static class TitanMeshes
{
    /// <summary>Wide enough for two giants side by side.</summary>
    public const float RainbowWide = 9.2f;

    /// <summary>One step of the way on which the beaten titan flies, between white rims; tint A.</summary>
    public static readonly MeshRecipe RainbowStep = new("Rainbow Step", 150, static () =>
    {
        var step = Kit.Box(RainbowWide, .5f, 1.97f, .09f, 1).At(0, -.5f, 0).TintA().Gloss(.35f).Glow(.35f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            step.Add(Kit.Box(.4f, .6f, 2, .12f, 1).At(side * (RainbowWide / 2 + .1f), -.42f, 0).Glow(.4f));
        return step;
    });

    /// <summary>The place of the fight: a round stage with a star, its top at y = 0.</summary>
    public static readonly MeshRecipe Ring = new("Titan Ring", 2800, static () => new Shape(
        Kit.Lathe([(0, -1.5f, 0), (3.2f, -1.4f, .4f), (5.0f, -.75f, .3f), (5.0f, -.12f, .2f), (4.6f, 0, .1f), (3f, 0, 0), (1.5f, 0, 0),
            (0, 0, 0)], 48)
            .Paint(static (p, n) => n.Y < .8f ? 0xD9C4FA : Palette.Cream),
        Kit.Torus(4.75f, .2f, 48, 2).At(0, -.16f, 0).Paint(Palette.Yellow).Gloss(.7f),
        Kit.Lathe([(3.7f, .0f, 0), (3.7f, .03f, .01f), (3.35f, .03f, .01f), (3.35f, 0, 0)], 48, null, 1).Paint(Palette.VioletLight)));

    /// <summary>A small somebody in hooded pyjamas, 1.25 tall: one piece, for rows of dozens. Tint A is the cloth, tint B the skin.</summary>
    public static readonly MeshRecipe Dreamling = new("Dreamling", 1550, static () =>
    {
        var small = new Shape(
            Kit.Lathe([(0, .06f, 0), (.20f, .06f, .08f), (.27f, .26f, .15f), (.17f, .58f, .1f), (0, .60f, 0)], 14, null, 2).TintA(),
            Kit.Box(.76f, .66f, .68f, .29f, 2).At(0, .48f, 0).TintA(),
            Kit.Button(.275f, .225f, .05f, 16).At(0, .78f, .322f).TintB(),
            Kit.Tube(Kit.Curve(2, new(0, 1.06f, -.08f), new(0, 1.24f, -.10f), new(.10f, 1.34f, -.12f), new(.23f, 1.28f, -.12f)), .13f, 8, .04f)
                .TintA(),
            Kit.Ball(.085f, 1).At(.27f, 1.24f, -.12f).Paint(Palette.White),
            Kit.Button(.10f, .13f, .03f, 12).At(0, .32f, .262f).Paint(Palette.White).TintA(.35f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            small.Add(
                Kit.Button(.040f, .062f, .02f, 8).At(side * .115f, .80f, .362f).Paint(Palette.Ink).Gloss(.8f),
                Kit.Button(.045f, .028f, .01f, 8).At(side * .185f, .715f, .350f).Paint(Palette.Blush),
                Kit.Ball(1, 1).Scale(.09f, .14f, .09f).TurnZ(side * 32).At(side * .27f, .40f, .02f).TintA(),
                Kit.Ball(1, 1).Scale(.105f, .08f, .145f).At(side * .12f, .065f, .03f).TintA().Paint(0xD8D2E8));
        return small.Occlude(.4f, .15f).Gloss(.15f);
    })
    { Tint = Palette.Blue, TintB = Palette.Skins[0] };

    /// <summary>A grim wheel full of thorns that rolls across the road; it looks along -z, its middle at y = 0.</summary>
    public static readonly MeshRecipe ThornWheel = new("Thorn Wheel", 2050, static () =>
    {
        var wheel = Kit.Lathe([(0, -.24f, 0), (.72f, -.24f, .12f), (.72f, .24f, .12f), (0, .24f, 0)], 30, null, 2).TurnX(90).Paint(Palette.HarmDark);
        for (int i = 0; i < 10; i++)
            wheel.Add(Play.SpikeCone.Shape().Scale(.85f, 1.05f, .85f).At(0, .66f, 0).TurnZ(i * 36));
        return wheel.Add(Kit.Torus(.5f, .05f, 30, 1).TurnX(90).At(0, 0, -.28f).Paint(Palette.Harm)).Gloss(.5f);
    });

    /// <summary>Its face, which stays upright.</summary>
    public static readonly MeshRecipe ThornFace = new("Thorn Face", 700, static () =>
    {
        var face = Kit.Tube([new(-.13f, -.20f, 0), new(-.05f, -.15f, 0), new(.05f, -.15f, 0), new(.13f, -.20f, 0)], .03f, 6).Paint(Palette.HarmLight);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            face.Add(
                Kit.Button(.095f, .115f, .04f, 14).TurnY(180).At(side * .16f, .03f, 0).Paint(Palette.White).Glow(.4f),
                Kit.Button(.045f, .06f, .03f, 10).TurnY(180).At(side * .13f, .01f, -.035f).Paint(Palette.Ink),
                Kit.Box(.25f, .075f, .07f, .03f, 1).TurnZ(side * 24).At(side * .17f, .10f, -.03f).Paint(Palette.Harm));
        return face;
    });

    /// <summary>A rail across the road, on which the wheel runs.</summary>
    public static readonly MeshRecipe Rail = new("Thorn Rail", 90, static () => new Shape(
        Kit.Box(Roadway.Width + .7f, .08f, .62f, .03f, 1).Paint(Palette.Harm),
        Kit.Box(Roadway.Width + .5f, .09f, .34f, .02f, 1).Paint(Palette.HarmDark)));

    /// <summary>A bar full of thorns, 2.1 long, that turns about its middle.</summary>
    public static readonly MeshRecipe ThornBar = new("Thorn Bar", 2600, static () =>
    {
        var bar = Kit.Capsule(.2f, 2.1f, 14).TurnZ(90).At(1.05f, 0, 0).Paint(Palette.HarmDark);
        for (int i = 0; i < 5; i++)
            for (int side = 0; side < 2; side++)
                bar.Add(Play.SpikeCone.Shape().Scale(.6f, .75f, .6f).At(0, .14f, 0).TurnX(side * 180 + 90).At((i - 2) * .38f, 0, 0));
        return bar.Gloss(.5f);
    });

    /// <summary>A board of thorns that fills one half of the road.</summary>
    public static readonly MeshRecipe ThornBoard = new("Thorn Board", 2600, static () =>
    {
        var board = Kit.Box(1.7f, .16f, 1.5f, .05f, 1).Paint(Palette.HarmDark);
        for (int x = -1; x <= 1; x++)
            for (int z = -1; z <= 1; z++) board.Add(Play.SpikeCone.Shape().Scale(.95f, 1.15f, .95f).At(x * .52f, .14f, z * .46f));
        return board.Gloss(.5f);
    });

    /// <summary>What a turning bar stands on.</summary>
    public static readonly MeshRecipe ThornPost = new("Thorn Post", 300, static () =>
        Kit.Lathe([(.34f, 0, 0), (.3f, .12f, .05f), (.13f, .2f, .05f), (.13f, .62f, .04f), (0, .66f, 0)], 18, null, 1)
            .Paint(Palette.Harm).Gloss(.5f));

    /// <summary>A fat button in the road, and what it lies in.</summary>
    public static readonly MeshRecipe Buzzer = new("Dream Buzzer", 300,
        static () => Kit.Button(.36f, .40f, .2f, 20).TurnX(-90).Paint(Palette.Red).Gloss(.7f)),
        BuzzerSeat = new(
            "Dream Buzzer Seat", 300,
            static () => Kit.Lathe([(.5f, 0, 0), (.46f, .08f, .04f), (0, .09f, 0)], 22, null, 1).Paint(Palette.White).Gloss(.5f));

    /// <summary>A box beside the road, its lid, whose hinge is at the origin, and the spring that waits in it.</summary>
    public static readonly MeshRecipe ToyBox = new("Dream Toy Box", 300, static () => Kit.Box(.92f, .8f, .92f, .07f, 1).TintA().Gloss(.4f)),
        ToyLid = new("Dream Toy Lid", 300, static () => Kit.Box(1, .14f, 1, .05f, 1).At(0, 0, -.5f).Paint(Palette.Yellow).Gloss(.4f)),
        ToySpring = new("Dream Toy Spring", 1300, static () =>
        {
            var spring = new Shape();
            for (int i = 0; i < 5; i++)
                spring.Add(Kit.Torus(.17f, .035f, 14, 1).TurnX(6).At(0, .06f + i * .12f, 0).Paint(i % 2 == 0 ? Palette.White : Palette.Pink));
            return spring;
        });
}

namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What turns a puppet into a fighter.</summary>
internal static class FighterMeshes
{
    private const float CapeLong = .66f;

    /// <summary>A team champion's clothes: broad shoulders, a belt with a golden buckle. Tint A is the vest, tint B the trousers.</summary>
    public static readonly MeshRecipe Champion = new("Champion Clothes", 1050, static () =>
    {
        var body = new Shape(
            Kit.Lathe([(0, -.05f, 0), (.23f, -.05f, .07f), (.255f, .07f, .1f), (.235f, .13f, 0), (0, .13f, 0)], 22, null, 2).TintB(),
            Kit.Lathe([(0, .07f, 0), (.235f, .07f, .05f), (.40f, .31f, .14f), (.17f, .47f, .06f), (0, .47f, 0)], 24,
                static t => 1 - .14f * MathF.Sin(t) * MathF.Sin(t)).TintA(),
            Kit.Torus(.235f, .035f, 24, 1).At(0, .07f, 0).Paint(Palette.YellowDark).Gloss(.5f),
            Kit.Button(.085f, .07f, .04f, 12).At(0, .105f, .255f).Paint(Palette.Yellow).Gloss(.9f));
        return body.Occlude(.5f, .15f, ground: false);
    });

    /// <summary>The arm of somebody strong, hanging from its shoulder; tint A is the skin, tint B the wristband.</summary>
    public static readonly MeshRecipe StrongArm = new("Strong Arm", 1400, static () => new Shape(
        Kit.Ball(1, 3).Scale(.165f, .155f, .165f).At(0, .01f, 0).TintA(),
        Kit.Ball(1, 3).Scale(.130f, .17f, .135f).At(0, -.15f, .01f).TintA(),
        Kit.Cylinder(.128f, .075f, .02f, 14).At(0, -.31f, 0).TintB(),
        Kit.Box(.28f, .25f, .29f, .10f, 2).At(0, -.54f, 0).TintA()).Gloss(.15f));

    /// <summary>A hero's cape, hanging from its collar at y = 0, with a star on its back; tint A is the cloth.</summary>
    public static readonly MeshRecipe Cape = new("Hero's Cape", 1400, static () => new Shape(
        Kit.Box(.5f, CapeLong, .045f, .02f, 1, .07f).At(0, -CapeLong, 0).Deform(static p =>
        {
            float down = -p.Y / CapeLong, fold = MathF.Cos(p.X * 38);
            return new(p.X * (1 + .9f * down), p.Y - .03f * down * fold, p.Z + p.X * p.X * 1.6f - .24f * down * down - .05f * down * fold);
        }).TintA(),
        Treasure.FlatStar(.14f, .03f).TurnX(-70).At(0, -CapeLong * .5f, -.135f).Paint(Palette.Yellow).Gloss(.4f)));

    /// <summary>Brows, moustache and beard of somebody who has been waiting for long; measured from the middle of the head.</summary>
    public static readonly MeshRecipe Grimness = new("Grimness", 2750, static () =>
    {
        var grim = Kit.Blob(Kit.Melt(.06f, (new(0, -.02f, 0), .17f), (new(.17f, .06f, -.04f), .13f), (new(-.17f, .06f, -.04f), .13f),
            (new(0, -.14f, 0), .10f)), .8f, 3, .1f).Scale(1.2f, .95f, .6f).At(0, -.29f, .33f).TintA();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            grim.Add(
                Kit.Ball(1, 3).Scale(.135f, .060f, .065f).TurnZ(side * -16).At(side * .10f, -.105f, .405f).TintA(.9f),
                Kit.Box(.24f, .085f, .09f, .04f, 2).TurnZ(side * 22).At(side * .17f, .115f, .385f).TintA());
        return grim;
    });

    /// <summary>For whoever has found a pair; its sole at y = 0.</summary>
    public static readonly MeshRecipe GoldenBoot = new("Golden Boot", 700, static () => new Shape(
        Kit.Box(.2f, .15f, .34f, .065f, 2).At(0, 0, .02f).Paint(Palette.Yellow),
        Kit.Cylinder(.1f, .16f, .03f, 14).At(0, .09f, -.05f).Paint(Palette.Yellow),
        Kit.Torus(.1f, .03f, 14, 1).At(0, .24f, -.05f).Paint(Palette.White)).Gloss(.8f).Glow(.12f));
}

namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

// The land below the houses, and what lives on it and around it.
public static partial class Hamlet
{
    /// <summary>The water lies so far below the land.</summary>
    public const float Shore = -.34f;

    /// <summary>The lamp at the end of a pier.</summary>
    public static readonly Vector3 PierLamp = new(.28f, .55f, -1.38f);

    /// <summary>A piece of lawn on sand, its top at y = 0; tint A is the lawn.</summary>
    public static readonly MeshRecipe Land = new("Hamlet Land", 300, () => new Shape(
        Kit.Box(1, .17f, 1, .05f, 1, .5f).At(0, -.17f, 0).Paint((_, n) => Rgba.Lerp(0xB9C79A, Palette.White, n.Y)).TintA(),
        Kit.Box(.95f, .75f, .95f, .08f, 1, .5f).At(0, -.88f, 0).Paint(Palette.SandDark, Palette.SandLight, .6f)).Occlude(.3f, .2f, ground: false))
    { Tint = Palette.Grass };

    /// <summary>Sand that runs out under the water around a piece of land.</summary>
    public static readonly MeshRecipe Shallows = new("Hamlet Shallows", 200, () =>
        Kit.Lathe([(1.15f, -1.1f, 0), (.95f, -.72f, .2f), (.6f, -.52f, .1f), (0, -.5f, 0)], 16).Paint(Palette.SandDark, Palette.SandLight));

    /// <summary>A landing stage that leaves the land over its -z side.</summary>
    public static readonly MeshRecipe Pier = new("Hamlet Pier", 1400, () =>
    {
        var pier = new Shape();
        for (int i = 0; i < 5; i++)
            pier.Add(Kit.Box(.56f, .06f, .18f, .022f, 1).TurnY(i % 2 * 3 - 1.5f).At(0, -.09f, -.58f - i * .2f)
                .Paint(i % 3 == 1 ? Palette.WoodPlank : Palette.WoodLight));
        foreach (int side in FigureParts.Sides)
            foreach (float z in (ReadOnlySpan<float>)[-.72f, -1.38f])
                pier.Add(Kit.Cylinder(.055f, .85f, .02f, 10).At(side * .28f, -.75f, z).Paint(Palette.WoodDark, Palette.Wood));
        pier.Add(
            Kit.Cylinder(.035f, .42f, .01f, 8).At(.28f, .08f, -1.38f).Paint(Palette.Wood),
            Kit.Lathe([(0, .48f, 0), (.055f, .48f, .02f), (.075f, .62f, .02f), (0, .62f, 0)], 10).At(.28f, 0, -1.38f).Paint(Lamp).Glow(.95f),
            Kit.Cone(.10f, .02f, .08f, .01f, 10).At(.28f, .61f, -1.38f).Paint(Palette.Red));
        return pier.Occlude(.5f, .15f, ground: false);
    });

    /// <summary>Fat ripe ears in rows, 0.45 tall, for a bed of 0.9 x 0.9.</summary>
    public static readonly MeshRecipe Crop = new("Hamlet Crop", 4700, () =>
    {
        const int rows = 4, inRow = 5, grains = 3;
        var crop = new Shape();
        for (int i = 0; i < rows * inRow; i++)
        {
            float x = -.35f + i % inRow * .175f, z = -.33f + i / inRow * .22f, high = .19f + i * 7 % 5 * .016f, lean = i * 11 % 7 * 4 - 12;
            var ear = Kit.Cone(.035f, .02f, high + .1f, .01f, 5).Paint(Palette.GrassDark, Palette.SandDark);
            for (int grain = 0; grain < grains; grain++)
                ear.Add(Kit.Ball(.062f - grain * .011f, 1).Scale(1, 1.05f, 1).TurnY(grain * 45).At(0, high + grain * .075f, 0)
                    .Paint(Rgba.Lerp(Palette.Yellow, Palette.YellowLight, grain / 2f)).Glow(.15f));
            crop.Add(ear.TurnZ(lean).At(x, .06f, z));
        }

        return crop.Smooth();
    });

    /// <summary>For the hand of who reaps: its grip is at y = 0.</summary>
    public static readonly MeshRecipe Sickle = new("Hamlet Sickle", 350, () => new Shape(
        Kit.Cylinder(.035f, .30f, .012f, 8).At(0, -.12f, 0).Paint(Palette.WoodDark, Palette.Wood),
        Kit.Tube(Kit.Curve(3, new(0, .18f, 0), new(0, .34f, -.12f), new(0, .52f, -.05f), new(0, .56f, .16f)), .062f, 6, .016f).Scale(.6f, 1, 1)
            .Paint(Palette.StoneLight).Gloss(.7f)));

    /// <summary>Smoke is made of it; soft.</summary>
    public static readonly MeshRecipe Puff = new("Hamlet Puff", 200, () => Kit.Ball(.5f, 2).TintA().Glow(.3f));

    /// <summary>A fish seen through the water, 0.6 long, its head towards +z; soft.</summary>
    public static readonly MeshRecipe SunkFish = new("Hamlet Sunk Fish", 120, () =>
    {
        ReadOnlySpan<(float X, float Z)> half = [(.05f, .27f), (.095f, .16f), (.105f, .04f), (.08f, -.08f), (.03f, -.18f), (.09f, -.31f)];
        var outline = new List<Vector2> { new(0, .30f) };
        foreach (var (x, z) in half) outline.Add(new(x, z));
        outline.Add(new(0, -.25f));
        for (int i = half.Length - 1; i >= 0; i--) outline.Add(new(-half[i].X, half[i].Z));
        return Kit.Plate([.. outline], .004f).TurnX(90).TintA().Glow(1);
    })
    { Tint = 0x1E6FB4 };
}

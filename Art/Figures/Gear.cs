namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What somebody in a crowd has on the head, in the hands and on the back, so that his trade is seen from afar. Each thing takes the
/// colour of the shirt where it has one of its own side.
/// </summary>
public sealed record Gear
{
    private static readonly MeshRecipe
        Headband = new("Plain Headband", 90, static () =>
            Kit.Lathe([(.435f, .06f, 0), (.445f, .17f, 0)], 14).Scale(1, 1, .93f).TintA()),
        Hood = new("Plain Hood", 300, static () => new Shape(
            Kit.Ball(1, 2).Deform(static p => new(p.X, MathF.Max(p.Y, .1f + p.Z * .55f), p.Z)).Scale(.475f, .44f, .46f).At(0, -.01f, -.03f).TintA(),
            Kit.Plate([new(0, 0), new(.07f, .14f), new(.03f, .36f), new(-.05f, .16f)], .02f).TurnY(60).TurnZ(-24).At(.3f, .26f, -.06f)
                .Paint(Palette.Red))),
        Helmet = new("Plain Helmet", 320, static () => new Shape(
            Kit.Ball(1, 2).Deform(static p => new(p.X, MathF.Max(p.Y, .12f), p.Z)).Scale(.47f, .45f, .45f).Paint(Palette.StoneLight).Gloss(.7f),
            Kit.Lathe([(.46f, .03f, 0), (.50f, .05f, 0), (.47f, .12f, 0)], 14).Paint(Palette.Stone).Gloss(.5f),
            Kit.Box(.09f, .17f, .42f, .04f, 1).At(0, .40f, -.03f).TintA())),
        Sunhat = new("Plain Sunhat", 200, static () => new Shape(
            Kit.Lathe([(.68f, .15f, 0), (.46f, .23f, 0), (.40f, .46f, .08f), (0, .48f, 0)], 14).Paint(0xF3CB72),
            Kit.Lathe([(.468f, .235f, 0), (.452f, .31f, 0)], 14).TintA())),
        Longbow = new("Plain Bow", 160, static () => new Shape(
            Kit.Tube([new(0, -.46f, -.12f), new(0, -.26f, .04f), new(0, 0, .05f), new(0, .26f, .04f), new(0, .46f, -.12f)], .03f, 5)
                .Paint(Palette.WoodDark),
            Kit.Box(.012f, .9f, .012f, 0, 1).At(0, -.45f, -.12f).Paint(Palette.White))),
        Quiver = new("Plain Quiver", 120, static () => new Shape(
            Kit.Lathe([(0, 0, 0), (.09f, .02f, 0), (.11f, .40f, 0)], 7).Paint(Palette.WoodDark),
            Kit.Box(.12f, .16f, .10f, .02f, 1).At(0, .38f, 0).TintA()).TurnZ(24).At(.08f, .02f, -.32f)),
        Spear = new("Plain Spear", 90, static () => Upright(
            Kit.Box(.045f, 1.5f, .045f, .01f, 1).At(0, -.55f, 0).Paint(Palette.Wood),
            Kit.Plate([new(-.08f, .95f), new(.08f, .95f), new(0, 1.22f)], .04f).Paint(Palette.StoneLight).Gloss(.7f))),
        Shield = new("Plain Shield", 120, static () => new Shape(
            Kit.Lathe([(0, 0, 0), (.34f, 0, 0), (.30f, .06f, 0), (0, .09f, 0)], 14).TintA(),
            Kit.Ball(.09f, 1).At(0, .09f, 0).Paint(Palette.Yellow).Gloss(.7f)).At(0, .09f, 0)),
        Hoe = new("Plain Hoe", 100, static () => Upright(
            Kit.Box(.045f, 1.15f, .045f, .01f, 1).At(0, -.4f, 0).Paint(Palette.Wood),
            Kit.Box(.05f, .07f, .28f, .015f, 1).At(0, .70f, .11f).Paint(Palette.Stone).Gloss(.5f)));

    public static readonly Gear
        Runner = new() { Head = Headband },
        Archer = new() { Head = Hood, Left = Longbow, Back = Quiver },
        Guard = new() { Head = Helmet, Right = Spear, Left = Shield },
        Villager = new() { Head = Sunhat, Right = Hoe };

    public MeshRecipe? Head { get; init; }
    public MeshRecipe? Right { get; init; }
    public MeshRecipe? Left { get; init; }

    /// <summary>Measured from the hips, like clothes.</summary>
    public MeshRecipe? Back { get; init; }

    /// <summary>Puts it onto any puppet, plain or not.</summary>
    /// <param name="side">The colour of those who belong together.</param>
    public void PutOn(SceneObject figure, Rgba side)
    {
        Hang("Prop Slot", Head);
        Hang("Slot.R", Right);
        Hang("Slot.L", Left);
        Hang("Hips", Back);

        void Hang(string slot, MeshRecipe? thing)
        {
            if (thing is null) return;
            var look = thing.Drawn(side);
            look.Coated = Tints.First;
            figure.FindDeep(slot)!.Add(new SceneObject(thing.Name, Vector3.Zero) { look });
        }
    }

    /// <summary>What the right hand holds up past the large head of somebody who stands.</summary>
    private static Shape Upright(params ReadOnlySpan<Shape> parts) => new Shape(parts).TurnZ(-38).TurnX(-90);
}

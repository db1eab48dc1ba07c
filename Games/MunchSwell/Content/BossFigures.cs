/*
 * Models four bosses and the wide-open mouth that is laid over whichever boss is shown. The kraken
 * is shaped here from scratch, the teddy is a toy with new eyes over its own, and the dragon and
 * the boar are enlarged pets with something added to their heads. Each factory returns a new
 * object, which the boss's rig then places, scales and animates. The fight clips find parts by
 * name, so "Eyes" and "Shut Eyes" can't be renamed here alone.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Bosses that are not cats: about 5 tall above the edge of their table, looking along -z, with eyes that can close.</summary>
internal static class BossFigures
{
    /// <summary>
    /// The inner ends lie lower than the outer ones, at -.03 against .035, which makes him scowl.
    /// The colour is left to whoever draws them.
    /// </summary>
    private static readonly MeshRecipe Brows = new("Boss Brows", 200, static () =>
    {
        var brows = new Shape();
        foreach (int side in FigureParts.Sides) brows.Add(Kit.Tube([new(side * .055f, -.03f, 0), new(side * .19f, .035f, 0)], .024f, 7, .016f, 1));
        return brows.TintA();
    });

    /// <summary>Wide open, looking along -z: 1.3 wide.</summary>
    public static readonly MeshRecipe Maw = new("Boss Maw", 900, static () => new Shape(
        Kit.Button(.80f, .66f, .10f, 24).TurnY(180).Paint(Palette.Mouth),
        Kit.Button(.50f, .26f, .08f, 18).TurnY(180).At(0, -.32f, -.08f).Paint(Palette.RedLight),
        Kit.Box(.20f, .20f, .10f, .04f, 1).Taper(.7f, 1).At(-.26f, .36f, -.10f).Paint(Palette.White),
        Kit.Box(.20f, .20f, .10f, .04f, 1).Taper(.7f, 1).At(.26f, .36f, -.10f).Paint(Palette.White)).Scale(.8f, .8f, .8f));

    /// <summary>A head of rings and eight arms that reach over the edge.</summary>
    private static readonly MeshRecipe KrakenBody = new("Kraken", 5200, static () =>
    {
        // The outline begins and ends at radius 0, so the body is closed below and on top. It
        // reaches from -1, under the table's edge, to 4.3.
        var body = new Shape(
            Kit.Lathe([(0, -1, 0), (1.35f, -1, .3f), (1.25f, .4f, .6f), (1.75f, 2.2f, 1.1f), (1.1f, 3.9f, .9f), (0, 4.3f, 0)], 30, null, 4).TintA(),
            Kit.Button(.42f, .16f, .08f, 18).TurnY(180).At(0, .95f, -1.42f).Paint(Palette.Mouth));
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.75f, 3.5f, .26f), (.55f, 3.75f, .2f), (.95f, 3.2f, .15f),
            (-.2f, 3.95f, .14f)])
            body.Add(Kit.Button(size, size, .05f, 12).TurnX(-40).At(x, y, -.95f).TintB());
        // Six arms, from -2.625 to 2.625 in steps of 1.05, so none is in the middle. Every second
        // one arches .5 higher. Three ever smaller balls follow each arm forwards and down, and
        // have to share its aside and lift to stay on it.
        for (int i = 0; i < 6; i++)
        {
            float aside = (i - 2.5f) * 1.05f, lift = i % 2 * .5f;
            body.Add(Kit.Tube(Kit.Curve(4, new(aside * .35f, -.4f, -.3f), new(aside * .9f, .55f + lift, -1.4f), new(aside * 1.08f, .30f, -2.5f),
                new(aside * 1.14f, .85f + lift * .6f, -3.2f)), .46f, 12, .13f)
                .TintA());
            for (int k = 0; k < 3; k++)
                body.Add(Kit.Ball(.10f - k * .015f, 1).At(aside * (.95f + k * .15f), .82f + lift - k * .26f, -1.45f - k * .55f).TintB());
        }

        return body.Gloss(.35f).Occlude(.4f, .4f, ground: false);
    });

    /// <summary>
    /// Pupils shift by -side, towards the nose. The white glint is a further .06 to the same side
    /// on both eyes, not mirrored, as if one light fell on them.
    /// </summary>
    private static readonly MeshRecipe BigEyes = new("Boss Eyes", 2200, static () => Both(static side => new Shape(
        Kit.Ball(.44f, 4).Scale(1, 1.1f, .75f).Paint(Palette.White).Gloss(.9f),
        Kit.Button(.21f, .26f, .06f, 16).TurnY(180).At(-side * .06f, -.04f, -.32f).Paint(Palette.Ink).Gloss(.8f),
        Kit.Button(.07f, .08f, .03f, 8).TurnY(180).At(-side * .06f - .06f, .07f, -.38f).Paint(Palette.White).Glow(1)).At(side * .58f, 0, 0)));

    /// <summary>
    /// With a radius of .45 against .44 and the same stretch, the lids just enclose the eyeballs.
    /// Keep them larger, or white shows through when he sleeps.
    /// </summary>
    private static readonly MeshRecipe BigLids = new("Boss Lids", 1600, static () => Both(static side => new Shape(
        Kit.Ball(.45f, 3).Scale(1, 1.1f, .75f).TintA(),
        Kit.Tube([new(-.28f, -.05f, -.29f), new(0, -.16f, -.36f), new(.28f, -.05f, -.29f)], .04f, 5, -1, 1).Paint(Palette.Ink))
            .At(side * .58f, 0, 0)));

    public static SceneObject Kraken()
    {
        Rgba skin = 0xE8607E, spots = 0xFFC4CE;
        // Both pairs of eyes share one place. The shut ones begin at scale 0, and the sleep clip
        // shrinks one pair while it grows the other.
        return new SceneObject("Kraken")
        {
            KrakenBody.Drawn(skin, spots), new SceneObject("Eyes", new Vector3(0, 2.1f, -1.42f)) { BigEyes.Drawn() },
            new SceneObject("Shut Eyes", new Vector3(0, 2.1f, -1.42f), scale: 0) { BigLids.Drawn(skin) },
            new SceneObject("Brows", new Vector3(0, 2.78f, -1.78f), scale: 3.6f) { Brows.Drawn(0x8E2F4C) },
            new SceneObject("Hat", new Vector3(0, 4.0f, 0), new(-6, 0, 6), 2.4f) { Hats.Pirate.Drawn() },
        };
    }

    /// <summary>Somebody's favourite, who has not been fed for years.</summary>
    public static SceneObject Teddy()
    {
        var teddy = new SceneObject("Look", new Vector3(0, -1.1f, 0), scale: 5.4f) { Nursery.Teddy.Drawn(0xD8935A) };
        // The .82 is on "Face" and not on the eyes, because the clips write scales from 0 to 1 on
        // "Eyes" and "Shut Eyes" and would overwrite it.
        return new SceneObject("Teddy")
        {
            teddy, new SceneObject("Face", new Vector3(0, 3.10f, -1.28f), scale: .82f)      // over all of the buttons that he was sewn with
            {
                new SceneObject("Eyes") { BigEyes.Drawn() }, new SceneObject("Shut Eyes", scale: 0) { BigLids.Drawn(0xD8935A) },
            },
            new SceneObject("Brows", new Vector3(0, 3.62f, -1.50f), scale: 3.1f) { Brows.Drawn(0x7A4630) },
            new SceneObject("Crown", new Vector3(0, 3.55f, 0), new(-4, 0, 0), 2.0f) { Hats.Crown.Drawn() },
        };
    }

    /// <summary>Guards what he has, and wants the rest.</summary>
    public static SceneObject Dragon()
    {
        var dragon = Grown(Pets.Dragon, 0x49B86A);
        // Placed in the pet's own space, before it is enlarged. There the face looks along +z, so
        // the brows, made for -z, are turned by 180.
        dragon.FindDeep("Head")!.Add(new SceneObject("Brows", new Vector3(0, .335f, .215f), new(0, 180, 0), .95f) { Brows.Drawn(0x1F7A4C) });
        return dragon;
    }

    /// <summary>Has come out of the woods because it smelt so good here.</summary>
    public static SceneObject Boar()
    {
        var boar = Grown(Pets.Boar);
        boar.FindDeep("Head")!.Add(new SceneObject("Crown", new Vector3(0, .30f, .02f), new(-6, 0, 8), .36f) { Hats.Crown.Drawn() });
        return boar;
    }

    /// <summary>
    /// Replaces the pet's pose: 8.8 times as large, sunk by 1.3 and turned to look along -z. The
    /// rig multiplies place and scale by the boss's size afterwards, so a boar of .92 ends at 8.096
    /// and -1.196. The pet must have a "Tail", which is hidden.
    /// </summary>
    private static SceneObject Grown(PetKind kind, Rgba? coat = null)
    {
        var pet = Pet.Create(kind, coat);
        (pet.Transform.LocalPosition, pet.Transform.LocalAngles, pet.Transform.LocalScale) = (new(0, -1.3f, 0), new(0, 180, 0), new(8.8f));
        pet.FindDeep("Tail")!.SetActive(false);
        return pet;
    }

    /// <summary>
    /// Nothing is mirrored here: the part gets -1 and then 1, and has to place itself by that sign.
    /// </summary>
    private static Shape Both(Func<int, Shape> part) => new(part(-1), part(1));
}

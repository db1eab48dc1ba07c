/*
 * Puts together the scenery on both sides of a station's rails. Build is one nested list of
 * places; its helpers wrap a mesh, a bench with a person, or a dog in an object with position,
 * size and contact shade. Luggage and flower tubs are drawn from two recipes made here, while
 * lamps, benches and people come from other classes. Nothing is updated here later: what moves
 * does so through the components that are attached.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A station's platform between the rails and us: benches, luggage and flowers, and whoever has come to meet the train.</summary>
internal static class Forecourt
{
    /// <summary>
    /// SeatHeight is measured on the unscaled bench. The traveller is not a child of that bench, so
    /// Bench multiplies it by Furniture: .42 * .62 puts the person .26 above the ground.
    /// </summary>
    private const float Furniture = .62f, SeatHeight = .42f, Traveller = .58f, Tub = .85f, Dog = .62f;

    /// <summary>Furniture turns its front to us.</summary>
    private const float TowardsUs = -112;

    /// <summary>
    /// Each piece starts where the one below it ends: the red case is .30 high, the blue one
    /// reaches from there to .54, and the round box stands on that. Change a height, and all above
    /// it must follow.
    /// </summary>
    private static readonly MeshRecipe Luggage = new("Railway Luggage", 1000, static () => new Shape(
        Suitcase(.74f, .30f, .44f, Palette.RedDark, Palette.Red),
        Suitcase(.60f, .24f, .38f, Palette.BlueDark, Palette.Blue).TurnY(14).At(.03f, .30f, 0),
        Suitcase(.20f, .46f, .40f, Palette.Wood, Palette.WoodLight).TurnY(-12).At(.56f, 0, -.04f),
        Kit.Cylinder(.17f, .15f, .02f, 18).At(-.05f, .54f, 0).Paint(Palette.PinkLight),
        Kit.Cylinder(.185f, .06f, .02f, 18).At(-.05f, .66f, 0).Paint(Palette.Pink)).Occlude(.35f, .15f));

    private static readonly MeshRecipe FlowerTub = new("Railway Flower Tub", 1500, static () =>
    {
        const int flowers = 11;
        Rgba[] petals = [Palette.Pink, Palette.White, Palette.Yellow, Palette.Violet];
        var tub = new Shape(
            Kit.Lathe([(0, 0, 0), (.24f, 0, .03f), (.33f, .30f, .03f), (.29f, .30f, .01f), (0, .27f, 0)], 20, null, 1)
                .Paint(Palette.MintDark, Palette.Mint),
            Kit.Ball(1, 2).Scale(.30f, .17f, .30f).At(0, .30f, 0).Paint(Palette.LeafDark, Palette.Leaf));
        for (int i = 0; i < flowers; i++)
        {
            // The square root spreads the flowers evenly over the disc instead of crowding them in
            // the middle: the first is .058 from the centre, the last .264. The squared distance
            // lowers the outer ones, from .48 down to .36, so that they follow the round foliage.
            float away = .27f * MathF.Sqrt((i + .5f) / flowers);
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            tub.Add(Kit.Ball(.068f, 1).At(sin * away, .49f - away * away * 1.9f, cos * away).Paint(petals[i % petals.Length]));
        }

        return tub.Occlude(.3f, .15f);
    });

    /// <summary>
    /// About the middle of a station's board, its rails along x = 0. What is tall stands farthest from the rails: there it hides nobody.
    /// </summary>
    public static SceneObject Build() => new("Forecourt")
    {
        Bench(2.05f, -1.95f, 2), Stands(FlowerTub, 2.95f, -1.4f, Tub),
        Ground.Waiting(1.8f, -.4f, 4), Stands(Luggage, 2.75f, -.25f, Furniture),
        Stands(Luggage, 1.3f, .6f, Furniture * .8f), Pup(2.05f, .35f), Stands(FlowerTub, 3.05f, .65f, Tub),
        Bench(2.75f, 1.55f, 9), Stands(FlowerTub, 2.1f, 2.2f, Tub * .8f),
        Ground.Waiting(-1.35f, .9f, 7), Stands(Luggage, -2.1f, 1.1f, Furniture), Stands(FlowerTub, -1.4f, 2.1f, Tub),
        Stands(Town.StreetLamp, -2.3f, 2.2f, 1),
    };

    private static SceneObject Stands(MeshRecipe look, float x, float z, float size) =>
        new(look.Name, new Vector3(x, 0, z), new(0, TowardsUs, 0), size) { look.Drawn(), new ContactShade { Radius = .5f } };

    /// <summary>With somebody on it who has time.</summary>
    private static SceneObject Bench(float x, float z, int number) => new("Seat", new Vector3(x, 0, z))
    {
        new SceneObject("Bench", Vector3.Zero, new(0, TowardsUs, 0), Furniture) { Town.Bench.Drawn(), new ContactShade { Sides = new(2, 1.3f) } },
        new SceneObject("Traveller", new Vector3(0, SeatHeight * Furniture, 0), default, Traveller)
        {
            new Onlooker { Room = new(.38f, .7f), LooksAtUs = true }, Ground.Person(number, FigureClips.SitAndCheer),
        },
    };

    private static SceneObject Pup(float x, float z)
    {
        var dog = Pet.Create(Pets.Dog);
        dog.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return new("Dog", new Vector3(x, 0, z), default, Dog)
        {
            new Onlooker { Room = new(.3f, .5f), LooksAtUs = true }, dog, new ContactShade { Radius = .4f },
        };
    }

    /// <summary>
    /// Both straps are .012 higher and deeper than the case and sit .004 lower, so they stand out
    /// on all the faces they cross and do not flicker in the same plane.
    /// </summary>
    private static Shape Suitcase(float wide, float high, float deep, Rgba dark, Rgba light) => new(
        Kit.Box(wide, high, deep, .05f, 1).Paint(dark, light).Gloss(.3f),
        Kit.Box(.06f, high + .012f, deep + .012f, .02f, 1).At(-wide * .28f, -.004f, 0).Paint(Palette.Cream),
        Kit.Box(.06f, high + .012f, deep + .012f, .02f, 1).At(wide * .28f, -.004f, 0).Paint(Palette.Cream));
}

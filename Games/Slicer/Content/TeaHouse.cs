namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Stands over the far end of the pool, lit for the evening. Friends on its terrace have brought snacks of their own, and throw them up for joy.
/// </summary>
internal static class TeaHouse
{
    private const float Deck = 2.1f, Edge = 6.9f, Front = 9.9f, Middle = -1.2f, FriendSize = 1.85f, Crown = .9f;

    private static readonly Rgba Timber = 0x9C5A45, TimberDark = 0x6B3B40, Paper = 0xFFD58A, Tiles = 0x3C5C96, TilesLight = 0x6C93C6;

    /// <summary>Planks on posts; the top is y = 0, the edge over the water z = 0.</summary>
    private static readonly MeshRecipe Terrace = new("Tea Terrace", 1500, static () =>
    {
        var terrace = new Shape(Kit.Box(11.4f, .20f, 3.4f, .05f, 1).At(0, -.20f, 1.7f).Paint(0xC98558, 0xE3A673),
            Kit.Box(11.6f, .24f, .18f, .05f, 1).At(0, -.34f, .02f).Paint(Timber));
        for (int i = 0; i < 7; i++)
            terrace.Add(Kit.Box(.24f, Deck + .3f, .24f, .05f, 1).At(i * 1.8f - 5.4f, -Deck - .5f, .2f).Paint(TimberDark, Timber));
        return terrace;
    });

    /// <summary>Stands on y = 0, its paper screens look along -z; 4 tall.</summary>
    private static readonly MeshRecipe House = new("Tea House", 4500, static () =>
    {
        var house = new Shape(Kit.Box(5.2f, 2.4f, 2, .06f, 1).At(0, 0, 1).Paint(TimberDark),
            Kit.Box(6.8f, 1.35f, 3.4f, .06f, 1, .5f).Taper(.55f, .22f)
                .Deform(static p => p with { Y = p.Y + .016f * MathF.Pow(MathF.Abs(p.X), 3) * (1 - p.Y / 1.35f) }).At(0, 2.3f, 1)
                .Paint(Tiles, TilesLight),
            Kit.Box(4, .2f, .5f, .08f, 2).At(0, 3.6f, 1).Paint(TimberDark));
        for (int i = 0; i < 4; i++)
        {
            float x = i * 1.24f - 1.86f;
            house.Add(Kit.Box(1.06f, 1.9f, .06f, .02f, 1).At(x, .25f, -.02f).Paint(0xFFB765, Paper).Glow(.9f),
                Kit.Box(.05f, 1.9f, .05f, .01f, 1).At(x, .25f, -.06f).Paint(Timber));
            for (int bar = 1; bar < 4; bar++) house.Add(Kit.Box(1.06f, .05f, .05f, .01f, 1).At(x, .25f + bar * .475f, -.06f).Paint(Timber));
        }

        return house;
    });

    /// <summary>Hangs from y = 0; tint A is its paper.</summary>
    private static readonly MeshRecipe Lantern = new("Spring Lantern", 750, static () => new Shape(
        Kit.Lathe([(.16f, -.98f, .02f), (.36f, -.82f, .14f), (.36f, -.46f, .14f), (.16f, -.30f, .02f)], 16, null, 3).TintA().Glow(.85f),
        Kit.Cylinder(.18f, .07f, .02f, 12).At(0, -.32f, 0).Paint(TimberDark), Kit.Cylinder(.18f, .07f, .02f, 12).At(0, -1.03f, 0).Paint(TimberDark),
        Kit.Cylinder(.02f, .30f, .005f, 6).At(0, -.30f, 0).Paint(TimberDark)));

    private static readonly Rgba[] Papers = [0xFF8A5C, 0xFFC85A, 0xFF7C8C];

    /// <summary>Each is seen over the bathers' heads, from the table and at the meal.</summary>
    private static readonly (PetKind Kind, float X, MeshRecipe Snack, float Size)[] Friends =
        [(Pets.Panda, -3.05f, Breakfast.Donut, 1.15f), (Pets.Fox, -1.35f, Breakfast.Cupcake, 1.15f), (Pets.Cat, .65f, Kitchen.Burger, 2.4f),
            (Pets.Penguin, 2.75f, Breakfast.Cupcake, 1.15f)];

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Terrace", new Vector3(-.6f, Deck, Edge)) { Terrace.Drawn() };
        yield return new SceneObject("House", new Vector3(Middle, Deck, Front)) { House.Drawn() };
        for (int i = 0; i < Friends.Length; i++) yield return Friend(i, i * .55f);
        for (int i = 0; i < 6; i++)
            yield return new SceneObject("Lantern", new Vector3(i * 1.7f - 5.1f, Deck - .3f, Edge - .1f), scale: .8f)
            {
                Lantern.Drawn(Papers[i % Papers.Length]),
            };
    }

    /// <summary>Who jumps and what flies take turns.</summary>
    private static SceneObject Friend(int number, float phase)
    {
        var (kind, x, snack, size) = Friends[number];
        var pet = Pet.Create(kind);
        pet.Add(new Hopping { Height = .16f, Phase = phase + 1 });
        return new("Friend", new Vector3(x, Deck, Edge + .8f), new(0, 180 + x * 3, 0), FriendSize)
        {
            pet,
            new SceneObject("Snack", new Vector3(0, Crown, 0), default, size / FriendSize)
            {
                new SceneObject(snack.Name) { snack.Drawn(), new Hopping { Height = 1.3f, Phase = phase } },
            },
        };
    }
}

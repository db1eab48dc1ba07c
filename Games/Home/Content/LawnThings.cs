namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What lies and stands on a new lawn or floor by itself, so that it is never bare: flower beds, a pond, and the little house where a new player
/// lives until he has a room. All of it hops aside for whatever he puts there, and nothing looks like what he can put up himself.
/// </summary>
internal static class LawnThings
{
    private const float HutSize = 1.25f, HutWide = 1.3f, DuckSize = .85f, Paddles = 24;

    /// <param name="items">What the player has put up.</param>
    public static SceneObject Build(SceneObject items)
    {
        SceneObject[] things =
        [
            // Near enough to the path to be in the picture of whoever walks there. What needs most room chooses first.
            // The house lies beside the lawn: on it, it would hide whoever walks behind it, and land that he pays for.
            Standing("start", new(5.15f, -SectionParts.Step, .9f), 58, .9f, Hut(), until: "house"),
            Standing("yard", new(1.8f, 0, 11.4f), 0, 1.65f, Pond(), new CapsuleCollider { Radius = .9f, Height = 2.2f, Centre = new(0, .6f, 0) }),
            Standing("start", new(-2.1f, 0, -1.7f), -14, .9f, Picnic()),
            Bed("start", -3.1f, .6f), Bed("start", 1.15f, -2.1f),
            Bed("garden", -1.35f, 3.8f), Bed("garden", 2.9f, 5.9f), Bed("garden", -1.7f, 6.5f),
            Bed("yard", 1.4f, 9), Bed("yard", -2.3f, 12.1f),
            Standing("kitchen", new(-8.5f, 0, 18.75f), 12, .7f, Harvest()),
        ];
        return new("Lawn Things")
        {
            new LawnOrder { Items = items, Things = [.. things.Select(static thing => thing.Require<MakesWay>())] }, things,
        };
    }

    private static SceneObject Bed(string plot, float x, float z) => Standing(plot, new(x, 0, z), x * 90, .6f, new("Flowers")
    {
        SectionParts.Airy(FrontGarden.FlowerBed), new ContactShade { Radius = .8f }, Fluttering.Butterfly(x * 3 + z),
    });

    /// <param name="plot">The land that it belongs to.</param>
    /// <param name="reach">From its middle to where other things may stand: nobody gets stuck between them and what is solid.</param>
    private static SceneObject Standing(string plot, Vector3 place, float turn, float reach, SceneObject model, Collider? solid = null,
        string? until = null)
    {
        var thing = new SceneObject(model.Name + " Place", place, new(0, turn, 0)) { model };
        if (solid != null) thing.Add(solid);
        thing.Add(new MakesWay { Land = plot, Until = until, Reach = reach, Model = model, Solid = solid });
        return thing;
    }

    private static SceneObject Hut() => new("Hut")
    {
        new SceneObject("Walls", scale: HutSize) { Town.Cottage.Drawn(), new ContactShade { Sides = new(HutWide + .3f) } },
    };

    private static SceneObject Picnic() => new("Picnic") { SectionParts.Airy(FrontGarden.Picnic) };

    /// <summary>What came in from the garden, and waits to be cooked.</summary>
    private static SceneObject Harvest()
    {
        const float crate = .75f, rim = .6f * crate;
        var harvest = new SceneObject("Harvest")
        {
            new SceneObject("Crate", scale: crate) { Harbour.Crate.Drawn(), new ContactShade { Sides = new(.9f) } },
            new SceneObject("Pumpkin", new Vector3(-.55f, 0, -.1f), default, .9f) { Garden.Pumpkin.Drawn(), new ContactShade { Radius = .3f } },
            new SceneObject("Melon", new Vector3(.5f, 0, -.15f), new(0, 40, 0), .8f) { Garden.Melon.Drawn(), new ContactShade { Radius = .25f } },
        };
        foreach (var (x, z, y) in ((float, float, float)[])[(-.1f, -.1f, 0), (.1f, -.08f, 0), (-.09f, .1f, 0), (.1f, .11f, 0), (0, 0, .12f)])
            harvest.Add(new SceneObject("Apple", position: new(x, rim + y, z)) { Garden.Apple.Drawn() });
        return harvest;
    }

    private static SceneObject Pond() => new("Pond")
    {
        FrontGarden.Pond.Drawn(),
        new SceneObject("Ducks")
        {
            new Whirling { DegreesPerSecond = Paddles },
            new SceneObject("Mother", new Vector3(-.5f, .02f, .05f), default, DuckSize) { Playthings.Duckling.Drawn(Palette.White) },
            new SceneObject("Duckling", new Vector3(-.36f, .03f, -.36f), new(0, -40, 0), DuckSize * .6f) { Playthings.Duckling.Drawn() },
        },
    };
}

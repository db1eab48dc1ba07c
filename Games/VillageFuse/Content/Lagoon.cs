namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The lagoon around the board: who lives and drifts on it, the village across the bay, and petals on the wind.</summary>
internal static class Lagoon
{
    public const float Water = .16f;

    /// <summary>From the middle of a swimmer to his nose, for his size.</summary>
    private const float SwimmerReach = .5f;

    /// <summary>We look down on them: whoever looks up shows his face.</summary>
    private const float LooksUp = 26;

    private static readonly (float X, float Z, float Turn, float Size, bool Blooms)[] Lilies =
    [
        (5.9f, -2.1f, 20, 1.1f, true), (6.5f, -1.6f, 130, .8f, false), (-.6f, -4.9f, 250, .8f, false), (-4.6f, -1.9f, 60, .9f, true),
        (-5.1f, -1.4f, 200, .6f, false), (5.9f, .4f, 310, .8f, true),
    ];

    /// <summary>They watch how the first village is built, and make room for it.</summary>
    private static readonly (MeshRecipe Kind, float X, float Z, float Turn, float Size)[] Escort =
    [
        (BathToys.Duck, 2.97f, -1.3f, -10, .85f), (BathToys.Frog, .76f, -3.15f, 10, .85f), (BathToys.Whale, -4.2f, .6f, 10, 1.2f),
        (BathToys.Fish, -3.3f, 1, 0, .8f), (BathToys.Fish, 4.39f, -2.19f, -10, .7f), (BathToys.Duck, 1.4f, -4.7f, 10, .7f),
    ];

    /// <summary>Play over land that will rise one day, and dive when it does.</summary>
    private static readonly (MeshRecipe Kind, float X, float Z, float Turn, float Size)[] Divers =
    [
        (BathToys.Fish, 2.75f, -.95f, -10, .9f), (BathToys.Frog, 4.1f, .9f, -10, 1),
    ];

    private static readonly Vector3 Boat = new(.1f, Water, 2.95f), BoatInStorm = new(.6f, Water, 3.6f);

    private static readonly ParticleStyle Petals = new()
    {
        Mesh = Waterside.Petal, Colours = [0xFFB3CB, 0xFF9FC0, 0xFF8BB0], Glow = .15f, Size = .12f, Life = 7, Speed = .55f, Spread = 30,
        Radius = 6, Gravity = .02f, Rate = 8, Spin = 90,
    };

    /// <param name="storm">Darkens the morning when it comes.</param>
    public static IEnumerable<SceneObject> Build(VillageFuseEngine engine, Mood mood, SceneObject homeShore, SceneObject? storm = null)
    {
        var water = new Water { ShoreReach = 10, Shallow = 0xB4F5E2, Middle = 0x45CFE0, Deep = 0x1B93DA };
        yield return new SceneObject("Water", position: new(0, Water, 0))
        {
            water, new Shoreline { Engine = engine, Water = water, OtherSide = homeShore.Transform },
        };
        var air = new SceneObject("Air") { mood };
        if (storm != null) air.Add(new StormLight { Mood = mood, Storm = storm });
        yield return air;
        foreach (var (x, z, turn, size, blooms) in Lilies)
        {
            var lily = new SceneObject("Lily", new Vector3(x, Water + .01f, z), new(0, turn, 0), size) { Waterside.LilyPad.Airy() };
            if (blooms) lily.Add(new SceneObject("Lotus", new Vector3(.1f, .03f, 0)) { Waterside.Lotus.Airy() });
            yield return lily;
        }

        foreach (var (kind, x, z, turn, size) in storm == null ? Divers : Escort)
        {
            var diver = Swimmer(kind, new(x, Water, z), turn, size);
            diver.Add(new Diving { Engine = engine });
            yield return diver;
        }

        yield return new SceneObject("Boat", storm == null ? Boat : BoatInStorm, new(0, 20, 0), .6f)
        {
            new Diving { Engine = engine }, new SceneObject("Afloat") { new Afloating(), new OnlyWhole { Reach = SwimmerReach }, Harbour.Boat.Drawn() },
        };
        yield return homeShore;
        yield return new SceneObject("Petals", new Vector3(-2, 3, 1), new(0, 0, -80)) { new Particles { Style = Petals, IsEmitting = true } };
    }

    /// <param name="turn">By which he looks past us.</param>
    private static SceneObject Swimmer(MeshRecipe kind, Vector3 place, float turn, float size) =>
        new(kind.Name, place, new(LooksUp, BoardScene.Heading + turn, 0), size)
        {
            new SceneObject("Afloat") { new Afloating(), new OnlyWhole { Reach = SwimmerReach * size }, kind.Drawn() },
        };

    public static Mood Morning() => new()
    {
        Sun = new Vector3(1, .91f, .68f) * .86f, SkyLight = new Vector3(.97f, .96f, 1.12f) * .56f,
        GroundLight = new Vector3(1.08f, .95f, .92f) * .52f,
        SunHeading = BoardScene.Heading, SunAside = 64, SunHeight = 33, SkyTop = 0xFFF4D2, SkyHorizon = 0xFFF4D2, SkyBottom = 0xE6FBE0, Horizon = 1,
        FogFrom = 32, FogTo = 60, FogMost = .6f,
    };
}

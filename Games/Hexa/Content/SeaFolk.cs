/*
 * Sets five onlookers in the water round the island, each an outer object that holds an Onlooker,
 * the visible body and a ring of foam. Build yields them one by one as the caller enumerates, and
 * its local Of does the wrapping. The grid, the player, the promises, the bud and one common list
 * go to all five.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who watches the island from the sea: a whale, gulls on a rock, a boat that sails by, a duck with her young, and an octopus.</summary>
public static class SeaFolk
{
    private const float NoseUp = 28;

    /// <summary>
    /// Order matters to Rock: its gulls stand on the first two entries, at the same height as the
    /// stacks' own origins.
    /// </summary>
    private static readonly (float X, float Z, float High, float Wide)[] Stacks =
        [(0, .25f, .62f, .5f), (.62f, -.3f, .34f, .44f), (-.5f, -.42f, .2f, .4f)];

    private static readonly (float X, float Z, float Turn, float Size)[] Family =
        [(-.38f, .1f, -20, 1.2f), (.32f, -.1f, 8, .66f), (.66f, .36f, 20, .6f)];

    private static readonly ParticleStyle Spout = new()
    {
        Mesh = Play.PlainBall, Size = .07f, SizeSpread = .4f, Speed = 1.7f, Spread = 16, Gravity = 4, Life = .8f, Radius = .02f, Rate = 34,
        Glow = .5f, Colours = [Palette.White, 0xD8FBF4],
    };

    public static IEnumerable<SceneObject> Build(GridManager grid, Transform player, Promises promises, Bud bud)
    {
        // Made when enumeration begins, so going through the result twice gives a second list and
        // a second set of objects.
        var all = new List<Onlooker>();
        yield return Of(Whale(), 1.9f, sway: 8);
        yield return Of(Rock(), 1.15f);
        yield return Of(Boat(), 1.2f, sway: 5);
        yield return Of(Ducks(), 1.15f, sway: 4);
        yield return Of(new SceneObject("Octopus", new Vector3(0, .16f, 0), new(8, 0, 0), 1) { BathToys.Octopus.Drawn() }, 1.8f, sway: 10);

        // The onlooker sits on the outer object but is handed the inner body's transform. Foam
        // shrinks as size grows: .8 / 1.9 is about .42 for the whale, .8 / 1.15 about .7 for the
        // rock.
        SceneObject Of(SceneObject body, float size, float sway = 0) => new(body.Name)
        {
            new Onlooker
            {
                Grid = grid, Player = player, Promises = promises, Bud = bud, All = all, Body = body.Transform, Size = size, Sway = sway,
            },
            body, new SceneObject("Foam", scale: .8f / size) { Waves.Ripple.Airy(0x8CF2D4) },
        };
    }

    private static SceneObject Whale() => new("Whale", new Vector3(0, .2f, 0), new(NoseUp, 0, 0), 1)
    {
        BathToys.Whale.Drawn(), new SceneObject("Spout", new Vector3(0, .36f, -.06f)) { new Particles { Style = Spout, IsEmitting = true } },
    };

    private static SceneObject Rock()
    {
        var rock = new SceneObject("Rock");
        foreach (var (x, z, high, wide) in Stacks)
            rock.Add(new SceneObject("Stack", new Vector3(x, high, z), default, wide) { Basalt.Column.Drawn(0xB7B3E6) });
        // X is written as 0, equal to Stacks[0].X; whoever moves that stack sideways must move
        // this gull too.
        rock.Add(new SceneObject("Gull", new Vector3(0, Stacks[0].High, Stacks[0].Z), new(0, 160, 0), 1.7f) { Waves.Gull.Drawn() });
        rock.Add(new SceneObject("Gull", new Vector3(Stacks[1].X, Stacks[1].High, Stacks[1].Z), new(0, 205, 0), 1.4f) { Waves.Gull.Drawn() });
        return rock;
    }

    private static SceneObject Ducks()
    {
        var family = new SceneObject("Ducks");
        // Height follows size: .26 * 1.2 = .312 for the first duck, .26 * .6 = .156 for the last.
        foreach (var (x, z, turn, size) in Family)
            family.Add(new SceneObject("Duck", new Vector3(x, .26f * size, z), new(0, turn, 0), size) { BathToys.Duck.Drawn() });
        return family;
    }

    private static SceneObject Boat() => new("Boat", Vector3.Zero, new(0, 60, 0), 1) { Harbour.Boat.Drawn() };
}

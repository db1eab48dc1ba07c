/*
 * Lays out one stretch of scenery, 140.8 long, under a single object whose Returning component is
 * given that same length. Build puts down the lawn first, then a stand or a grove at each place on
 * both sides, then the clouds. Variety comes from arithmetic on running numbers instead of chance,
 * so every build looks the same. The lawn and cloud renderers are also handed out in lists,
 * through which StadiumAir later recolours them for the weather.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The lawn around the track, the stands on both sides with their crowds, and the trees behind: without end.</summary>
internal static class Stadium
{
    /// <summary>After so much track the same stands come again.</summary>
    private const float Depth = 140.8f;

    /// <summary>The winner is looked at from the front: behind him there are people, too.</summary>
    private const float Behind = 50;

    /// <summary>
    /// The measures hang together: 22 stands of 6.4 and 11 lawn pieces of 12.8 both make 140.8,
    /// which is Depth. Change one alone and a gap or an overlap appears where the stretch repeats.
    /// </summary>
    private const float StandAt = 6.4f, StandLength = 6.4f, LawnWide = 60, LawnPiece = 12.8f;
    private const int Rows = 3, Places = 4, StandsInRow = 5, Stands = 22;

    /// <summary>A piece of grass as long as two stands; tint A.</summary>
    private static readonly MeshRecipe Lawn = new("Sprint Lawn", 500, static () =>
    {
        var lawn = new Shape();
        // The two stripes are 6.4 deep each and centred at z = -3.2 and 3.2, so the piece reaches
        // equally far to both sides of its origin. The second is tinted .93 instead of 1, which
        // gives the mown look.
        for (int stripe = 0; stripe < 2; stripe++)
            lawn.Add(Kit.Box(LawnWide, .4f, LawnPiece / 2, .01f, 1, 6).At(0, -.4f, (stripe - .5f) * LawnPiece / 2).TintA(1 - stripe * .07f));
        return lawn;
    });

    private static readonly Rgba[] Seats = [Palette.Pink, Palette.Mint, Palette.Violet, Palette.Orange];

    public static SceneObject Build(out List<MeshRenderer> lawns, out List<MeshRenderer> clouds)
    {
        (lawns, clouds) = ([], []);
        var land = new SceneObject("Stadium") { new Returning { Depth = Depth, Behind = Behind } };
        for (float z = 0; z < Depth; z += LawnPiece)
        {
            var lawn = Lawn.Airy(Palette.Grass);
            lawns.Add(lawn);
            land.Add(new SceneObject("Lawn", position: new(0, -SprintMeshes.LawnDepth, z)) { lawn });
        }

        // Each sixth place is a grove: i = 5, 11 and 17 on either side, which leaves 19 stands
        // there.
        for (int i = 0; i < Stands; i++)
            foreach (int side in SprintMeshes.Sides)
            {
                float z = i * StandLength;
                land.Add(i % (StandsInRow + 1) == StandsInRow ? Grove(side, z, i) : Stand(side, z, i));
            }

        // The remainders scatter the clouds within bounds: 15 to 23 aside and 11 to 15 up, left
        // for even numbers and right for odd ones. Cloud 3, for example, hangs at x = 21, y = 15,
        // z = 52.8 with a scale of about 2.7.
        for (int i = 0; i < 8; i++)
        {
            var cloud = Nature.Cloud.Airy();
            clouds.Add(cloud);
            float side = i % 2 * 2 - 1;
            land.Add(new SceneObject(
                "Cloud", new Vector3(side * (15 + i * 5 % 9), 11 + i * 3 % 5, i * Depth / 8), new(0, i * 77, 0), 2.2f + i * .7f % 1.6f) { cloud });
        }

        return land;
    }

    /// <param name="side">-1 stands on the left.</param>
    private static SceneObject Stand(int side, float z, int number)
    {
        // Neighbouring stands differ because the number walks through the four colours; the flag
        // takes the next colour, so it stands out from its own seats.
        var colour = Seats[number % Seats.Length];
        var stand = new SceneObject("Stand", position: new(side * StandAt, -SprintMeshes.LawnDepth, z))
        {
            new SceneObject("Seats", Vector3.Zero, angles: new(0, side < 0 ? 180 : 0, 0)) { SprintMeshes.Stand.Airy(colour) },
            new SceneObject("Flag", new Vector3(side * 2.75f, 2.85f, 0), new(0, side * 12 - 10, 0),
                1.5f) { Play.Flag.Airy(Seats[(number + 1) % Seats.Length]) },
            new Crowd { Side = side, Number = number },
        };
        for (int i = 0; i < Rows * Places; i++)
        {
            // Twelve fans fill three rows of four, each row higher and farther out. The last term
            // shifts them by 0, .12 or .24, so that they don't stand in a grid. Fan 5 is in row 1
            // at place 1: along = -.5 * 1.35 + .24 = -.435.
            var (row, place) = Math.DivRem(i, Places);
            float along = (place - (Places - 1) / 2f) * 1.35f + i * 7 % 3 * .12f;
            stand.Add(new SceneObject("Fan", new Vector3(side * (.1f + row * 1.05f), .78f + row * .7f, along), new(0, side * 62, 0), .95f)
            {
                SprintMeshes.Fan.Airy(Rgba.Lerp(colour, Rgba.White, i * 5 % 3 * .16f), Palette.Skins[(number + i * 7) % 3]),
            });
        }

        return stand;
    }

    /// <summary>The crowd must breathe somewhere.</summary>
    private static SceneObject Grove(int side, float z, int number) => new("Grove", position: new(side * 9.5f, -SprintMeshes.LawnDepth, z))
    {
        new SceneObject("Tree", new Vector3(side * -1.4f, 0, -1.5f), new(0, number * 40, 0), 2) { Nature.PlainTree.Airy() },
        new SceneObject("Pine", new Vector3(side * 1.2f, 0, 0), new(0, number * 70, 0), 2.6f) { Nature.PlainPine.Airy() },
        new SceneObject("Tree", new Vector3(side * 3.8f, 0, 1.6f), new(0, number * 90, 0), 2.3f) { Nature.PlainTree.Airy() },
    };
}

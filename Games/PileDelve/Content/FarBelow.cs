namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The sea from which the tower rises. From its top the islands lie small in the haze; they come up to whoever dives, and he lands on one of them.
/// </summary>
internal sealed class FarBelow : Component
{
    /// <summary>However high the tower is, the sea seems to lie no deeper than so many units: it stays a picture.</summary>
    private const float Deepest = 32;

    /// <summary>From where one stands on the goal to the ground of its island.</summary>
    private const float Foot = .62f + .32f;

    /// <summary>Things that are far away are large and far from the middle, as the picture widens with the distance.</summary>
    private static readonly (MeshRecipe Kind, float X, float Z, float Turn, float Size)[] Isles =
    [
        (IsleMeshes.Light, -2.9f, 17, 20, .42f), (IsleMeshes.Village, 3.5f, 21, -16, .55f), (IsleMeshes.Wood, -4.4f, 28, 60, .6f),
        (IsleMeshes.Wood, 5.6f, 35, 0, .7f), (IsleMeshes.Village, -5.8f, 42, 14, .85f), (IsleMeshes.Light, 7.2f, 52, -20, .9f),
        (IsleMeshes.Wood, -9.4f, 60, 120, 1), (IsleMeshes.Village, 7.6f, 70, -12, 1.15f), (IsleMeshes.Light, -9, 79, 10, 1.2f),
        (IsleMeshes.Wood, 13, 90, 40, 1.3f), (IsleMeshes.Village, -13, 100, 20, 1.5f), (IsleMeshes.Wood, 5, 112, 200, 1.3f),
        (IsleMeshes.Light, 23, 118, 0, 1.6f), (IsleMeshes.Wood, -26, 126, 80, 1.8f),
        (IsleMeshes.Wood, 15, 30, 30, .9f), (IsleMeshes.Village, -17, 36, 30, 1), (IsleMeshes.Wood, -25, 62, 10, 1.4f),
        (IsleMeshes.Village, 25, 58, -30, 1.3f), (IsleMeshes.Wood, 42, 92, 150, 2), (IsleMeshes.Light, -42, 96, 40, 1.8f),
    ];

    private static readonly (float X, float Z, float Turn, float Size)[] Boats =
    [
        (2.3f, 8.6f, 60, .5f), (-2.4f, 10.4f, -60, .5f), (-1.8f, 23, -70, .6f), (2.6f, 29, 110, .7f), (-2.4f, 36, 40, .9f), (3, 46, -60, 1.1f),
        (-3.6f, 55, 80, 1.3f), (2.6f, 62, 120, 1.5f), (-2.8f, 72, -50, 1.7f),
    ];

    private float height = float.MaxValue;

    public required PileDelveEngine Engine { get; init; }

    /// <param name="sea">Its colour below the sky of the level.</param>
    public static SceneObject Build(PileDelveEngine engine, Rgba sea)
    {
        var land = new SceneObject("Far Below")
        {
            new FarBelow { Engine = engine }, new SceneObject("Sea") { IsleMeshes.Sea.Airy(sea) },
            new SceneObject("Home") { IsleMeshes.Home.Drawn() },
        };
        for (int i = 0; i < Isles.Length; i++)
        {
            var (kind, x, z, turn, size) = Isles[i];
            var (wall, roof) = Palette.Houses[i % Palette.Houses.Length];
            land.Add(new SceneObject(kind.Name, new Vector3(x, 0, z), new(0, turn, 0), size) { kind.Airy(roof, wall) });
        }

        foreach (var (x, z, turn, size) in Boats)
            land.Add(new SceneObject("Boat", new Vector3(x, 0, z), new(0, turn, 0), size) { Harbour.Boat.Airy() });
        return land;
    }

    protected override void OnLateUpdate()
    {
        float goal = Engine._stack._goalRing.Transform.Position.Y;
        height = MathF.Min(height, MathF.Max(0, Stage.Current.Camera.Position.Y - DelveScene.CameraSeat.Y - goal));
        float seeming = Deepest * (1 - MathF.Exp(-height / Deepest));
        Transform.Position = new(0, goal + height - seeming - Foot, 0);
    }
}

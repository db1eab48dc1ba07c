/*
 * Registers the four courses as scenes, each built from its own dish by the same TableScene, and
 * the game under the first one's name. The lambdas put off the building until a scene or the toy
 * is asked for.
 */
namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Four courses over a hot spring, and their toy on the arcade's shelf.</summary>
public sealed class SlicerContent : Runtime.Content
{
    public const string SCENE = "Slicer/Melon", SECOND = "Slicer/Pizza", THIRD = "Slicer/Cake", FOURTH = "Slicer/Cheese";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, static () => TableScene.Build(Dish.Melon));
        Assets.RegisterScene(SECOND, static () => TableScene.Build(Dish.Pizza));
        Assets.RegisterScene(THIRD, static () => TableScene.Build(Dish.Cake));
        Assets.RegisterScene(FOURTH, static () => TableScene.Build(Dish.Cheese));
        new ArcadeGame(SCENE, "Slicer", new(Toy)) { HasOwnEnd = true }.Register();
    }

    private static SceneObject Toy()
    {
        // The toy is cut by the real cutter, so both halves show the melon's inside; the smaller
        // offset below moves one half up and aside to open the gap.
        MeshCutter.Cut(Melon.Whole, new(Vector3.Normalize(new(.8f, 1, 0)), -.9f), Melon.Inside, out var off, out var rest);
        return new("Slicer")
        {
            new SceneObject("Melon", new Vector3(-.04f, .74f, 0), scale: .275f)
            {
                new SceneObject("Rest") { new MeshRenderer { Mesh = rest } },
                new SceneObject("Off", new Vector3(.55f, .6f, -.1f), new(0, 0, -9)) { new MeshRenderer { Mesh = off } },
                new SceneObject("Pip", new Vector3(-.9f, -.5f, -.62f), new(0, 0, 14), 1.6f) { Melon.Pip.Drawn() },
            },
        };
    }
}

/*
 * Registers the scene's builder under SCENE and an arcade game under the same key, so the two must
 * stay equal. The toy is passed as a method.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the island of sand, and its toy on the arcade's tree.</summary>
public sealed class SandboxContent : Content
{
    public const string SCENE = "Sandbox/Island";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, SandboxScene.Build);
        new ArcadeGame(SCENE, "Sandbox", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        // The grass hangs under the soil and shares its scale, so it begins at .60 * .72 = .432.
        // The water sits at .72, the top of a block of height 1 at that scale.
        var toy = new SceneObject("Sandbox")
        {
            new SceneObject("Soil", new Vector3(-.37f, 0, .1f), new(0, 20, 0), .72f) { SandBlocks.Soil.Drawn(),
                new SceneObject("Grass", new Vector3(0, SandBlocks.GrassRoot, 0)) { SandBlocks.Grass.Drawn() } },
            new SceneObject("Sand", new Vector3(.42f, 0, .16f), new(0, 8, 0), .72f) { SandBlocks.Sand.Drawn() },
            new SceneObject("Water", new Vector3(.06f, .72f, .12f), new(0, 32, 0), .66f) { SandBlocks.Drop.Drawn() },
        };
        toy.Add(new SceneObject("Shovel", new Vector3(.12f, .12f, -.42f), new(0, 90, -24), .9f) { Tools.Pickaxe.Drawn() });
        return toy;
    }
}

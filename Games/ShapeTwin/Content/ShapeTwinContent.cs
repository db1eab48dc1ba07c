/*
 * Makes the tub known to the runtime under one key, which the scene and its arcade entry share, so
 * both must use SCENE. Toy builds the model that stands for the game in the arcade.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the tub, and its toy in the arcade's tree.</summary>
public sealed class ShapeTwinContent : Content
{
    public const string SCENE = "ShapeTwin/Tub";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, TubScene.Build);
        new ArcadeGame(SCENE, "Shape Twin", new(Toy)) { HasOwnEnd = true }.Register();
    }

    private static SceneObject Toy()
    {
        var toy = new SceneObject("Shape Twin");
        // Two ducks stand side by side, turned 20 degrees in opposite ways, and a third sits above
        // the middle.
        foreach (var (x, y, turn) in ((float, float, float)[])[(-.42f, .4f, 20), (.42f, .4f, -20), (0, 1.05f, 0)])
            toy.Add(new SceneObject("Duck", new Vector3(x, y, 0), new(0, turn, 0), .95f) { BathToys.Duck.Drawn() });
        return toy;
    }
}

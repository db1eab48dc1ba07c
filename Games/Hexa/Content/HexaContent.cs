/*
 * Registers the island's scene and its entry in the arcade under one name, so that both must
 * change together. Toy builds the small model for the shelf from three columns, a pine and a gem.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>An island of basalt in a jade sea, and its toy on the arcade's shelf.</summary>
public sealed class HexaContent : Content
{
    /// <summary>Companions are larger in the scene of this name.</summary>
    public const string SCENE = "Hexa";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, IslandScene.Build);
        new ArcadeGame(SCENE, "Hex Island", new(Toy)) { HasOwnEnd = true }.Register();
    }

    private static SceneObject Toy()
    {
        var toy = new SceneObject("Hex Island");
        foreach (var (x, z, high, moss) in ((float, float, float, Rgba)[])[(0, .3f, .62f, 0x62CC72), (-.36f, -.32f, .42f, 0xDDF06C),
            (.36f, -.32f, .26f, 0x8FDC6E)])
            toy.Add(new SceneObject("Column", new Vector3(x, high, z), angles: default, scale: .41f)
            {
                new SceneObject("Stone", new Transform { LocalScale = new(1, high / (2.4f * .41f), 1) }) { Basalt.Column.Drawn(moss) },
            });
        // Stands on the first column, whose height is the same .62.
        toy.Add(new SceneObject("Pine", new Vector3(0, .62f, .34f), angles: default, scale: .5f) { Nature.Pine.Drawn() });
        // Shares X and Z with the third column and hangs .24 above its height of .26.
        toy.Add(new SceneObject("Gem", new Vector3(.36f, .5f, -.32f), new(0, 20, 10), .9f) { Treasure.Amber.Drawn() });
        return toy;
    }
}

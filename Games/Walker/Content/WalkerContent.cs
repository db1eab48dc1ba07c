namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A house at night, with a cake at its far end, and its toy in the arcade's tree.</summary>
public sealed class WalkerContent : Content
{
    public const string SCENE = "Walker/House";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, HouseScene.Build);
        new ArcadeGame(SCENE, "Walker", new(Toy)).Register();
    }

    private static SceneObject Toy() => new("Walker")
    {
        new SceneObject("Dog", new Vector3(0, 0, .15f), new(0, 12, 0), .52f) { Midnight.Sleeper.Drawn(HouseItems.Brown) },
        new SceneObject("Peel", new Vector3(.5f, 0, -.75f), new(0, 30, 0), .9f) { Midnight.Peel.Drawn() },
    };
}

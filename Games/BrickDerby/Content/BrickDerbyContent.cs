namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Three racers on a small moon, a rocket for the first who builds the steps to it, and a toy in the arcade's tree.</summary>
public sealed class BrickDerbyContent : Content
{
    public const string SCENE = "BrickDerby/Moon";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, MoonScene.Build);
        new ArcadeGame(SCENE, "Brick Derby", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        var toy = new SceneObject("Brick Derby") { new SceneObject("Rocket", new Vector3(.12f, 0, .2f), scale: .31f) { Moon.Rocket.Drawn() } };
        for (int i = 0; i < 4; i++)
            toy.Add(new SceneObject("Brick", new Vector3(-.42f, i * .18f, -.45f + i * .03f), new(0, i * 9 - 10, 0),
                .67f) { Moon.Brick.Drawn(Racers.Colours[i % 3]) });
        return toy;
    }
}

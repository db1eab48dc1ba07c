/*
 * Registers the alley's builder under SCENE and offers that scene as a game in the arcade, with
 * Toy to build the small model for it. Register has to run before anything loads SCENE.
 */
namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Two plungers, an alley without end, and its toy in the arcade's tree.</summary>
public sealed class WallJumperContent : Content
{
    public const string SCENE = "WallJumper/Alley";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, AlleyScene.Build);
        new ArcadeGame(SCENE, "Wall Jumper", new(Toy)).Register();
    }

    private static SceneObject Toy() => new("Wall Jumper")
    {
        new SceneObject("Wall", new Vector3(.62f, 0, .1f))
        {
            // The band measures .04 more than the plaster in width and depth, so it stands out by
            // .02 on each side instead of sharing its faces.
            new SceneObject("Plaster", new Transform { LocalScale = new(.3f, 1.75f, .9f) }) { Play.Cube.Drawn(0xFFF7EA) },
            new SceneObject("Band", new Transform
            {
                LocalPosition = new(0, .34f, 0), LocalScale = new(.34f, .12f, .94f)
            }) { Play.Cube.Drawn(0x2F6FE4) },
        },
        new SceneObject("Hero", new Vector3(-.2f, .68f, -.05f), scale: .78f) { JumperFigure.Puppet(facing: 1) },
    };
}

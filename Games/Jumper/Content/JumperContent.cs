namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A pogo stick, a river full of backs and of teeth, and its toy in the arcade's tree.</summary>
public sealed class JumperContent : Content
{
    public const string SCENE = "Jumper/River";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, RiverScene.Build);
        new ArcadeGame(SCENE, "Jumper", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        var hippo = new SceneObject("Hippo", new Vector3(0, .56f, .1f), new(0, 160, 0), .58f);
        hippo.Add(new SceneObject("Look", new Transform { LocalScale = new(1, 1, 1.9f) }) { HippoLook.Build(0xB49BE8, length: 1.9f) });
        return new("Jumper")
        {
            hippo, new SceneObject("Hero", new Vector3(.06f, .55f, .26f), new(0, 160, 0), .55f) { PogoFigure.Build(out _) },
        };
    }
}

namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A cliff of ice with a shark below it, and its toy in the arcade's tree.</summary>
public sealed class ClimberContent : Content
{
    public const string SCENE = "Climber/Cliff";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, CliffScene.Build);
        new ArcadeGame(SCENE, "Climber", new(Toy)).Register();
    }

    private static SceneObject Toy() => new("Climber")
    {
        new SceneObject("Shark", new Vector3(0, .42f, 0), scale: .56f) { ClimbMeshes.Shark.Drawn() },
        new SceneObject("Foam", new Vector3(0, .34f, 0), scale: .56f) { ClimbMeshes.Foam.Airy(0xF2FDFF) },
    };
}

namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A cliff of ice with a shark below it, and its toy on the arcade's shelf.</summary>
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
        new SceneObject("Shark", new Vector3(0, .30f, 0), scale: .58f) { ClimbMeshes.Shark.Drawn() },
        new SceneObject("Foam", new Vector3(0, .22f, 0), scale: .58f) { ClimbMeshes.Foam.Airy(0xF2FDFF) },
    };
}

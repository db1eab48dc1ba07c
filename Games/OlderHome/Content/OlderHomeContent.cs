namespace Quandrel.OlderHome;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The older home: a house in a giant tree, its garden, and the way to the small games.</summary>
public sealed class OlderHomeContent : Content
{
    public const string SCENE = "Scenes/Home Legacy";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, HomeScene.Build);
        new ArcadeGame(SCENE, "Older Home", new(static () => new("Older Home", scale: .9f) { Nature.RoundTree.Drawn() })) { HasOwnEnd = true }.Register();
    }
}

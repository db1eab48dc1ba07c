namespace Quandrel.OlderHome;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The older home: a house in a giant tree, its garden, and the way to the small games.</summary>
public sealed class OlderHomeContent : Content
{
    public override void Register() => Assets.RegisterScene(ArcadeVisit.HOME, HomeScene.Build);
}

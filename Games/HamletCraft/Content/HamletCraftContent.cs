/*
 * Registers the scene and both screens by name, each with the method that builds it, so whoever
 * loads them must use these exact names.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class HamletCraftContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("HamletCraft.Scene", HamletScene.Build);
        Assets.Register("HamletCraft/GameUI", VillageScreen.Build);
        Assets.Register("HamletCraft/VictoryUI", VictoryScreen.Build);
    }
}

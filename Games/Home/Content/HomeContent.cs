/*
 * Hands Assets the scene's builder and, under each plot's Id, its ToConfig, both as methods that
 * aren't called here.
 */
namespace Quandrel.Home.Content;

using Quandrel.Runtime;

/// <summary>Registers the home's scene and its sections.</summary>
public sealed class HomeContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("Home", HomeScene.Build);
        foreach (var plot in GroundPlan.All) Assets.Register($"Home/Section/{plot.Id}", plot.ToConfig, "GridSectionConfigs");
    }
}

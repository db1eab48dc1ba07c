/*
 * Ties the keys of the game's scene and screens to what builds them. The scene is handed over as a
 * method, so registering it builds nothing yet.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class BargeBrawlContent : Quandrel.Runtime.Content
{
    public override void Register()
    {
        Assets.RegisterScene("BargeBrawl/BargeBrawl", BargeScene.Build);
        Assets.Register("BargeBrawl/LevelProgressBarUI", PlayScreens.Progress);
        // The folder in this key has a space, unlike its neighbours; a key must stay as it is
        // asked for elsewhere.
        Assets.Register("Barge Brawl/NameTagUI", PlayScreens.NameTags);
        Assets.Register("BargeBrawl/BargeBrawlEnemyIndicatorUI", PlayScreens.Enemies);
        Assets.Register("BargeBrawl/BargeBrawlHomeIndicatorUI", PlayScreens.Home);
        Assets.Register("BargeBrawl/BargeBrawlRescueIndicatorUI", PlayScreens.Castaways);
        Assets.Register("BargeBrawl/BargeBrawlLevelCompletedUI", ResultScreens.Completed);
        Assets.Register("BargeBrawl/BargeBrawlLevelFailedUI", ResultScreens.Failed);
        Assets.Register("BargeBrawl/BargeBrawlMessageUI", ResultScreens.Homewards);
    }
}

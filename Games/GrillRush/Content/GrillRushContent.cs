namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows and what it costs.</summary>
public sealed class GrillRushContent : Quandrel.Runtime.Content
{
    public override void Register()
    {
        Assets.RegisterScene("GrillRush/GrillRush", RestaurantScene.Build);
        Assets.Register("GrillRush/UnlockOrderChart", Growth.Order);
        Assets.Register("GrillRush/CostConfig", Growth.Prices);
        Assets.Register("GrillRush/LevelConfig", Growth.Milestones, "default");
        Assets.Register("GrillRush/LevelConfig", Growth.Milestones, "never-meta");
    }
}

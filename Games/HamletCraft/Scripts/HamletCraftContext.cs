namespace Quandrel.HamletCraft;

using Quandrel.Application.GameInitialization;
using Quandrel.HamletCraft.Analytics;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>A village grows out of the sea, block by block: tap to build, and see who moves in.</summary>
public sealed class HamletCraftContext : GameContext
{
    public static readonly GameId GAME_ID = new("HamletCraft");

    public override GameId GameId => GAME_ID;

    public override string DisplayName => "Hamlet Craft";

    public override string ShortCode => "hc";

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.BindSingle<HamletCraftAnalyticsController>();
        bindings.BindSingle<HamletCraftController>();
        bindings.Install<RoundInstaller>();
    }
}

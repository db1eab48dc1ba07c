namespace Quandrel.BargeBrawl.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Rafts fight on the open sea: grow yours, shoot the others to pieces, bring everybody home.</summary>
public sealed class BargeBrawlContext : GameContext
{
    public override GameId GameId => BargeBrawlConstants.GAME_ID;

    public override string DisplayName => "Barge Brawl";

    public override string ShortCode => "bb";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<BargeBrawlInstaller>();
}

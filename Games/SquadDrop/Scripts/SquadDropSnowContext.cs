namespace Quandrel.SquadDrop;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>The same rules on a frozen river, with other troops to answer.</summary>
public sealed class SquadDropSnowContext : GameContext
{
    public override GameId GameId => new("squaddropsnow");

    public override string DisplayName => "Squad Drop Snow";

    public override string ShortCode => "qs";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<SquadDropSnowInstaller>();
}

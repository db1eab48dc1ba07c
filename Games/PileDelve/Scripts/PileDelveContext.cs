namespace Quandrel.PileDelve;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A ball falls through a tower of rings: hold to fall, let go to land.</summary>
public sealed class PileDelveContext : GameContext
{
    public override GameId GameId => new("PileDelve");

    public override string DisplayName => "Pile Delve";

    public override string ShortCode => "pd";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<PileDelveInstaller>();
}

namespace Quandrel.Home;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>The player's own garden and house, where everything else is spent.</summary>
public sealed class HomeContext : GameContext
{
    public override GameId GameId => CommonGameIds.HOME;

    public override string DisplayName => "Home";

    public override string ShortCode => "h";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<HomeInstaller>();
}

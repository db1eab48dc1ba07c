namespace Quandrel.TitanDash;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A runner grows down a road through a dream and kicks the titan at its end as far as he can.</summary>
public sealed class TitanDashContext : GameContext
{
    public override GameId GameId => new("titandash");

    public override string DisplayName => "Titan Dash";

    public override string ShortCode => "tq";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<TitanDashInstaller>();
}

namespace Quandrel.SquadDrop;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A battle for a sandpit: what to send, and when, decides.</summary>
public sealed class SquadDropContext : GameContext
{
    public override GameId GameId => new("squaddrop");

    public override string DisplayName => "Squad Drop";

    public override string ShortCode => "qd";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<SquadDropInstaller>();
}

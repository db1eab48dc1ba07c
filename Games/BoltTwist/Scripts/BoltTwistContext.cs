namespace Quandrel.BoltTwist;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Planks over a door, and the screws that hold them.</summary>
public sealed class BoltTwistContext : GameContext
{
    public override GameId GameId => new("bolttwist");

    public override string DisplayName => "BoltTwist";

    public override string ShortCode => "bw";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<BoltTwistInstaller>();
}

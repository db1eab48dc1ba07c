namespace Quandrel.SomerHop;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>From one piece of furniture to the next, head over heels, because the floor is lava.</summary>
public sealed class SomerHopContext : GameContext
{
    public override GameId GameId => new("somerhop");

    public override string DisplayName => "Somer Hop";

    public override string ShortCode => "sh";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<SomerHopInstaller>();
}

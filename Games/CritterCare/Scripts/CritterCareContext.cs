namespace Quandrel.CritterCare;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A walk with pets of all tempers through a field in which something wild lives.</summary>
public sealed class CritterCareContext : GameContext
{
    public override GameId GameId => new("CritterCare");

    public override string DisplayName => "Critter Care";

    public override string ShortCode => "cc";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<CritterCareInstaller>();
}

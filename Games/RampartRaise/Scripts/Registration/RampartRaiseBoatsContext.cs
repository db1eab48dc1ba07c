/*
 * Describes the harbour game by its id, display name and short code, and takes its bindings from
 * the installer that the atoll game uses too.
 */
namespace Quandrel.ExamplePrototype2;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Forts on ships that lie in a harbour.</summary>
public sealed class RampartRaiseBoatsContext : GameContext
{
    public override GameId GameId => new("rampartraiseboats");

    public override string DisplayName => "Harbor Bastions";

    public override string ShortCode => "hb";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<RampartRaiseIslandInstaller>();
}

/*
 * Describes the atoll game by its id, display name and short code; a change to the installer it
 * binds reaches the harbour game as well.
 */
namespace Quandrel.ExamplePrototype2;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>Forts on the islands of an atoll.</summary>
public sealed class RampartRaiseIslandContext : GameContext
{
    public override GameId GameId => new("rampartraiseisland");

    public override string DisplayName => "Atoll Bastions";

    public override string ShortCode => "ab";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<RampartRaiseIslandInstaller>();
}

/*
 * Identifies the game by id, display name and short code, and leaves its bindings to
 * VillageFuseInstaller, which the overridden hook installs.
 */
namespace Quandrel.ExamplePrototype2;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.VillageFuse;

/// <summary>An island that rises from the sea by merging.</summary>
public sealed class VillageFuseContext : GameContext
{
    public override GameId GameId => new("villagefuse");

    public override string DisplayName => "Village Fuse";

    public override string ShortCode => "vf";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<VillageFuseInstaller>();
}

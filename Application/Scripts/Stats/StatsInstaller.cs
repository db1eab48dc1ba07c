/*
 * Binds StatsController as a single instance; the counts themselves stay in the save.
 */
namespace Quandrel.Application.Stats;

using Quandrel.Runtime;

/// <summary>Binds the play statistics.</summary>
public sealed class StatsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<StatsController>();
}

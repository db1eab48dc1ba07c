/*
 * Registers a single PileDelveAnalyticsController with the bindings, so that the game's reports
 * share one sender.
 */
namespace Quandrel.PileDelve.Analytics;

using Quandrel.Runtime;

/// <summary>Binds the game's reports.</summary>
public sealed class PileDelveAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PileDelveAnalyticsController>();
}

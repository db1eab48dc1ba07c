/*
 * Installs the round and analytics bindings, then binds a single PileDelveController, whose
 * constructor asks for a controller of each kind.
 */
namespace Quandrel.PileDelve;

using Quandrel.PileDelve.Analytics;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Binds the game's services.</summary>
public sealed class PileDelveInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.Install<PileDelveAnalyticsInstaller>();
        bindings.BindSingle<PileDelveController>();
    }
}

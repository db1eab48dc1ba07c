namespace Quandrel.PileDelve;

using Quandrel.PileDelve.Analytics;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.SceneEngines;

/// <summary>Binds the game's services.</summary>
public sealed class PileDelveInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<PileDelveAnalyticsInstaller>();
        bindings.Install<MultiplyRewardsByAdInstaller>();
        bindings.Install<MilestoneBarInstaller>();
        bindings.BindSingle<PileDelveController>();
    }
}

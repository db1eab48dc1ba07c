namespace Quandrel.Shared.Rounds;

using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.Scenes;

/// <summary>Binds what every game plays its rounds and pays its prizes with.</summary>
public sealed class RoundInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<ScenesInstaller>();
        bindings.Install<MilestoneBarInstaller>();
        bindings.Install<MultiplyRewardsByAdInstaller>();
        bindings.BindSingle<RoundController>();
        bindings.BindSingle<PrizeController>();
    }
}

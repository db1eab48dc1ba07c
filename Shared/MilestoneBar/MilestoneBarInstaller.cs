/*
 * Registers the bar's controller and the analytics controller for its return home presses, both as
 * single bindings.
 */
namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.ReturnHome.Analytics;
using Quandrel.Runtime;

/// <summary>Binds the bar of a game.</summary>
public sealed class MilestoneBarInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<MilestoneBarController>();
        bindings.BindSingle<MilestoneBarAnalyticsController>();
    }
}

/*
 * Binds the hats controller together with the analytics controller that it takes in its
 * constructor to report changes.
 */
namespace Quandrel.Application.Hats;

using Quandrel.Application.Hats.Analytics;
using Quandrel.Runtime;

/// <summary>Binds the hats.</summary>
public sealed class HatsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<HatsController>();
        bindings.BindSingle<HatsAnalyticsController>();
    }
}

namespace Quandrel.Application.TargetFrameRate;

using Quandrel.Runtime;

/// <summary>Binds the frame rate service and its reports.</summary>
public sealed class TargetFrameRateInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<TargetFrameRateController>();
        bindings.BindSingle<TargetFrameRateAnalyticsController>();
    }
}

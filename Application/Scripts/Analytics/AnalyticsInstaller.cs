namespace Quandrel.Application.Analytics;

using Quandrel.Runtime;

/// <summary>Binds the way that all events take.</summary>
public sealed class AnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<AnalyticsController>();
}

namespace Quandrel.Application.ApplicationAnalytics;

using Quandrel.Runtime;

/// <summary>Binds the reports of the application itself.</summary>
public sealed class ApplicationAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ApplicationAnalyticsController>();
}

/*
 * Binds the analytics controller once, for the experience controller to report gains and
 * level-ups.
 */
namespace Quandrel.Application.ExperienceAnalytics;

using Quandrel.Runtime;

/// <summary>Binds the reports on experience.</summary>
public sealed class ExperienceAnalyticsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ExperienceAnalyticsController>();
}

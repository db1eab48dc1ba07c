namespace Quandrel.Application.UserFunnel;

using Quandrel.Runtime;

/// <summary>Binds the report of a new player's first steps.</summary>
public sealed class UserFunnelInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<UserFunnelAnalyticsController>();
}

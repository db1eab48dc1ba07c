namespace Quandrel.Desktop;

using Quandrel.Runtime;

/// <summary>What stands in for the services outside the computer: one line each. Nothing leaves the machine.</summary>
public sealed class OutsideWorld : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<SilentAnalyticsService>();
        bindings.BindSingle<SilentLinkOpener>();
        bindings.BindSingle<SilentNotificationDevice>();
        bindings.BindSingle<SilentRemoteConfigService>();
        bindings.BindSingle<SilentSocialService>();
        bindings.BindSingle<VideoRation>();
    }
}

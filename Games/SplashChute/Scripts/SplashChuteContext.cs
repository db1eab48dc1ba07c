namespace Quandrel.SplashChute;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A race down a water chute. Whoever dares leaves it at the rim, glides over three bends and lands ahead of everybody.</summary>
public sealed class SplashChuteContext : GameContext
{
    public override GameId GameId => new("SplashChute");

    public override string DisplayName => "Splash Chute";

    public override string ShortCode => "sp";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<SplashChuteInstaller>();
}

namespace Quandrel.Application.Chests;

using Quandrel.Runtime;

/// <summary>Binds the chest bar and its chests.</summary>
public sealed class ChestInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<ChestController>();
        bindings.BindSingle<ChestsAnalyticsController>();
    }
}

/*
 * Registers the chest controller and its analytics as single bindings, and pulls in the cheat page
 * through an installer of its own.
 */
namespace Quandrel.Application.Chests;

using Quandrel.Application.Chests.Cheats;
using Quandrel.Runtime;

/// <summary>Binds the chest bar and its chests.</summary>
public sealed class ChestInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<ChestCheatsInstaller>();
        bindings.BindSingle<ChestController>();
        bindings.BindSingle<ChestsAnalyticsController>();
    }
}

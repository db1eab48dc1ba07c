namespace Quandrel.Application.GameArrivals;

using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Runtime;

/// <summary>Binds the news of games that have come into the house.</summary>
public sealed class GameArrivalsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<PregameChestUnlockingInstaller>();
        bindings.BindSingle<GameArrivalsController>();
    }
}

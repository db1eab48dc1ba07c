namespace Quandrel.Application.PregameChestUnlocking;

using Quandrel.Runtime;

/// <summary>Binds the offer of undecided chests.</summary>
public sealed class PregameChestUnlockingInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PregameChestUnlockingController>();
}

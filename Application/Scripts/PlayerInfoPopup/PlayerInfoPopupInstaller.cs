namespace Quandrel.Application.PlayerInfoPopup;

using Quandrel.Runtime;

/// <summary>Binds the popup about the player's level.</summary>
public sealed class PlayerInfoPopupInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<PlayerInfoPopupController>();
}

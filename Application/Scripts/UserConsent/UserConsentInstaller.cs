/*
 * Binds the preferences, links and controllers that the consent screens rely on; Preferences comes
 * from a factory because its path is put together from the product's data folder.
 */
namespace Quandrel.Application.UserConsent;

using Quandrel.Application.Links;
using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Binds what the player has agreed to, and the screens that ask.</summary>
public sealed class UserConsentInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle(static _ => new Preferences(Path.Combine(Product.DataFolder, Preferences.FileName)));
        bindings.BindInstance(ProductLinks.Default);
        bindings.BindSingle<LinksController>();
        bindings.BindSingle<UserConsentController>();
        bindings.BindSingle<UserConsentUIController>();
    }
}

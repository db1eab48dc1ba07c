namespace Quandrel.Application.Cheats;

/// <summary>The console of the developers: whoever can fill a page registers here.</summary>
public interface ICheatsController
{
    void RegisterCheatsPageController(ICheatsPageController cheatsPageController);

    void UnRegisterCheatsPageController(ICheatsPageController cheatsPageController);

    /// <summary>The class of the page that comes first when the console opens.</summary>
    void SetPreferredCheatsPageUI(Type type);
}

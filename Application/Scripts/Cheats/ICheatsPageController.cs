namespace Quandrel.Application.Cheats;

/// <summary>Hands its services to the pages of one class.</summary>
public interface ICheatsPageController
{
    /// <summary>Whether a page, or the template of one, is of that class.</summary>
    bool IsSettingUpUI(CheatsPageUI cheatsPageUI);

    void SetupUI(CheatsPageUI cheatsPageUI);
}

namespace Quandrel.Application.Cheats;

using Quandrel.Runtime;

/// <summary>Base of those who fill the pages of one class, for as long as their container lives: the application, or one game.</summary>
public abstract class CheatsPageController<TPage>(ICheatsController cheatsController) : ICheatsPageController, IInitializable, IDisposable
    where TPage : CheatsPageUI
{
    protected ICheatsController CheatsController { get; } = cheatsController;

    public virtual void Initialize() => CheatsController.RegisterCheatsPageController(this);

    public virtual void Dispose() => CheatsController.UnRegisterCheatsPageController(this);

    public bool IsSettingUpUI(CheatsPageUI cheatsPageUI) => cheatsPageUI is TPage;

    public void SetupUI(CheatsPageUI cheatsPageUI)
    {
        if (cheatsPageUI is TPage page) SetupUI(page);
    }

    protected abstract void SetupUI(TPage page);
}

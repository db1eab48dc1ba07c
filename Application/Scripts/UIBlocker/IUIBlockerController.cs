namespace Quandrel.Application.UIBlocker;

using R3;

/// <summary>One held block; disposing it gives it back.</summary>
public interface IUIBlock : IDisposable;

/// <summary>Stops touches while something must not be interrupted. Of all blocks held, the newest decides.</summary>
public interface IUIBlockerController
{
    ReadOnlyReactiveProperty<UIBlockType> CurrentBlockType { get; }

    IUIBlock AddUIBlock(UIBlockType blockType);

    void RemoveUIBlock(IUIBlock uiBlock);
}

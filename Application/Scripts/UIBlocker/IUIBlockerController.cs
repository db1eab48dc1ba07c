namespace Quandrel.Application.UIBlocker;

using System.Runtime.CompilerServices;
using R3;

/// <summary>One held block; disposing it gives it back.</summary>
public interface IUIBlock : IDisposable;

/// <summary>Stops touches while something must not be interrupted. Of all blocks held, the newest decides.</summary>
public interface IUIBlockerController
{
    ReadOnlyReactiveProperty<UIBlockType> CurrentBlockType { get; }

    /// <param name="holder">The caller's file, for those who look for whoever keeps a button from being pressed.</param>
    IUIBlock AddUIBlock(UIBlockType blockType, [CallerFilePath] string holder = "");

    void RemoveUIBlock(IUIBlock uiBlock);
}

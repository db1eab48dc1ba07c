namespace Quandrel.Application.UI;

using Quandrel.Utils;

/// <summary>The handle of a screen that ends with an answer; absent until the screen has given it.</summary>
public abstract class UIHandleWithResult<TUIResult> : UIHandle, IUIHandleWithResult<TUIResult>
{
    public Option<TUIResult> Result { get; private set; }

    public virtual void SetResult(TUIResult result) => Result = result.ToOption();
}

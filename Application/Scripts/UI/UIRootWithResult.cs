namespace Quandrel.Application.UI;

/// <summary>Base of the screens that end with an answer.</summary>
public abstract class UIRootWithResult<TUIHandle, TUIResult> : UIRoot<TUIHandle> where TUIHandle : UIHandleWithResult<TUIResult>
{
    protected sealed override async Task Idle(CancellationToken ct) => UIHandle.SetResult(await IdleWithResult(ct));

    protected abstract Task<TUIResult> IdleWithResult(CancellationToken ct);
}

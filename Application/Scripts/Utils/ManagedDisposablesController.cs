namespace Quandrel.Application.Utils;

using R3;

/// <summary>Base of controllers that hold subscriptions and registrations for as long as they live.</summary>
public abstract class ManagedDisposablesController : IDisposable
{
    private readonly CompositeDisposable _disposables = new();

    public virtual void Dispose() => _disposables.Dispose();

    /// <summary>Disposes the item together with this controller; at once when that is over already.</summary>
    protected void Manage(IDisposable disposable)
    {
        ArgumentNullException.ThrowIfNull(disposable);
        _disposables.Add(disposable);
    }
}

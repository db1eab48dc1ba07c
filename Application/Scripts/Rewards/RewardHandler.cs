namespace Quandrel.Application.Rewards;

using Quandrel.Runtime;

/// <summary>
/// Base of all reward handlers: it keeps the order of their steps. Call a handler only through its interface, which is where the
/// order is checked.
/// </summary>
public abstract class RewardHandler : IRewardHandler
{
    private RewardHandlerState _state = RewardHandlerState.Initialized;

    RewardHandlerState IRewardHandler.State => _state;

    /// <summary>What the reward was claimed for.</summary>
    protected string Source { get; private set; } = "";

    async Task IRewardHandler.Load(CancellationToken ct)
    {
        if (!IsAllowed(nameof(Load), RewardHandlerState.Initialized)) return;
        await Load(ct);
        if (_state == RewardHandlerState.Disposed) Dispose();       // what came after the end is let go at once
        else _state = RewardHandlerState.Loaded;
    }

    void IRewardHandler.Claim(string source)
    {
        if (!IsAllowed(nameof(Claim), RewardHandlerState.Loaded)) return;
        // First of all: a listener may fail when the reward is stored already, and then it must not be claimed once more.
        (_state, Source) = (RewardHandlerState.Claimed, source);
        Claim(source);
    }

    async Task IRewardHandler.Show(CancellationToken ct)
    {
        if (!IsAllowed(nameof(Show), RewardHandlerState.Claimed)) return;
        await Show(ct);
        if (_state == RewardHandlerState.Claimed) _state = RewardHandlerState.Shown;
    }

    void IDisposable.Dispose()
    {
        _state = RewardHandlerState.Disposed;
        Dispose();
    }

    protected abstract Task Load(CancellationToken ct);

    /// <summary>Stores the reward first, and tells others afterwards.</summary>
    protected abstract void Claim(string source);

    protected abstract Task Show(CancellationToken ct);

    /// <summary>May be called more than once.</summary>
    protected abstract void Dispose();

    private bool IsAllowed(string operation, RewardHandlerState required)
    {
        if (_state == required) return true;
        Log.Warning($"Attempt to call {operation} on reward handler in invalid state: {_state}");
        return false;
    }
}

/*
 * Combines the handlers of several reward configs into one handler, which owns them until it is
 * disposed. Load gets them side by side and keeps them only if all loads succeed. Claim and Show
 * then go through them in config order, collecting failures so that each part gets its turn.
 */
namespace Quandrel.Application.Rewards;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Grants several rewards as one.</summary>
public sealed class CompositeRewardHandler(ICompositeRewardConfig config, IRewardsController rewardsController) : RewardHandler
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate CompositeRewardHandler Factory(ICompositeRewardConfig compositeRewardConfig);

    private readonly List<IRewardHandler> _loadedHandlers = [];

    protected override async Task Load(CancellationToken ct)
    {
        _loadedHandlers.Clear();
        // ToArray starts the loads now and just once; enumerating the bare query again would load
        // everything anew.
        var loads = config.RewardConfigs.Select(reward => rewardsController.LoadRewardHandler(reward, ct)).ToArray();
        try { await Wait.All(loads); }
        catch
        {
            // If one of three loads fails, the handlers of the other two would have no owner.
            // Release awaits each and disposes its handler, without holding up the error.
            foreach (var load in loads)
                if (!load.IsFaulted) Release(load).Forget();
            throw;
        }

        // Reading the tasks in array order keeps the config's order, whichever load ended first.
        // Rewards that nobody could handle are absent and drop out.
        foreach (var load in loads)
            foreach (var handler in await load) _loadedHandlers.Add(handler);
    }

    /// <summary>One part that fails must not cost the player the others.</summary>
    protected override void Claim(string source)
    {
        List<Exception> errors = [];
        foreach (var handler in _loadedHandlers)
        {
            try { handler.Claim(source); }
            catch (Exception error) { errors.Add(error); }
        }

        // Thrown only after the loop, so the caller still learns of every failure.
        if (errors.Count > 0) throw new AggregateException(errors);
    }

    protected override async Task Show(CancellationToken ct)
    {
        List<Exception> errors = [];
        foreach (var handler in _loadedHandlers)
        {
            // Cancellation is let through at once and ends the sequence; only other errors are put
            // aside for later.
            try { await handler.Show(ct); }
            catch (Exception error) when (!ct.IsCancellationRequested) { errors.Add(error); }
        }

        if (errors.Count > 0) throw new AggregateException(errors);
    }

    protected override void Dispose()
    {
        foreach (var handler in _loadedHandlers) handler.Dispose();
        _loadedHandlers.Clear();
    }

    private static async Task Release(Task<Option<IRewardHandler>> load)
    {
        foreach (var handler in await load) handler.Dispose();
    }
}

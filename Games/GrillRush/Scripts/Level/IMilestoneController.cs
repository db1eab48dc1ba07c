namespace Quandrel.GrillRush.Level;

using R3;

/// <summary>Counts the stars of the restaurant towards the next milestone.</summary>
public interface IMilestoneController
{
    ReadOnlyReactiveProperty<int> CurrentMilestoneLevel { get; }

    ReadOnlyReactiveProperty<int> UnlockStarsNeededForNextMilestoneLevel { get; }

    ReadOnlyReactiveProperty<int> UnlockStars { get; }

    void RegisterListener(IMilestoneReachedListener listener);

    void UnregisterListener(IMilestoneReachedListener listener);

    void RegisterStarGainedListener(IMilestoneStarGainedListener listener);

    void UnregisterStarGainedListener(IMilestoneStarGainedListener listener);

    Task SetupAfterSceneLoad(CancellationToken ct);

    /// <summary>Pays the milestone that an earlier visit has reached, but was closed before.</summary>
    Task CatchUp(CancellationToken ct);

    interface IMilestoneReachedListener
    {
        Task OnMilestoneReached(CancellationToken ct);
    }

    interface IMilestoneStarGainedListener
    {
        Task OnStarGained(CancellationToken ct);
    }
}

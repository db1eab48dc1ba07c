namespace Quandrel.Home;

using R3;

/// <summary>Flies the camera into the home, out to the map, and back. Nothing can be touched meanwhile.</summary>
public interface ITransitionController
{
    ReadOnlyReactiveProperty<bool> IsPlayingIntroTransition { get; }

    Observable<bool> IsMapOpen { get; }

    Task PlayIntroTransition(CancellationToken ct);

    Task PlayMapOpenTransition(CancellationToken ct);

    Task PlayExitMapTransition(CancellationToken ct);
}

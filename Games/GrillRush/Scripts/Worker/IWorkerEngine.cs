/*
 * Takes head count and speed as streams, so upgrades bought later can reach the staff without
 * another Setup.
 */
namespace Quandrel.GrillRush.Workers;

using Quandrel.Utils;
using R3;

/// <summary>The staff of the scene.</summary>
public interface IWorkerEngine
{
    Option<WorkerBehaviour> LatestWorker { get; }

    void Setup(Observable<int> employees, Observable<float> employeeMovementSpeed, ReadOnlyReactiveProperty<float> timeScale);

    void UpdateProvidersAndSinks();

    void PlayUpgradeEffect();
}

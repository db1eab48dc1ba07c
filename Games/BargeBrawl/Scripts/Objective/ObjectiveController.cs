/*
 * Holds the goal and the count as two independent reactive values: LevelController sets the target
 * on loading, and that leaves the collected count as it was.
 */
namespace Quandrel.BargeBrawl;

using R3;

/// <summary>Keeps the goal of the level that is played.</summary>
public sealed class ObjectiveController : IObjectiveController
{
    private readonly ReactiveProperty<int> _collectedAmount = new(0);
    private readonly ReactiveProperty<int> _targetAmount = new(5);

    /// <summary>
    /// More than the target also counts as completed.
    /// </summary>
    public bool IsCompleted => _collectedAmount.Value >= _targetAmount.Value;

    public ReadOnlyReactiveProperty<int> CollectedAmount => _collectedAmount;

    public ReadOnlyReactiveProperty<int> TargetAmount => _targetAmount;

    public void SetTarget(int amount) => _targetAmount.Value = amount;

    public void SetCollected(int amount) => _collectedAmount.Value = amount;
}

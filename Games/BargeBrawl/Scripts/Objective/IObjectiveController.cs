namespace Quandrel.BargeBrawl;

using R3;

/// <summary>How many people are to be brought home, and how many have been.</summary>
public interface IObjectiveController
{
    void SetTarget(int amount);

    void SetCollected(int amount);

    bool IsCompleted { get; }

    ReadOnlyReactiveProperty<int> CollectedAmount { get; }

    ReadOnlyReactiveProperty<int> TargetAmount { get; }
}

using Quandrel.Application.UI;
using R3;

/// <summary>Tells how many people are aboard, until they are enough.</summary>
public sealed class LevelProgressBarUIHandle(
    ReadOnlyReactiveProperty<int> levelProgress, ReadOnlyReactiveProperty<int> levelObjective, ReadOnlyReactiveProperty<int> peopleDelivered)
    : UIHandle
{
    public override string AddressableKey => "BargeBrawl/LevelProgressBarUI";

    public override bool IsBlockingLowerUI => false;

    /// <summary>People aboard the player's raft, without his own character.</summary>
    public ReadOnlyReactiveProperty<int> LevelProgress { get; } = levelProgress;

    public ReadOnlyReactiveProperty<int> LevelObjective { get; } = levelObjective;
    public ReadOnlyReactiveProperty<int> PeopleDelivered { get; } = peopleDelivered;
}

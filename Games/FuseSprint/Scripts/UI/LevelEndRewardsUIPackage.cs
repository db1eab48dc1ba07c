namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>The parts of a panel that tells what a level has paid.</summary>
public sealed record LevelEndRewardsUIPackage(
    Label _levelRewardAmountText, ClipPlayer _endRewardsDirector, SceneObject _interactionBlocker, Clip _appearTimeline, Clip _removeTimeline)
{
    public Label LevelRewardAmountText => _levelRewardAmountText;

    /// <summary>Plays the panel's coming and going.</summary>
    public ClipPlayer EndRewardsDirector => _endRewardsDirector;

    public SceneObject InteractionBlocker => _interactionBlocker;
    public Clip AppearTimeline => _appearTimeline;
    public Clip RemoveTimeline => _removeTimeline;
}

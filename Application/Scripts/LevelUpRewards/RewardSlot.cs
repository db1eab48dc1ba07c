namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Runtime;

/// <summary>A place for one reward on a screen.</summary>
public sealed class RewardSlot
{
    public required SceneObject _container;
    public required LevelUpRewardBehaviour _behaviour;

    /// <summary>Builds a slot like this one, for levels that give more than the screen has room for.</summary>
    public required Func<RewardSlot> _another;

    public SceneObject Container => _container;
    public LevelUpRewardBehaviour Behaviour => _behaviour;

    /// <summary>One more slot, beside this one.</summary>
    public RewardSlot Another()
    {
        var slot = _another();
        slot.Container.SetParent(Container.Parent, keepWorld: false);
        return slot;
    }
}

namespace Quandrel.Application.ChestUnlockSlots;

using Quandrel.Application.UI;
using R3;

/// <summary>A screen on which a chest may be bought open: it learns so at once, and not only when the player has seen all that was in it.</summary>
public abstract class ChestDecisionUIHandle : UIHandle
{
    public ReactiveProperty<bool> IsChestOpen { get; } = new(false);
}

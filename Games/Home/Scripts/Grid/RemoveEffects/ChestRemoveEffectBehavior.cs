namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <summary>What is seen where a chest was.</summary>
public sealed class ChestRemoveEffectBehavior : Component, IItemRemoveEffect
{
    public required Template _disappearEffect;

    /// <summary>It stays behind when the chest goes.</summary>
    public void PlayRemoveEffect() => _disappearEffect.Create(Object).SetParent(null);
}

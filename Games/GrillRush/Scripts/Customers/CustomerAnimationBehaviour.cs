namespace Quandrel.GrillRush.Customers;

using Quandrel.Runtime;

/// <summary>What every kind of customer brings along.</summary>
public sealed class CustomerAnimationBehaviour : Component
{
    public required Animator Animator;
    public required Transform CarriedItemTransform;

    /// <summary>Shown while the customer eats.</summary>
    public required SceneObject EatingParticles;

    public required Particles EmojiSmile, EmojiYum;
}

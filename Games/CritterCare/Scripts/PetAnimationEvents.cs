namespace Quandrel.CritterCare;

using Quandrel.Runtime;

/// <summary>Passes on what a pet's animation tells.</summary>
public sealed class PetAnimationEvents : Component
{
    public PetBehavior MyPet = null!;

    /// <summary>The blow lands.</summary>
    public void Attack() => MyPet.Attack();
}

namespace Quandrel.GrillRush.PlayerCharacter;

using Quandrel.Runtime;

/// <summary>The player's body. Triggers know the player by it.</summary>
public sealed class GrillRushPlayerCharacterBehaviour : Component
{
    public bool IsMoving { get; }
}

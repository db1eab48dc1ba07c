namespace Quandrel.TimberFell.PlayerCharacter;

using Quandrel.Runtime;

/// <summary>Sits beside the animator and passes its blows on.</summary>
public sealed class PlayerCharacterAnimationEvents : Component
{
    public required PlayerCharacterBehaviour _playerCharacter;

    public void Attack() => _playerCharacter.OnChopAnimationImpact();
}

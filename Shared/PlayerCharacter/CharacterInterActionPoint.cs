namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A seat or a bed: the character takes the place and the turn of this object. Its trigger is how the character notices it.
/// </summary>
public sealed class CharacterInterActionPoint : Component, ICharacterInterActionPoint
{
    public enum PlayerInteraction
    {
        Sit = 0,
        LayDown = 1,
    }

    /// <summary>Shown while letting go would bring the character here.</summary>
    public required SceneObject _indicator;
    public PlayerInteraction _interaction;

    public PlayerInteraction Interaction => _interaction;
    public Vector3 Position => Transform.Position;

    public void ShowIndicator()
    {
        _indicator.SetActive(true);
        _indicator.Transform.Rotation = Quaternion.Identity;
    }

    public void HideIndicator() => _indicator.SetActive(false);
}

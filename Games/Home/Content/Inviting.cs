namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Whoever taps on it from near by takes the nearest of its places.</summary>
internal sealed class Inviting : Component, IInteractableItem
{
    private const float Reach = 3.5f;

    /// <summary>What it does when nobody can sit down.</summary>
    public IInteractableItem? Otherwise { get; set; }

    public void Interact()
    {
        if (!TakePlace()) Otherwise?.Interact();
    }

    private bool TakePlace()
    {
        if (Scenes.Find<PlayerCharacterEngine>() is not { } player) return false;
        var at = player.GetCharacterPosition();
        var place = Object.GetAllInChildren<CharacterInterActionPoint>().MinBy(place => Vector3.Distance(place.Position, at))!;
        return Vector3.Distance(place.Position, at) < Reach && player.RestAt(place);
    }
}

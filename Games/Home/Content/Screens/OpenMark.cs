namespace Quandrel.Home.Content;

using Quandrel.Runtime;

/// <summary>Shows its object only on a card that can be chosen.</summary>
public sealed class OpenMark : Component
{
    public required Button Card { get; init; }
    public required SceneObject Mark { get; init; }

    protected override void OnStarted() => Mark.SetActive(Card.Interactable);
}

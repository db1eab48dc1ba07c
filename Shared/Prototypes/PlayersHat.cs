namespace Quandrel.Prototype;

using Quandrel.Runtime;

/// <summary>Belongs on the figure that is the player himself: he wears the hat that he has put on at home.</summary>
public sealed class PlayersHat : Component
{
    protected override void OnStarted() => PrototypeMainBehaviour.Instance.DressPlayer(Transform, DestroyToken);
}

namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>Lets the woodcutter cheer as long as its screen is there.</summary>
internal sealed class Rejoicing : Component
{
    protected override void OnEnabled() => Cheer(true);

    protected override void OnDisabled() => Cheer(false);

    private static void Cheer(bool isOn)
    {
        if (Scenes.Find<PlayerCharacterBehaviour>() is { } woodcutter) woodcutter._animator.Set(LumberjackMoves.Rejoices, isOn);
    }
}

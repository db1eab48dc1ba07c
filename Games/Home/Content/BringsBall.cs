namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>A goal has its ball ready for whoever comes to play; he may still send it away with a tap.</summary>
internal sealed class BringsBall : Component
{
    private const float Near = 2.6f, Far = 4.5f;

    private PlayerCharacterEngine? player;
    private bool hasCome;

    public required GridItemBehaviour Item { get; init; }
    public required InteractableSoccerGoalBehavior Goal { get; init; }

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterEngine>();
        if (player == null) return;
        float distance = Vector3.Distance(player.GetCharacterPosition() with { Y = 0 }, Transform.Position with { Y = 0 });
        if (distance > Far || Item.IsFloating) hasCome = false;
        if (hasCome || Item.IsFloating || distance > Near) return;
        hasCome = true;
        if (!Goal.HasBall) Goal.Interact();
    }
}

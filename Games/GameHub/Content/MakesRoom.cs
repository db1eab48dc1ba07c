/*
 * Moves its object each frame towards a spot that is 1.05 from the player, or back home once he is
 * at least that far from it.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody who steps aside before the player's feet, and comes back to his place.</summary>
internal sealed class MakesRoom : Component
{
    private const float Room = 1.05f, PerSecond = 9;

    private Vector3 home;
    private Transform? player;

    protected override void OnCreated() => home = Transform.Position;

    protected override void OnUpdate()
    {
        if (player is null || player.Object == null) player = Scenes.FindTagged("Player")?.Transform;
        if (player is null) return;
        var way = (home - player.Position) with { Y = 0 };
        float away = way.Length();
        // Right on the spot there is no direction to divide out, so he goes to -x.
        var aside = away > .01f ? way / away : -Vector3.UnitX;
        Transform.Position = Transform.Position.Nearing(home + aside * MathF.Max(0, Room - away), PerSecond);
    }
}

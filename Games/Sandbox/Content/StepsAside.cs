namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Company that comes close, but never stands in the player himself, whom no agent knows of.</summary>
public sealed class StepsAside : Component
{
    private const float Room = 1.25f, PerSecond = 8;

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        var apart = (Transform.Position - player.Transform.Position) with { Y = 0 };
        float distance = apart.Length();
        if (distance >= Room) return;
        var way = distance < .01f ? Transform.Right : apart / distance;
        Transform.Position += way * ((Room - distance) * Clock.Share(PerSecond));
    }
}

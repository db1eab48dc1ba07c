namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Takes words away as soon as the player stands below them: they would hang before his face.</summary>
public sealed class StepsBack : Component
{
    private const float Room = 2, Pace = 9, Least = .02f;

    private float size = 1;

    public required Vector3 From { get; init; }

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        bool isThere = ((player.Transform.Position - From) with { Y = 0 }).Length() < Room;
        size = size.Nearing(isThere ? 0 : 1, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }
}

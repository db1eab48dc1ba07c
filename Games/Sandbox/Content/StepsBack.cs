namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Takes words away as soon as the player stands below them, where they would hang before his face, while he has nothing to do there, and where the
/// picture would cut them.
/// </summary>
public sealed class StepsBack : Component
{
    private const float Room = 2, Far = 3.5f, Pace = 9, Least = .02f, High = 1.9f;

    private float size = 1;

    public required Vector3 From { get; init; }

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        float away = ((player.Transform.Position - From) with { Y = 0 }).Length();
        size = size.Nearing(away is < Room or > Far || NearLabels.IsCut(From with { Y = From.Y + High }) ? 0 : 1, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }
}

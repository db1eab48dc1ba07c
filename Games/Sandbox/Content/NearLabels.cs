namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Shows what a building site wants only to somebody who is not too far away to do something about it.</summary>
public sealed class NearLabels : Component
{
    private const float Far = 7.5f, Rate = 9;

    private float size = 1;

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        float goal = ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() < Far ? 1 : 0;
        size = float.Lerp(size, goal, Clock.Share(Rate));
        Transform.LocalScale = new(size < .02f ? 0 : size);
    }
}

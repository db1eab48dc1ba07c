namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>
/// Shows what a building site wants only to somebody who is not too far away to do something about it, and never behind the words at the top.
/// </summary>
public sealed class NearLabels : Component
{
    private const float Far = 7.5f, Rate = 9;

    /// <summary>So much of the picture, from its upper edge, is for words.</summary>
    private const float Words = .17f;

    private float size = 1;

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        float goal = ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() < Far && !IsAmongWords() ? 1 : 0;
        size = float.Lerp(size, goal, Clock.Share(Rate));
        Transform.LocalScale = new(size < .02f ? 0 : size);
    }

    private bool IsAmongWords() => Stage.Current.CurvedScreenPoint(Transform.Position).Y > GameView.Height * (1 - Words);
}

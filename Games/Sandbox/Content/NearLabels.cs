namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Shows what a building site wants only to somebody who is not too far away to do something about it, and never behind the words at the top.
/// </summary>
public sealed class NearLabels : Component
{
    private const float Far = 5.5f, Rate = 9;

    /// <summary>So much of the picture, from its upper edge, is for words; and beside its other edges a label would be cut.</summary>
    private const float Words = .17f, Edge = .19f;

    private float size = 1;

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        float goal = ((player.Transform.Position - Transform.Position) with { Y = 0 }).Length() < Far && !IsCut(Transform.Position) ? 1 : 0;
        size = float.Lerp(size, goal, Clock.Share(Rate));
        Transform.LocalScale = new(size < .02f ? 0 : size);
    }

    /// <summary>Whether a label there would lie behind the words or over an edge.</summary>
    public static bool IsCut(Vector3 label)
    {
        var seen = Stage.Current.CurvedScreenPoint(label);
        float beside = GameView.Width * Edge - GameView.Beside;
        return seen.Y > GameView.Height * (1 - Words) || seen.X < beside || seen.X > GameView.Width - beside;
    }
}

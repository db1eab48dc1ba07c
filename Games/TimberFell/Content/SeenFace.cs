namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Somebody whom an edge of the picture would cut, or whose face would lie behind the counters, isn't there: legs alone greet nobody.
/// </summary>
internal sealed class SeenFace : Component
{
    private const float Highest = .83f;

    /// <summary>From the feet to the top of the head.</summary>
    public required float High { get; init; }

    /// <summary>Half of what is to be seen, to either side.</summary>
    public required float Wide { get; init; }

    protected override void OnLateUpdate()
    {
        Vector3 aside = Stage.Current.Camera.Right * Wide, near = new(0, 0, Wide);
        bool isSeen = Stage.Current.CurvedScreenPoint(Transform.Position + new Vector3(0, High, 0)).Y < GameView.Height * Highest
            && WayOut.IsSeen(Transform.Position - aside - near) && WayOut.IsSeen(Transform.Position + aside - near);
        Transform.LocalScale = new(isSeen ? 1 : 0);
    }
}

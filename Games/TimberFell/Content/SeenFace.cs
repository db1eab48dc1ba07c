namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody whose face would lie behind the counters isn't there: legs alone greet nobody.</summary>
internal sealed class SeenFace : Component
{
    private const float Highest = .83f, Pace = 22, Least = .02f;

    private float size = 1;

    /// <summary>From the feet to the top of the head.</summary>
    public required float High { get; init; }

    protected override void OnLateUpdate()
    {
        bool isSeen = Stage.Current.CurvedScreenPoint(Transform.Position + new Vector3(0, High, 0)).Y < GameView.Height * Highest;
        size = size.Nearing(isSeen ? 1 : 0, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }
}

namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Leaves out a number in the scene as long as it would lie among the counters at the top of the picture, and read as one of them.</summary>
internal sealed class ClearOfCounters : Component
{
    private const float Highest = .86f;

    protected override void OnLateUpdate() =>
        Transform.LocalScale = new(Stage.Current.CurvedScreenPoint(Transform.Position).Y < GameView.Height * Highest ? 1 : 0);
}

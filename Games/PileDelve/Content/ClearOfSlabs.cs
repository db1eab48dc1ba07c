namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Slabs of broken rings fly everywhere but past before the faces of the friend and those on their balloons.</summary>
internal static class ClearOfSlabs
{
    private const float Room = .45f;

    /// <param name="face">From where he stands.</param>
    public static ClearView For(Transform somebody, Vector3 face, Stack tower) => new()
    {
        Hero = () => somebody.Position + face, Things = () => Flying(tower), Slack = static () => Room,
    };

    private static IEnumerable<SceneObject> Flying(Stack tower)
    {
        foreach (var ring in tower.Rings)
        {
            if (!ring.Dead) continue;
            foreach (var segment in ring.Segments)
                if (segment.Object.ActiveSelf) yield return segment.Object;
        }
    }
}

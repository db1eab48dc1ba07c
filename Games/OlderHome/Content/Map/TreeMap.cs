namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using global::Home;

/// <summary>The giant tree over the garden, in whose branches the games have their landings.</summary>
internal static class TreeMap
{
    private static readonly Vector3 DoorAt = new(0, .02f, -1.95f);

    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        yield return new SceneObject("Trunk") { HomeTree.Trunk.Drawn(), new CapsuleCollider { Radius = 2, Height = 8, Centre = new(0, 4, 0) } };
        yield return new SceneObject("Front", DoorAt) { HomeTree.Front.Drawn() };
        yield return new SceneObject("Lights") { HomeTree.Lights.Airy() };
    }
}

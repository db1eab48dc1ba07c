namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.Animations;
using Quandrel.Runtime;

/// <summary>Everybody who walks or drives.</summary>
internal static class PeopleRoots
{
    public static IEnumerable<SceneObject> Build(IReadOnlyList<DoorTriggerBehaviour> doors) => [];
}

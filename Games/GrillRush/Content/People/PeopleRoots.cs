namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.Animations;
using Quandrel.Runtime;

/// <summary>Everybody who walks or drives, and what they say.</summary>
internal static class PeopleRoots
{
    public static IEnumerable<SceneObject> Build(IReadOnlyList<DoorTriggerBehaviour> doors) =>
        [Hero.Build(doors), Guests.Build(), Cars.Build(), Orders.Build(), Staff.Build()];
}

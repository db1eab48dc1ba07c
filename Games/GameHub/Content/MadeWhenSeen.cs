namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>Things that are only made once somebody is going to see them: switch its object on.</summary>
internal sealed class MadeWhenSeen(Func<IEnumerable<SceneObject>> make) : Component
{
    protected override void OnCreated()
    {
        foreach (var thing in make()) Object.Add(thing);
    }
}

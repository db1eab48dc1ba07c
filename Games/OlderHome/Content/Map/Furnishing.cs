namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Sets things up when somebody comes in for the first time, so that who never does waits for none of them.</summary>
internal sealed class Furnishing : Component
{
    public required Func<IEnumerable<SceneObject>> Things { get; init; }

    protected override void OnCreated() => Object.Add(Things());
}

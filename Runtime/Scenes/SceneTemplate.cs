namespace Quandrel.Runtime;

/// <summary>A scene as authored: a function that returns its root objects in their order.</summary>
public sealed record SceneTemplate(Func<IEnumerable<SceneObject>> Build);

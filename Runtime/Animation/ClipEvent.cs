namespace Quandrel.Runtime;

/// <summary>A moment of a clip that game code wants to know of.</summary>
public sealed record ClipEvent(float At, string Name, Action<SceneObject>? Call);

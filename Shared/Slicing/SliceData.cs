namespace Quandrel.Shared.Slicing;

using Quandrel.Runtime;

/// <summary>What a cut has made of one object.</summary>
/// <param name="Parts">They stand where it stood, each with a body that does not move yet if that of the whole did not.</param>
public readonly record struct SliceData(SceneObject[] Parts);

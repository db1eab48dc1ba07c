namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;

/// <summary>Marks a collider over which nobody swims, such as the shore of an island.</summary>
public sealed class NoSwimZone : Component;

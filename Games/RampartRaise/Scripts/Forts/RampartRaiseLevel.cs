namespace Quandrel.RampartRaise;

using Quandrel.Runtime;

/// <summary>The root of a level: below it lie its forts, its people and what they build with.</summary>
public sealed class RampartRaiseLevel : Component;

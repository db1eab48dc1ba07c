namespace Quandrel.HamletCraft;

using Quandrel.Runtime;

/// <summary>Marks a fish; how it swims is a matter of its looks.</summary>
public sealed class Fish : Component;

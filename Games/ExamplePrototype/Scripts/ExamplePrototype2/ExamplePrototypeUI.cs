namespace Quandrel.ExamplePrototype2;

/// <summary>Does what its namesake does.</summary>
public sealed class ExamplePrototypeUI : ExamplePrototype.ExamplePrototypeUI;

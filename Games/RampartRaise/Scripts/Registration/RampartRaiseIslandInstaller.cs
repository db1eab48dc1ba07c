namespace Quandrel.ExamplePrototype2;

using Quandrel.Prototype;

/// <summary>Serves both landscapes: they differ in their scenes alone.</summary>
public sealed class RampartRaiseIslandInstaller : PrototypeInstaller;

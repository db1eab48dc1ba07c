namespace Quandrel.ExamplePrototype;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class ExamplePrototypeInstaller : PrototypeInstaller;

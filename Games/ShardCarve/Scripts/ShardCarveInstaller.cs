namespace Quandrel.ExamplePrototype2;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class ShardCarveInstaller : PrototypeInstaller;

namespace Quandrel.BoltTwist;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class BoltTwistInstaller : PrototypeInstaller;

namespace Quandrel.SomerHop;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class SomerHopInstaller : PrototypeInstaller;

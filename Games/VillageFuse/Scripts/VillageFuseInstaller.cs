namespace Quandrel.VillageFuse;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class VillageFuseInstaller : PrototypeInstaller;

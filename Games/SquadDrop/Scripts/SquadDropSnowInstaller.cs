namespace Quandrel.SquadDrop;

using Quandrel.Prototype;

/// <summary>Nothing but what every prototype has.</summary>
public sealed class SquadDropSnowInstaller : PrototypeInstaller;

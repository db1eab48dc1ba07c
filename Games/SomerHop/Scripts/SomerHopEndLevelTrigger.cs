namespace Quandrel.SomerHop;

using Quandrel.Runtime;

/// <summary>Marks the place where a level is won.</summary>
public sealed class SomerHopEndLevelTrigger : Component;

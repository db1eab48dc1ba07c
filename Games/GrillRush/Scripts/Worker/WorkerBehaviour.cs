namespace Quandrel.GrillRush.Workers;

using Quandrel.Runtime;

/// <summary>One of the staff.</summary>
public sealed class WorkerBehaviour : Component;

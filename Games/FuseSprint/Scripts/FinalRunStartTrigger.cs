namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>The finish line.</summary>
public sealed class FinalRunStartTrigger : Component;

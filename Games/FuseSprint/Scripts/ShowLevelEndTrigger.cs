namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>Marks where the end of a level comes into sight.</summary>
public sealed class ShowLevelEndTrigger : Component;

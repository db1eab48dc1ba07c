using Quandrel.Runtime;

/// <summary>Draws nothing, and takes all touches of its rectangle.</summary>
public sealed class InputReceiver : InvisibleGraphic;

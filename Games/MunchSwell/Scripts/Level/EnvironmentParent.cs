namespace Quandrel.MunchSwell.Level;

using Quandrel.Runtime;

/// <summary>Marks scenery: nothing below it can be eaten.</summary>
public sealed class EnvironmentParent : Component;

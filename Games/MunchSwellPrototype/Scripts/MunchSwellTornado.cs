namespace Quandrel.MunchSwell;

using Quandrel.Runtime;

/// <summary>Marks a whirlwind among those who eat.</summary>
public sealed class MunchSwellTornado : Component;

namespace Quandrel.Application.Platform;

/// <summary>A notification as a device takes it; the fire time is universal.</summary>
public sealed record DeviceNotification(string Title, string Text, DateTime FireTime, string SmallIcon, string LargeIcon, string IntentData);

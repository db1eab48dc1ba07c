namespace Quandrel.Application.Platform;

/// <summary>A group of notifications as the device's own settings list it.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, bool IsImportant);

namespace Quandrel.Application.RetentionNotifications;

/// <summary>Invites a player who stays away to come back.</summary>
public interface IRetentionNotificationsController;

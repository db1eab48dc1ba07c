namespace Quandrel.Application.Platform;

/// <summary>What the player said when a device asked for a permission.</summary>
public enum PermissionAnswer
{
    Granted,
    Denied,
    DeniedForGood,
}

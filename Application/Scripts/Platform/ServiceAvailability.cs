namespace Quandrel.Application.Platform;

/// <summary>Whether an outside service can be used on this device.</summary>
public enum ServiceAvailability
{
    Available,
    Missing,
    Outdated,
    Disabled,
}

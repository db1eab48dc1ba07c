namespace Quandrel.Application.Haptics;

/// <summary>How strongly the device vibrates.</summary>
public enum HapticsStrength { Light, Medium, Heavy }

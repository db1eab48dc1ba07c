namespace Quandrel.Application.TargetFrameRate;

/// <summary>The rates that can be asked for, in frames a second.</summary>
public enum FrameRate { Low = 15, Default = 30, High = 60 }

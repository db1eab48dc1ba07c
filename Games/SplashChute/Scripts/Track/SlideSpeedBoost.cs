namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Makes faster whoever slides over it.</summary>
public sealed class SlideSpeedBoost : Component;

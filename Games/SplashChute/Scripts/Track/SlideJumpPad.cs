namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Throws up whoever slides over it.</summary>
public sealed class SlideJumpPad : Component;

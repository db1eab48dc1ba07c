namespace Quandrel.Application.Platform;

/// <summary>A link that led to the game, or what went wrong in looking for it.</summary>
public readonly record struct SocialLink(string? TargetUrl, string? Error = null);

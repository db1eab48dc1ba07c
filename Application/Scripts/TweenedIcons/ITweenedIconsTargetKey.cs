namespace Quandrel.Application.TweenedIcons;

/// <summary>Names a counter; keys are the same only if they are the same object.</summary>
public interface ITweenedIconsTargetKey;

/// <summary>A plain key.</summary>
public sealed class TweenedIconsTargetKey : ITweenedIconsTargetKey;

namespace Quandrel.Application.TweenedIcons;

using Quandrel.Utils;

/// <summary>Ends a registration when disposed.</summary>
public interface ITweenedIconsTargetRegistrationHandle : IDisposable;

/// <summary>Connects the screens that show counters with those that let icons fly.</summary>
public interface ITweenedIconsController
{
    ITweenedIconsTargetRegistrationHandle RegisterTarget(ITweenedIconsTargetKey key, ITweenedIconsTarget target);

    Option<ITweenedIconsTarget> GetTarget(ITweenedIconsTargetKey key);
}

/*
 * Keeps the counters by key, so that one screen can register a counter and another can find it. An
 * entry lasts until its handle is disposed.
 */
namespace Quandrel.Application.TweenedIcons;

using Quandrel.Utils;

/// <summary>The register of counters.</summary>
public sealed class TweenedIconsController : ITweenedIconsController
{
    private readonly Dictionary<ITweenedIconsTargetKey, ITweenedIconsTarget> _targets = [];

    public ITweenedIconsTargetRegistrationHandle RegisterTarget(ITweenedIconsTargetKey key, ITweenedIconsTarget target)
    {
        // Add throws if the key is taken, so the earlier handle must be disposed before a key is
        // registered again.
        _targets.Add(key, target);
        return new TweenedIconsTargetRegistrationHandle(this, key);
    }

    /// <summary>
    /// An unknown key gives an empty option, not an exception.
    /// </summary>
    public Option<ITweenedIconsTarget> GetTarget(ITweenedIconsTargetKey key) => _targets.GetValueOrDefault(key).ToOption();

    private sealed class TweenedIconsTargetRegistrationHandle(TweenedIconsController controller, ITweenedIconsTargetKey key)
        : ITweenedIconsTargetRegistrationHandle
    {
        public void Dispose() => controller._targets.Remove(key);
    }
}

/*
 * Turns trigger contacts of objects tagged as the player into a reactive inside-or-outside value;
 * other colliders are ignored.
 */
namespace Quandrel.GrillRush.Upgrade;

using Quandrel.Runtime;
using R3;

/// <summary>An office in which upgrades are sold.</summary>
public sealed class UpgradeTriggerZone : Component, ITriggerEnter, ITriggerExit
{
    private const string PlayerTag = "Player";

    private readonly ReactiveProperty<bool> _isInZone = new(false);

    public ReadOnlyReactiveProperty<bool> IsInZone => _isInZone;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == PlayerTag) _isInZone.Value = true;
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == PlayerTag) _isInZone.Value = false;
    }

    /// <summary>
    /// A zone switched off reports outside, so subscribers are not left believing the player still
    /// stands in it.
    /// </summary>
    protected override void OnDisabled() => _isInZone.Value = false;
}

/*
 * Starts the animation and the tall effect together, adds the burst after BurstDelay, and ends
 * when the animation does.
 */
namespace Quandrel.Shared.Chests;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Runtime;

/// <summary>A chest falls from the sky: first a beam, then a burst.</summary>
public abstract class StrikeEffect : Component
{
    public const string ANIM_TRIGGER = "Spawn";
    private const float BurstDelay = .2f;

    public required Animator _animator;
    public required SceneObject _tallStrikeEffect, _burstEffect;

    public async Task PlaySpawnEffect(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER);
        _tallStrikeEffect.SetActive(true);
        await Wait.Seconds(BurstDelay, ct);
        _burstEffect.SetActive(true);
        await _animator.AwaitPlayingAnimation(ct);
    }

    /// <summary>
    /// Otherwise a burst left active in the scene would show before its delay is over.
    /// </summary>
    protected override void OnCreated() => _burstEffect.SetActive(false);
}

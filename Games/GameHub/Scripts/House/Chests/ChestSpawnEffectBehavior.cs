namespace Quandrel.GameHub.House.Chests;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Runtime;

/// <summary>A chest strikes like lightning.</summary>
public sealed class ChestSpawnEffectBehavior : Component
{
    private const string ANIM_TRIGGER = "Spawn";
    private const float TimeToStrike = .2f;

    public required Animator _animator;
    public required SceneObject _tallStrikeEffect, _burstEffect;

    public async Task PlaySpawnEffect(CancellationToken ct)
    {
        _animator.Trigger(ANIM_TRIGGER);
        _tallStrikeEffect.SetActive(true);
        await Wait.Seconds(TimeToStrike, ct);
        _burstEffect.SetActive(true);
        await _animator.AwaitPlayingAnimation(ct);
    }

    protected override void OnCreated() => _burstEffect.SetActive(false);
}

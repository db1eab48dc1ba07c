/*
 * Answers each collision in up to two separate ways, a shake of the picture and a dust effect.
 * Every impact passes OnCollisionEnter, which drops the ignored tag and compares the impact's
 * speed with the thresholds. Shake and PauseEffects run on beside it and reopen their own gate,
 * _canImpulse or _effectCount, after a wait that ends with the component.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets heavy things be felt: hard impacts shake the picture and raise dust, light ones a little of it.</summary>
public sealed class CollisionImpulseManager : Component, ICollisionEnter
{
    public ImpulseSource? _impulseSource;
    public float _impulseMinCollisionVelocity = 5, _impulseCooldown = 0.5f;
    public Template? _impactEffect, _impactEffectSmall;
    public float _effectMinCollisionVelocity = 5, _smallEffectMinCollisionVelocity = 0.1f;

    /// <summary>So many effects in a row, then a pause.</summary>
    public int _maxEffectsBeforeCooldown = 1;
    public float _effectCooldown = 0.5f;

    /// <summary>Whose touch says nothing.</summary>
    public string _ignoreTag = "";

    private int _effectCount;
    private bool _canImpulse = true;

    public void OnCollisionEnter(in Impact impact)
    {
        if (_ignoreTag.Length > 0 && impact.Other.Object.Tag == _ignoreTag) return;
        float speed = impact.Velocity.Length();
        if (_impulseSource != null && _canImpulse && speed >= _impulseMinCollisionVelocity) Shake(_impulseSource).Forget();
        // A hard impact during the pause fails this test and falls to the small effect below, so
        // it still raises some dust.
        if (_impactEffect is { } effect && _effectCount < _maxEffectsBeforeCooldown && speed >= _effectMinCollisionVelocity)
        {
            var shown = effect.Create(impact.Point, Quaternion.Identity);
            // With a threshold of 5, an impact at 5 shows half size, and one at 10 or above full
            // size.
            shown.Transform.LocalScale = new(Math.Clamp(speed / (2 * _effectMinCollisionVelocity), 0, 1));
            if (++_effectCount >= _maxEffectsBeforeCooldown) PauseEffects().Forget();
        }
        else if (_impactEffectSmall is { } small && speed >= _smallEffectMinCollisionVelocity) small.Create(impact.Point, Quaternion.Identity);
    }

    private async Task Shake(ImpulseSource source)
    {
        // Set before the first await, so a second impact in the same frame already finds it
        // closed.
        _canImpulse = false;
        source.Shake();
        await Wait.Seconds(_impulseCooldown, DestroyToken);
        _canImpulse = true;
    }

    private async Task PauseEffects()
    {
        await Wait.Seconds(_effectCooldown, DestroyToken);
        _effectCount = 0;
    }
}

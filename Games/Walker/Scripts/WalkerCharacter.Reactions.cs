/*
 * Answers a step on an item, either with a short animation or by ending the walk and letting the
 * body go limp. SteppedOnItem is the way in; it starts tasks nobody awaits, which share the list
 * of blocked reactions. A slip is a death with a push: Slip starts Die, then drives the leg on.
 * Setting _dead also stops the walking loop in the other half of the class.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What happens to who steps on something.</summary>
public sealed partial class WalkerCharacter
{
    private const int LivePriority = 100;
    private const float SlipPause = .2f, SlipSeconds = 2;

    public required Animator _animator;

    /// <summary>For so many seconds no other reaction is shown.</summary>
    public float _anyReactionCooldown = 2;
    public required SpringBone _bodyDynamicBone;

    /// <summary>The first push for the leg that slips, and how it is driven on.</summary>
    public float _slipInpulse = 100, _slipForce = 100;
    public float _slipCameraMoveDistance = 1;
    public VirtualCamera? _dieCamera;

    /// <summary>
    /// While none is in here, every animated reaction is blocked.
    /// </summary>
    private readonly List<ReactionType> _reactionsOnCooldown = [];
    private bool _dead;

    public bool IsDead => _dead;

    /// <summary>Makes a camera the live one.</summary>
    public static void Prefer(VirtualCamera live)
    {
        foreach (var camera in Scenes.FindAll<VirtualCamera>()) camera.Priority = camera == live ? LivePriority : 0;
    }

    public void SteppedOnItem(ReactionType reaction, float cooldown, Collider collider)
    {
        // Slip and die start ahead of the cooldown check, so no earlier reaction can hold them
        // back.
        if (reaction == ReactionType.slip) Slip(collider).Forget();
        else if (reaction == ReactionType.die) Die().Forget();
        if (reaction == ReactionType.none || _reactionsOnCooldown.Contains(ReactionType.none) || _reactionsOnCooldown.Contains(reaction)) return;
        // Both tasks add their entry before their first wait, so a second call in the same frame
        // is already turned away.
        AnyReactionCooldown().Forget();
        React(reaction, cooldown).Forget();
    }

    private async Task React(ReactionType reaction, float cooldown)
    {
        _reactionsOnCooldown.Add(reaction);
        if (reaction == ReactionType.pleased) _animator.Trigger("Pleased");
        else if (reaction == ReactionType.suprised) _animator.Trigger("Suprised");
        await Wait.Seconds(cooldown, DestroyToken);
        _reactionsOnCooldown.Remove(reaction);
    }

    private async Task AnyReactionCooldown()
    {
        _reactionsOnCooldown.Add(ReactionType.none);
        await Wait.Seconds(_anyReactionCooldown, DestroyToken);
        _reactionsOnCooldown.Remove(ReactionType.none);
    }

    private async Task Die()
    {
        _dead = true;
        _bodyDynamicBone.Weight = 0;
        _animator.Trigger("Die");
        if (_dieCamera != null) Prefer(_dieCamera);
        // EnableRagdoll switches the animator off, so it comes a frame after the trigger.
        await Wait.NextFrame(DestroyToken);
        _leftFoot.KillTweens();        // the legs are no longer his
        _rightFoot.KillTweens();
        EnableRagdoll(true);
    }

    private async Task Slip(Collider collider)
    {
        var ct = DestroyToken;
        Die().Forget();
        await Wait.Seconds(SlipPause, ct);
        _hips.KillTweens();
        _hips.TweenMoveZ(_hips.Position.Z + _slipCameraMoveDistance, SlipSeconds);
        // Climbs from collider to foot to leg; without a body there the hips still glide, but
        // nothing is pushed.
        if (collider.Transform.Parent is { } foot && foot.Parent is { } leg && leg.Object.TryGet<Body>(out var body))
        {
            if (_slipInpulse > 0) body.AddImpulse(Vector3.UnitZ * _slipInpulse);
            // Scaled by frame time: a force of 100 adds about 200 to the velocity over the 2
            // seconds, whatever the frame rate.
            for (float rest = _slipForce > 0 ? SlipSeconds : 0; rest > 0; rest -= Clock.Delta)
            {
                body.AddVelocity(Vector3.UnitZ * (_slipForce * Clock.Delta));
                await Wait.NextFrame(ct);
            }
        }

        _bodyDynamicBone.Weight = 0;
    }
}

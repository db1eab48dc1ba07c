/*
 * Plays a fighter's clips and passes the moments they report on: a punch or kick impact triggers
 * the reaction on the opponent, while launch and camera moments go to the manager. The manager
 * then sends a fighter off, either by impulse alone or by a tweened flight that ends in physics.
 * Both ways make the body limp and set _flying, after which OnUpdate keeps it within the road's
 * width.
 */
namespace Quandrel.TitanDash.Cheats;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>A fighter without a game around him, moved by <see cref="AnimationTestManager"/>: for those who work on the clips.</summary>
public sealed class CharacterAnimation : Component, IFighterEvents
{
    private const float UnitsPerSecond = 50, RiseSeconds = .5f, LeastForce = .2f, MostForce = 1.2f;

    public required Body _rb, _rbHead;
    public bool _rightPunch = true;
    public float _rbMaxXmovement = 1;

    private Animator _animator = null!;
    private CharacterAnimation _opponent = null!;
    private AnimationTestManager _manager = null!;
    /// <summary>
    /// Set once physics leads the body; nothing in this class clears it.
    /// </summary>
    private bool _flying;

    /// <summary>
    /// Has to come before the first impact or camera call, as both references are null until then.
    /// </summary>
    public void Setup(CharacterAnimation opponent, AnimationTestManager manager) => (_opponent, _manager) = (opponent, manager);

    public void AnimatePunch()
    {
        _animator.Trigger(_rightPunch ? "Right Punch" : "Left Punch");
        _rightPunch = !_rightPunch;
    }

    public void FinalKick() => _animator.Trigger("Final Kick");

    public void RightPunchImpact() => Hit("Receive Right Punch");

    public void LeftPunchImpact() => Hit("Receive Left Punch");

    public void KickImpact() => Hit("Receive Kick");

    public void KickImpactLaunch() => _manager.LaunchCharacter();

    public void SetKickCamera() => _manager.SetKickCamera();

    public void SetFlyCamera() => _manager.SetFlyCamera();

    /// <summary>
    /// Animator and physics take turns: the bodies are kinematic exactly while the clips lead, and
    /// the colliders are on only while limp.
    /// </summary>
    public void EnableRagdoll(bool isLimp)
    {
        _animator.Enabled = !isLimp;
        foreach (var body in Object.GetAllInChildren<Body>()) body.IsKinematic = !isLimp;
        foreach (var collider in Object.GetAllInChildren<Collider>()) collider.Enabled = isLimp;
    }

    public void LaunchRigitbody(Vector3 force, Vector3 torque)
    {
        // Limp first, since a kinematic body does not answer to impulses.
        EnableRagdoll(true);
        _flying = true;
        _rb.AddImpulse(force);
        _rb.AddSpinImpulse(torque);
    }

    public void Flyback(float distance, float height, float time, Vector3 endForce, Vector3 endTorque) =>
        FlybackRoutine(distance, height, time, endForce, endTorque).Forget();

    /// <summary>Through the air by the clip, and on by physics.</summary>
    /// <param name="_">How long it takes follows from the distance.</param>
    public async Task FlybackRoutine(float distance, float height, float _, Vector3 endForce, Vector3 endTorque)
    {
        // Pace is fixed, so distance sets the time: 15 units take .3 seconds, 100 take 2. The
        // distance must be above zero, because the clip speed below is the inverse of this.
        float seconds = distance / UnitsPerSecond;
        Transform.TweenMoveZ(Transform.Position.Z + distance, seconds).Ease(Ease.Linear);
        Transform.TweenMoveY(Transform.Position.Y + height, RiseSeconds);
        _animator.Trigger("Fly Back");
        // A clip one second long would fill the flight exactly, whatever the distance.
        _animator.Speed = 1 / seconds;
        await Wait.Seconds(seconds, DestroyToken);
        // Stops the tweens before physics takes over, or both would move the figure. Below 25
        // units this also cuts the half-second rise short.
        Transform.KillTweens();
        EnableRagdoll(true);
        _flying = true;
        foreach (var body in Object.GetAllInChildren<Body>())
        {
            // Longer flights end with a harder push, within limits: .3 seconds scales the force by
            // .3, while 2 seconds count as 1.2. The spin is not scaled.
            body.AddVelocity(endForce * Math.Clamp(seconds, LeastForce, MostForce));
            body.Spin += endTorque;
        }
    }

    protected override void OnStarted()
    {
        _animator = Object.Require<Animator>();
        _animator.Set("Combat Stance", true);
        EnableRagdoll(false);
    }

    protected override void OnUpdate()
    {
        if (!_flying) return;
        var place = _rb.Transform.Position;
        // The bounds lie around world X 0. The limit must not be negative, or Math.Clamp throws.
        float x = Math.Clamp(place.X, -_rbMaxXmovement, _rbMaxXmovement);
        if (x != place.X) _rb.Transform.Position = place with { X = x };
        Log.Info(x.ToString(CultureInfo.InvariantCulture));
    }

    private void Hit(string reaction) => _opponent._animator.Trigger(reaction);
}

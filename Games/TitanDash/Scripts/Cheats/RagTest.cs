/*
 * Tries out a ragdoll by keys. The bodies start kinematic; either key hands the figure to physics
 * through LetGo. Space adds one impulse and clears _stop, which lets OnUpdate push steadily until
 * the figure touches a trigger tagged Player. M moves the body by tweens instead and leaves _stop
 * as it was.
 */
namespace Quandrel.TitanDash.Cheats;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Throws a limp figure about: Space lets go of it and pushes, M carries it along.</summary>
public sealed class RagTest : Component, ITriggerEnter
{
    private const float PushPerSecond = 200;

    public required Body _rb;
    public Vector3 _force, _constantForce, _torque, _constantTorque;
    public float _maxvelocity = 20, _maxXmovement = 1;
    public required SceneObject _ragParent;
    public required Animator _animator;
    public bool _stop = true;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != "Player") return;
        Log.Info("Hit Trigger");
        // Ends only the steady push; the figure keeps the speed it has until Space starts the push
        // again.
        _stop = true;
    }

    protected override void OnStarted()
    {
        foreach (var body in _ragParent.GetAllInChildren<Body>()) body.IsKinematic = true;
    }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.Space))
        {
            LetGo();
            _stop = false;
            _rb.AddImpulse(_force);
            _rb.AddSpinImpulse(_torque);
        }

        if (Input.IsPressed(Key.M))
        {
            LetGo();
            var body = _rb.Transform;
            // Targets are counted from where the body is when the key is pressed.
            body.TweenMoveY(body.Position.Y + 1, .5f);
            body.TweenMoveZ(body.Position.Z + 20, 4);
            body.TweenRotate(new Vector3(0, 0, 80), 3);
        }

        // The limit only holds back further pushing; it does not slow a body that is already
        // faster.
        if (!_stop && _rb.Velocity.Length() < _maxvelocity)
        {
            // Scaling by frame time keeps the push over a second the same at any frame rate: at 50
            // frames each adds 4 times the constant force.
            _rb.AddForce(_constantForce * Clock.Delta * PushPerSecond);
            _rb.AddTorque(_constantTorque * Clock.Delta * PushPerSecond);
        }

        var place = _rb.Transform.Position;
        if (MathF.Abs(place.X) > _maxXmovement) _rb.Transform.Position = place with { X = Math.Clamp(place.X, -_maxXmovement, _maxXmovement) };
    }

    private void LetGo()
    {
        _animator.Enabled = false;
        foreach (var body in _ragParent.GetAllInChildren<Body>()) body.IsKinematic = false;
        foreach (var collider in _ragParent.GetAllInChildren<Collider>()) collider.Enabled = true;
    }
}

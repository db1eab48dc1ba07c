namespace Quandrel.Followers;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One of a crowd: runs to the place that it was given at something heavy, and helps to carry it.</summary>
public sealed class Follower : Component
{
    private const string Moving = "moving", Carrying = "Carrying";
    private const float Near = .3f, Hurry = 2, Standing = .4f, Patience = 6;
    private const int FreePriority = 50, CalledPriority = 15;

    public required WalkAgent _agent;

    /// <summary>Switches "moving" and "Carrying".</summary>
    public required Animator _animator;
    public float _defaultStoppingDistance = 4;
    public float _defaultSpeed;
    public Transform? _playerTransform;

    /// <summary>Where it holds on; it goes wherever that goes.</summary>
    public Transform? _myLiftPoint;

    /// <summary>Has something else to do than to run after the player.</summary>
    public bool Busy = true;

    private Transform? _calledTo;
    private Liftable? _called;
    private Vector3 _previous;
    private float _velocity, _since;
    private bool _isMoving;

    /// <summary>Joins the crowd.</summary>
    public void Activate()
    {
        if (!FollowersEngine.Exists(out var engine)) return;
        _defaultSpeed = _agent.Speed;
        _playerTransform = engine.PlayerTransform;
        engine.AddFollower(this);
        Busy = false;
        _agent.Enabled = true;
    }

    /// <summary>Runs to a place at a thing, and tells the thing once it is there.</summary>
    public void GoToLiftPoint(Transform liftPoint, Liftable liftable)
    {
        Busy = true;
        (_calledTo, _called, _since) = (liftPoint, liftable, 0);
        _agent.Destination = liftPoint.Position;
        (_agent.StoppingDistance, _agent.Speed, _agent.Priority) = (0, _defaultSpeed * Hurry, CalledPriority);
    }

    public void StartLifting() => _animator.Set(Carrying, true);

    /// <summary>Lets go, and is free for the next thing.</summary>
    public void StopLifting()
    {
        Busy = false;
        _agent.Enabled = true;
        _agent.Destination = null;
        (_agent.StoppingDistance, _agent.Speed, _agent.Priority) = (_defaultStoppingDistance, _defaultSpeed, FreePriority);
        _myLiftPoint = null;
        _animator.Set(Carrying, false);
        if (FollowersEngine.Exists(out var engine)) engine.FollowerAvailable(this);
    }

    protected override void OnCreated()
    {
        _agent.Enabled = false;
        _previous = Transform.Position;
    }

    protected override void OnUpdate()
    {
        if (_calledTo is not null) Approach(_calledTo);
        else if (!Busy && _playerTransform is not null && FollowersEngine.Exists(out var engine) && engine.JoystickMode)
            _agent.Destination = _playerTransform.Position;
        if (_myLiftPoint is not null && _myLiftPoint.Object != null) Transform.Position = _myLiftPoint.Position;
        CheckIfMoving();
    }

    private void Approach(Transform liftPoint)
    {
        if (_called == null) return;
        var way = liftPoint.Position - Transform.Position;
        float distance = way.Length();
        if (distance > Near)
        {
            // The last step to where something stands, and all of it for who is stuck in the crowd: the others wait for him.
            _since += Clock.Delta;
            if (_since > Patience) _agent.Destination = null;
            if (!_agent.HasPath && !_agent.IsFindingWay) Transform.Position += way / distance * MathF.Min(distance, _agent.Speed * Clock.Delta);
            return;
        }

        var liftable = _called;
        (_myLiftPoint, _calledTo, _called) = (liftPoint, null, null);
        _agent.Enabled = false;
        liftable.AddLifter(this);
    }

    private void CheckIfMoving()
    {
        float delta = Clock.Delta;
        if (delta <= 0) return;
        var place = Transform.Position;
        _velocity = Vector3.Distance(place, _previous) / delta;
        _previous = place;
        if (_velocity > Standing == _isMoving) return;
        _isMoving = !_isMoving;
        _animator.Set(Moving, _isMoving);
    }
}

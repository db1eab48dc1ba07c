/*
 * Moves a raft, either by the joystick or by its own choice. OnUpdate calls MoveByInput for the
 * player's raft, and CheckNPCMovement for one that steers itself while _moving is false. The
 * latter looks for a target and hands it to StartMove, whose routine MoveToDestination drives the
 * body and starts CheckIfStuck beside it; the two talk through _moving and _stuck. A collision
 * stops the move, pushes the raft back and then sends it to a random point.
 */
namespace Quandrel.Rafts;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>The player's stick, and the mind of those who have none.</summary>
public sealed partial class Raft
{
    private const float GLIDE = .97f, SEARCH_RADIUS = 12, ARRIVED = .3f, STEP = .01f, BRAKE = .02f, LONGEST_MOVE = 5, RANDOM_RADIUS = 3;
    private const float STUCK_SECONDS = .4f, STUCK_DISTANCE = .01f, BUMP_SECONDS = 1, SAME_PLACE = 1e-10f;
    private const int MOST_FOUND = 1024;

    private static readonly Collider[] Found = new Collider[MOST_FOUND];

    private Routine? _move, _stuckCheck;
    private Tween? _push;

    public bool HasEmptyBlocks() => _raftBlocks.Exists(static block => block.IsEmpty);

    /// <summary>Bounces off another raft, and goes somewhere else.</summary>
    public void BumpOff(Vector3 impact)
    {
        _move?.Stop();
        _push?.Kill();
        // Keeps OnUpdate from choosing a target during the push; MoveToRandomPoint takes over when
        // the push ends, and its move clears the flag.
        _moving = true;
        _push = Transform.TweenMove((Transform.Position - Towards(impact)) with { Y = 0 }, BUMP_SECONDS).OnComplete(MoveToRandomPoint);
    }

    public void OnCollisionEnter(in Impact impact)
    {
        if (!NPC || Dead || !impact.Other.Object.TryGet<RaftBlock>(out var block) || block.MyRaft == this) return;
        BumpOff(block.MyRaft.Transform.Position);
    }

    /// <summary>Along the world's axes, whatever the camera looks at.</summary>
    private void MoveByInput()
    {
        var wish = Joysticks.Exists(out var sticks) ? sticks.Move.Direction : Vector2.Zero;
        float length = wish.Length();
        var velocity = _rigidbody.Velocity;
        if (length <= 1e-5f)
        {
            foreach (var character in _characters) character.StopRowing();
            _rigidbody.Velocity = new(velocity.X * GLIDE, velocity.Y, velocity.Z * GLIDE);
            return;
        }

        // Only the direction counts: a stick pushed halfway gives the same speed as one pushed
        // fully.
        wish /= length;
        _rigidbody.Velocity = new(wish.X * _moveSpeed, velocity.Y, wish.Y * _moveSpeed);
        // Atan2 takes x first, so that 0 degrees is along +Z: a stick to the right, (1, 0), gives
        // 90, plus the camera's yaw.
        float heading = MathF.Atan2(wish.X, wish.Y) * (180 / MathF.PI) + CameraYaw();
        foreach (var character in _characters)
        {
            character.Transform.Rotation = Angles3.ToRotation(0, heading, 0);
            character.StartRowing();
        }
    }

    private static float CameraYaw()
    {
        var forward = Stage.Current.Camera.Forward;
        return MathF.Atan2(forward.X, forward.Z) * (180 / MathF.PI);
    }

    /// <summary>Home, if that is far; else to a cannon, to people, to resources, to parts, or anywhere.</summary>
    private void CheckNPCMovement()
    {
        _gotTarget = false;
        if (Vector3.Distance(Transform.Position, _origin) > _maxWanderDistance)
        {
            // Set by hand, as StartMove leaves it alone; otherwise the random point at the end
            // would replace the way home.
            _gotTarget = true;
            StartMove(_origin);
        }

        bool hasRoom = HasEmptyBlocks();
        if (hasRoom)
        {
            MoveTo<Cannon>();
            if (_gotTarget) return;
            MoveTo<RaftCharacter>();
        }

        if (_gotTarget) return;
        // HasResourceArray is asked only when no block is empty, so here it can merely report the
        // current stack and never begins a new one.
        if (hasRoom || HasResourceArray()) MoveTo<Resource>();
        if (_gotTarget) return;
        if (_raftBlocks.Count < _blockSlots.Count) MoveTo<RaftPart>();
        if (!_gotTarget) MoveToRandomPoint();
    }

    private void MoveTo<T>() where T : Component
    {
        if (FindTargetOfType<T>() is { } target) StartMove(target.Transform.Position);
    }

    /// <summary>The nearest one that floats freely: what is aboard, ashore or in the air cannot be touched, and so not be found.</summary>
    private T? FindTargetOfType<T>() where T : Component
    {
        T? nearest = null;
        float least = float.MaxValue;
        int count = Physics.OverlapSphere(Transform.Position, SEARCH_RADIUS, Found, triggers: true);
        for (int i = 0; i < count; i++)
        {
            if (Found[i].Get<T>() is not { } item) continue;
            var place = item.Transform.Position;
            // Both sides are squares: 1e-10 stands for 1e-5 units, so only an item at practically
            // that very spot is passed over.
            if (Vector3.DistanceSquared(place, _unreachableDestination) < SAME_PLACE)
            {
                Log.Info(string.Create(CultureInfo.InvariantCulture,
                    $"Could not reach part before at ({place.X:0.00}, {place.Y:0.00}, {place.Z:0.00})"));
                continue;
            }

            float distance = Vector3.DistanceSquared(place, Transform.Position);
            if (distance < least) (nearest, least) = (item, distance);
        }

        // The buffer is static and would otherwise keep colliders referenced after they are gone.
        Found.AsSpan(0, count).Clear();
        _gotTarget |= nearest != null;
        return nearest;
    }

    private void MoveToRandomPoint() => StartMove(Transform.Position + Dice.InSphere() * RANDOM_RADIUS);

    /// <summary>One move at a time: the latest.</summary>
    private void StartMove(Vector3 destination)
    {
        _move ??= new(this);
        _move.Start(ct => MoveToDestination(destination with { Y = 0 }, ct));
    }

    /// <summary>Picks up speed, goes straight on until it is there, is stuck or has had enough, and brakes.</summary>
    private async Task MoveToDestination(Vector3 destination, CancellationToken ct)
    {
        // Must be true before CheckIfStuck starts, which would end at once otherwise. It stays
        // true until the last pause is over, so that OnUpdate chooses nothing new meanwhile.
        _moving = true;
        float speed = .1f;
        var direction = Towards(destination);
        foreach (var character in _characters)
        {
            character.Transform.LookAt(destination with { Y = character.Transform.Position.Y });
            character.StartRowing();
        }

        _stuck = false;
        _stuckCheck ??= new(this);
        _stuckCheck.Start(CheckIfStuck);
        // The time adds STEP per turn rather than reading the clock, so the limit of 5 is about
        // 500 turns; speed climbs from .1 to 1 in the first 90 or so.
        for (float time = 0; Vector3.Distance(Transform.Position, destination) > ARRIVED && !Dead && time < LONGEST_MOVE; time += STEP)
        {
            if (speed < 1) speed += STEP;
            _rigidbody.Velocity = direction * (_moveSpeed * speed);
            await Wait.Seconds(STEP, ct);
            if (!_stuck) continue;
            Log.Info($"{_name} stuck!");
            // Starts the same _move again and leaves without braking; _moving stays true for the
            // new move, and CheckIfStuck has already ended itself.
            MoveToRandomPoint();
            return;
        }

        _stuckCheck.Stop();
        foreach (var character in _characters) character.StopRowing();
        while (speed > 0)
        {
            speed -= BRAKE;
            _rigidbody.Velocity = direction * (_moveSpeed * speed);
            await Wait.Seconds(STEP, ct);
        }

        await Wait.Seconds(Dice.Range(.1f, .5f), ct);
        _moving = false;
    }

    /// <summary>
    /// Compares places .4 seconds apart; less than .01 units between them counts as stuck.
    /// MoveToDestination reads _stuck after its next wait.
    /// </summary>
    private async Task CheckIfStuck(CancellationToken ct)
    {
        while (_moving)
        {
            var place = Transform.Position;
            await Wait.Seconds(STUCK_SECONDS, ct);
            if (Vector3.Distance(place, Transform.Position) >= STUCK_DISTANCE) continue;
            _stuck = true;
            return;
        }
    }
}

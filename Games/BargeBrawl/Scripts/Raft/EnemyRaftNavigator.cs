/*
 * Decides where an enemy raft wants to go and publishes it as Direction, where an absent value
 * means no steering. StartAILoop runs three tasks side by side: one plans about once a second, one
 * watches whether the raft still moves, and one ends them all when a raft is lost. They talk
 * through the flags: the watcher sets _isStuck and Plan clears it, the raft's own signal sets
 * _isTouching, and Plan keeps _isEscaping.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>
/// Steers an enemy: after the player when he is near, away from him when he has clearly more cannons, and not at all without a crew.
/// </summary>
public sealed class EnemyRaftNavigator : IRaftNavigator
{
    private const float ENGAGEMENT_DISTANCE = 8;
    private const float PLAN_SECONDS = 1, STUCK_SECONDS = 0.4f, STUCK_DISTANCE = 0.01f, IDLE_SECONDS = 0.1f;

    /// <summary>How many cannons more than his own an enemy still dares to face.</summary>
    private const int COURAGE = 1;

    private const float ESCAPE_DRIFT = 0.2f, LEAST_AWAY = 0.2f;
    private const int ESCAPE_STEPS = 7;

    private readonly ReactiveProperty<Option<Vector2>> _direction = new();
    private readonly CompositeDisposable _disposables = [];
    private bool _isStuck, _isTouching, _isEscaping;

    /// <summary>How far to the side he flees: -1 to 1.</summary>
    private float _escapeOffset;

    private int _escapeIterationCount;

    public ReadOnlyReactiveProperty<Option<Vector2>> Direction => _direction;

    /// <summary>Ends when either raft is destroyed.</summary>
    public async Task StartAILoop(IRaft myRaft, IRaft playerRaft, CancellationToken ct)
    {
        bool isRaftDestroyed = false;
        playerRaft.RaftDestroyed += Notice;
        myRaft.RaftDestroyed += Notice;
        // Lives until Dispose, not only until the loop ends.
        myRaft.IsTouchingPlayer.Subscribe(isTouching => _isTouching = isTouching).AddTo(_disposables);
        try
        {
            // The first two never finish by themselves, so only a lost raft or a cancellation ends
            // the race; the handlers are removed in both cases.
            await Wait.Race(ct,
                token => SetDirectionBasedOnPlayer(myRaft, playerRaft, token),
                token => StuckDetection(myRaft, token),
                WaitForLoss);
        }
        finally
        {
            playerRaft.RaftDestroyed -= Notice;
            myRaft.RaftDestroyed -= Notice;
        }

        void Notice() => isRaftDestroyed = true;

        async Task WaitForLoss(CancellationToken token)
        {
            while (!isRaftDestroyed) await Wait.NextFrameEarly(token);      // before anybody asks where the raft is
        }
    }

    public void Dispose() => _disposables.Dispose();

    private async Task SetDirectionBasedOnPlayer(IRaft myRaft, IRaft playerRaft, CancellationToken ct)
    {
        while (true)
        {
            // The main character is not counted, so a raft with him alone stays without direction.
            if (myRaft.CurrentNonMainCharacterCount.CurrentValue < 1) _direction.Value = default;
            else await Plan(myRaft, playerRaft, ct);
            await WaitUntilTimeOrEvent(PLAN_SECONDS, ct);
        }
    }

    private async Task Plan(IRaft myRaft, IRaft playerRaft, CancellationToken ct)
    {
        if (_isStuck)
        {
            _isStuck = false;
            // Goes a random way for a second to get free, then plans on as usual below.
            _direction.Value = new(new Vector2(Dice.Range(-1f, 1), Dice.Range(-1f, 1)).Direction());
            await Wait.Seconds(PLAN_SECONDS, ct);
        }

        if (_isTouching && !_isEscaping)
        {
            _direction.Value = default;
            await Wait.Seconds(PLAN_SECONDS, ct);
        }

        // Measured only after the waits above, in which both rafts may have moved.
        var toPlayer = playerRaft.Position - myRaft.Position;
        // Touching is asked again because it may have ended during the pause. At exactly 8 units
        // the player is already too far away.
        if ((_isTouching && !_isEscaping) || toPlayer.Length() >= ENGAGEMENT_DISTANCE)
        {
            _direction.Value = default;
            _isEscaping = false;
        }
        else if (myRaft.CannonCount + COURAGE < playerRaft.CannonCount)
        {
            // With 2 cannons he still chases a player who has 3, since 2 + 1 < 3 is false, and
            // flees from one who has 4.
            _direction.Value = new(GetEscapeDirection(-toPlayer.Direction()));
        }
        else
        {
            _direction.Value = new(toPlayer.Direction());
            _isEscaping = false;
        }
    }

    /// <summary>Straight away at first, and more and more to a side.</summary>
    private Vector2 GetEscapeDirection(Vector2 away)
    {
        float straight = 1;
        if (_isEscaping)
        {
            _escapeIterationCount++;
            // Drifts by at most 0.2 per plan and stays within -1 to 1: from 0.9 the next one lies
            // between 0.7 and 1.
            _escapeOffset = Dice.Range(MathF.Max(_escapeOffset - ESCAPE_DRIFT, -1), MathF.Min(_escapeOffset + ESCAPE_DRIFT, 1));
            // Falls by a seventh with each further plan: about 0.86, 0.71, 0.57, 0.43, 0.29, and
            // from the sixth on 0.2, so he never quite stops heading away.
            straight = MathF.Max(1 - (float)_escapeIterationCount / ESCAPE_STEPS, LEAST_AWAY);
        }
        else
        {
            _isEscaping = true;
            _escapeIterationCount = 0;
            _escapeOffset = Dice.Range(-1f, 1);
        }

        // The second vector is away turned by a right angle. Even the first flight can lean up to
        // 45 degrees, with an offset of 1 or -1; later, away 0, 1 with straight 0.2 and offset 0.5
        // gives 0.5, 0.2 before normalising, which is mostly sideways.
        return (away * straight + _escapeOffset * new Vector2(away.Y, -away.X)).Direction();
    }

    /// <summary>
    /// Being stuck or touching the player cuts the wait short, so that Plan answers at once.
    /// </summary>
    private async Task WaitUntilTimeOrEvent(float seconds, CancellationToken ct) => await Wait.Race(ct,
        token => Wait.Seconds(seconds, token),
        token => Wait.Until(() => _isStuck || (_isTouching && !_isEscaping), token));

    /// <summary>Who flees is never stuck.</summary>
    private async Task StuckDetection(IRaft myRaft, CancellationToken ct)
    {
        while (true)
        {
            if (!_direction.Value.HasValue)
            {
                await Wait.Seconds(IDLE_SECONDS, ct);
                continue;
            }

            var before = myRaft.Position;
            await Wait.Seconds(STUCK_SECONDS, ct);
            // Less than 0.01 units in 0.4 seconds counts as stuck. The direction is asked again
            // because the planner may have dropped it during the wait, and a raft that is not
            // steered may well lie still.
            if (!_isEscaping && _direction.Value.HasValue && Vector2.Distance(myRaft.Position, before) < STUCK_DISTANCE) _isStuck = true;
        }
    }
}

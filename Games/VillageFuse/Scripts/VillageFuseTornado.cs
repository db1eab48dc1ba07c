/*
 * Pulls pieces off the board into a turning funnel. A touch on the trigger takes a piece once and
 * starts two tasks side by side: one holds, moves and shrinks the piece, the other throws bricks
 * after it. Both choose their goal with TargetOf and stop waiting when DestroyToken is cancelled.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Takes every house that it touches, and twelve bricks with each.</summary>
public sealed class VillageFuseTornado : Component, ITriggerEnter
{
    private const int BRICKS = 12;
    private const float LONGEST_HOLD = 1, MOST_DELAY = .1f, JUMP_HEIGHT = 3, BRICK_SPREAD = 1.5f, BRICK_GROWTH = .1f, LEAST_BRICK_PAUSE = .03f;

    public required Transform _suckPointsParent;

    /// <summary>Where houses go.</summary>
    public required Transform _suckPoint;

    /// <summary>Where land goes.</summary>
    public required Transform _groundSuckPoint;
    public float _suckPointRadius = 2;

    /// <summary>Seconds for one turn.</summary>
    public float _spinTime = 1;
    public float _sucktime = 3;
    public float _brickSuckTime = 1;
    public float _suckDistance = 3;
    public Curve _suckMoveCurve = new((0, 0), (1, 1)), _suckScaleCurve = new((0, 0), (1, 1));
    public required Template _buildingBrick;

    private readonly HashSet<VillageFuseBlock> _taken = [];

    /// <summary>How many pieces it has taken.</summary>
    public int Taken => _taken.Count;

    /// <summary>
    /// The villager is tested before the piece is recorded, so a refused piece can still be taken
    /// at a later touch, once nobody sits on it. Add answers false for a piece already taken, which
    /// keeps the tasks from starting twice.
    /// </summary>
    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<VillageFuseBlock>() is not { } block || block.Character != null || !_taken.Add(block)) return;
        SuckRoutine(block, DestroyToken).Forget();
        SuckBricks(block, DestroyToken).Forget();
    }

    protected override void OnStarted() => Spin(_suckPointsParent, _spinTime);

    /// <summary>
    /// The turn is endless, so it has to be stopped by hand.
    /// </summary>
    protected override void OnDestroyed() => _suckPointsParent.KillTweens();

    private static void Spin(Transform thing, float seconds) => thing.TweenTurn(new(0, 360, 0), seconds).Ease(Ease.Linear).Endless();

    private Transform TargetOf(VillageFuseBlock block) => block.Coordinates.Y == 0 ? _groundSuckPoint : _suckPoint;

    private async Task SuckRoutine(VillageFuseBlock block, CancellationToken ct)
    {
        var (thing, target) = (block.Transform, TargetOf(block));
        thing.KillTweens();
        thing.TweenLookAt(target.Position, _sucktime);
        // The piece only turns towards its goal until it is within _suckDistance or one second has
        // passed, whichever comes first.
        float end = Clock.Time + LONGEST_HOLD;
        while (Clock.Time <= end && Vector3.Distance(thing.Position, target.Position) >= _suckDistance) await Wait.NextFrame(ct);
        await Wait.NextFrame(ct);
        await Wait.Seconds(Dice.Range(0, MOST_DELAY), ct);
        // The look-at tween runs for _sucktime, three seconds by default, and would otherwise
        // still be turning the piece during the flight.
        thing.KillTweens();
        block.Object.SetParent(target.Object);
        if (block._collider != null) block._collider.Enabled = false;
        // The goal is local to the new parent, so the piece keeps following the funnel if that
        // moves.
        var goal = Dice.InSphere() * _suckPointRadius;
        if (block.Coordinates.Y != 0) thing.TweenLocalJump(goal, JUMP_HEIGHT, _sucktime).Ease(_suckMoveCurve);
        else thing.TweenLocalMove(goal, _sucktime).Ease(_suckMoveCurve);
        thing.TweenScale(0, _sucktime).Ease(_suckScaleCurve);
        Spin(thing, 2 * _spinTime);
    }

    private async Task SuckBricks(VillageFuseBlock block, CancellationToken ct)
    {
        // The place is read before the first wait, so later bricks still appear where the piece
        // stood.
        var (place, target) = (block.Transform.Position, TargetOf(block));
        for (int i = 0; i < BRICKS; i++)
        {
            var turn = Angles3.ToRotation(Dice.Next(360), Dice.Next(360), Dice.Next(360));
            var brick = _buildingBrick.Create(place + Dice.InSphere() * BRICK_SPREAD, turn, target.Object).Transform;
            brick.TweenLocalMove(Dice.InSphere() * _suckPointRadius, _brickSuckTime).Ease(_suckMoveCurve);
            Tweens.Sequence().Append(brick.TweenScale(1, BRICK_GROWTH)).Append(brick.TweenScale(0, _brickSuckTime).Ease(_suckScaleCurve)).For(brick);
            Spin(brick, 2 * _spinTime);
            // Twelve pauses of 0.03 to 0.1 seconds spread the bricks over roughly 0.4 to 1.2
            // seconds.
            await Wait.Seconds(Dice.Range(LEAST_BRICK_PAUSE, MOST_DELAY), ct);
        }
    }
}

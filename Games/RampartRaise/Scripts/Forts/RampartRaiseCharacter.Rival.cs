/*
 * Runs a computer player as a loop that lasts until he dies: it picks a goal, walks toward it for
 * a limited time, then judges afresh. The loop only moves him. Lifting happens when he touches a
 * piece, and unloading when he stands at a building site, both in the trigger and update handlers
 * of the class, which ask the target fort chosen here where he may unload.
 */
namespace Quandrel.RampartRaise;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Plays by himself: gathers, builds, and when nothing is left to build, goes to see the player's fort.</summary>
public sealed partial class RampartRaiseCharacter
{
    private const float MoveSeconds = 2, NearPiece = .5f, NearFort = 1, NearPlayersFort = 2;

    /// <summary>He goes on gathering until he has so many.</summary>
    public int _liftablesToPickup = 5;

    /// <summary>The only one at which he unloads.</summary>
    private RampartRaiseFort? _targetFort;

    private async Task MainLoop(CancellationToken ct)
    {
        while (Alive)
        {
            if (_engine!.LevelLiftables.Count > 0 && _liftables.Count < _liftablesToPickup) await GoToNearestLiftable(ct);
            else
            {
                // A fort counts only while it accepts his side, is unfinished and has a collector.
                // He also comes here with fewer pieces than he wanted, even none, once the level
                // has no more to gather.
                _targetFort = Nearest(_engine.LevelForts, fort => fort.Welcomes(Id) && !fort.FortIsComplete() && fort._currentCollector != null);
                if (_targetFort != null) await MoveTo(_targetFort.Transform.Position, ct, NearFort);
                else
                {
                    _targetFort = _engine.LevelForts.Find(static fort => fort.Id == 0);
                    if (_targetFort != null) await MoveTo(_targetFort.Transform.Position, ct, NearPlayersFort);
                }
            }

            // MoveTo returns without waiting when he already stands close enough; without this
            // frame the loop would then spin on the spot and freeze the game.
            await Wait.NextFrame(ct);
        }
    }

    private async Task GoToNearestLiftable(CancellationToken ct)
    {
        if (Nearest(_engine!.LevelLiftables, static _ => true) is { } liftable) await MoveTo(liftable.Transform.Position, ct, NearPiece);
    }

    /// <summary>Thinks again after a while, whether he is there or not.</summary>
    private async Task MoveTo(Vector3 position, CancellationToken ct, float stoppingDistance)
    {
        _animator.Set(Moving, true);
        _agent!.Destination = position;
        for (float rest = MoveSeconds; rest > 0 && Alive && Vector3.Distance(Transform.Position, position) > stoppingDistance; rest -= Clock.Delta)
            await Wait.NextFrame(ct);
        _agent.Destination = null;
        _animator.Set(Moving, false);
    }

    private T? Nearest<T>(List<T> all, Func<T, bool> counts) where T : Component
    {
        var (nearest, least, place) = ((T?)null, float.MaxValue, Transform.Position);
        foreach (var one in all)
        {
            if (!counts(one)) continue;
            float distance = Vector3.DistanceSquared(one.Transform.Position, place);
            if (distance < least) (nearest, least) = (one, distance);
        }

        return nearest;
    }
}

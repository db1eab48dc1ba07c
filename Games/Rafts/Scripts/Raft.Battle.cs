/*
 * Gives the raft's cannons their targets and takes the raft from a lost block to its sinking.
 * AimAtOthers starts one walk through _cannons for each living raft in reach, and a cannon that
 * already has a target keeps it. RemoveBlock strikes the block and what stood on it from the
 * raft's lists, then calls Die at once if no block is left, or has CheckIfDead look again later.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whom the cannons aim at, and how a raft ends.</summary>
public sealed partial class Raft
{
    private const float NEXT_CANNON_SECONDS = .2f, LAST_CHANCE_SECONDS = 2, GRAVE = -4, SINK_SECONDS = 4, THROW_BACK = .3f, THROW_BACK_SECONDS = .5f;

    /// <summary>It has lost a block.</summary>
    public event Action<RaftBlock>? BlockLost;

    public RaftBlock? GetClosestBlock(Vector3 position) => Nearest(position, static _ => true);

    public void RemoveBlock(RaftBlock block)
    {
        // A cannon still jumping aboard is named by its block but not yet in _cannons; Remove then
        // changes nothing.
        if (block.MyCannon != null) _cannons.Remove(block.MyCannon);
        if (block.MyCharacter != null) _characters.Remove(block.MyCharacter);
        if (_currentResourceArray != null && _currentResourceArray == block.MyArray) _currentResourceArray = null;
        _raftBlocks.Remove(block);
        BlockLost?.Invoke(block);
        if (_raftBlocks.Count > 0) CheckIfDead(DestroyToken).Forget();
        else Die();
    }

    /// <summary>A blow pushes it away from where it came.</summary>
    public void ThrowBackAnimation(Vector3 impact)
    {
        var place = Transform.Position;
        // A blow from the +X side moves the raft .3 towards -X; Y = 0 keeps it at the waterline.
        Transform.TweenMove((place - Towards(impact) * THROW_BACK) with { Y = 0 }, THROW_BACK_SECONDS);
    }

    private void AimAtOthers()
    {
        foreach (var raft in _otherRafts)
            if (!raft.Dead && Vector3.DistanceSquared(raft.Transform.Position, Transform.Position) < _attackDistance * _attackDistance)
                ActivateCannons(raft, DestroyToken).Forget();
    }

    /// <summary>One after the other.</summary>
    private async Task ActivateCannons(Raft raft, CancellationToken ct)
    {
        _cannonsBusy = true;
        // Goes by index because the list may grow or shrink during the waits, which would make a
        // foreach throw.
        for (int i = 0; i < _cannons.Count; i++)
        {
            if (_cannons[i] != null) _cannons[i].Target(raft);
            await Wait.Seconds(NEXT_CANNON_SECONDS, ct);
        }

        _cannonsBusy = false;
    }

    /// <summary>Without crew and cannons it is lost, unless somebody comes aboard very soon.</summary>
    private async Task CheckIfDead(CancellationToken ct)
    {
        // Whoever jumps aboard joins the lists only after .6 s of jump and .3 s of bounce, so
        // somebody already in the air still saves the raft.
        await Wait.Seconds(LAST_CHANCE_SECONDS, ct);
        if (_characters.Count == 0 && _cannons.Count == 0) Die();
    }

    private void Die()
    {
        // Each lost block starts its own check, so several may end here; only the first sinks the
        // raft.
        if (Dead) return;
        Dead = true;
        foreach (var block in _raftBlocks) block.Object.Require<BoxCollider>().Enabled = false;
        if (_move is { IsRunning: true }) _move.Stop();
        _rigidbody.Velocity = Vector3.Zero;
        _nameText.Object.SetActive(false);
        Transform.TweenMoveY(GRAVE, SINK_SECONDS);
    }

    /// <summary>One unit long; none where both are the same.</summary>
    private Vector3 Towards(Vector3 point)
    {
        var way = point - Transform.Position;
        float length = way.Length();
        // At length 0 the division would give NaN, and ThrowBackAnimation would move the raft
        // there.
        return length > 1e-5f ? way / length : Vector3.Zero;
    }
}

/*
 * Seats people and cannons on the raft's blocks. Both pickups note the newcomer on its block, call
 * its Pickup and let TakeSeat play the jump and the bounce. Only the callback at the end, about .9
 * s later, adds it to _characters or _cannons; until then it has a block but does not count as
 * crew or armament. With no empty block it is dunked by Sink instead.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Who comes aboard, and which cannons.</summary>
public sealed partial class Raft
{
    private const float SEAT_JUMP = 2, SEAT_SECONDS = .6f, SEAT_TURN_SECONDS = .5f;

    private static readonly Vector3 LandingPunch = new(.2f, -.2f, .2f);

    public void TryPickupCharacter(RaftCharacter character)
    {
        if (GetClosestEmptyBlock(character.Transform.Position) is not { } block)
        {
            Sink(character.Transform, 0);
            return;
        }

        block.MyCharacter = character;
        character.Pickup(block);
        TakeSeat(character.Transform, block, () =>
        {
            character.Transform.LocalScale = Vector3.One;
            // Much can happen during the jump: if the block no longer names him he is not added,
            // and if the raft has died he is thrown off again.
            if (block.MyCharacter != character) return;
            if (Dead) character.DeAttach(Transform.Angles);
            else _characters.Add(character);
        });
    }

    /// <param name="block">Where it is to stand; none: on the nearest empty one.</param>
    public void TryPickupCannon(Cannon cannon, RaftBlock? block)
    {
        // A block that the caller names is not tested for being empty.
        if (block == null) block = GetClosestEmptyBlock(cannon.Transform.Position);
        if (block == null)
        {
            Sink(cannon.Transform, Cannon.FLOATING_HEIGHT);
            return;
        }

        block.MyCannon = cannon;
        // Must come before TakeSeat: Pickup kills the tweens of the cannon's transform, so
        // afterwards it would stop the jump, and the cannon would never be added.
        cannon.Pickup(this, _cannonChargeTime);
        TakeSeat(cannon.Transform, block, () =>
        {
            cannon.Transform.KillTweens();
            cannon.Transform.LocalScale = Vector3.One;
            if (block.MyCannon != cannon) return;
            if (Dead) cannon.DeAttach(Transform.Angles);
            else _cannons.Add(cannon);
        });
    }

    public RaftBlock? GetClosestEmptyBlock(Vector3 position) => Nearest(position, static block => block.IsEmpty);

    /// <summary>Jumps onto a block, lands with a bounce, and only then belongs there.</summary>
    private void TakeSeat(Transform who, RaftBlock block, Action seated)
    {
        who.KillTweens();       // it may still be coming up, or have been dunked
        // The jump goes to the local zero of the slot, so it lands there even if the raft moves
        // meanwhile.
        who.Object.SetParent(block.CharacterSlot.Object);
        who.LocalScale = Vector3.One;
        who.TweenLocalRotate(Vector3.Zero, SEAT_TURN_SECONDS);
        who.TweenLocalJump(Vector3.Zero, SEAT_JUMP, SEAT_SECONDS).OnComplete(() =>
        {
            _landingEffect.Create(who.Position, who.Rotation);
            who.TweenPunchScale(LandingPunch, .3f, 1, .2f).OnComplete(seated);
        });
    }

    private RaftBlock? Nearest(Vector3 position, Func<RaftBlock, bool> fits)
    {
        RaftBlock? nearest = null;
        float least = float.MaxValue;
        foreach (var block in _raftBlocks)
        {
            float distance = Vector3.DistanceSquared(block.Transform.Position, position);
            // Squared distances give the same order as true ones. On a tie the earlier block
            // stays; with none that fits the result is null.
            if (distance < least && fits(block)) (nearest, least) = (block, distance);
        }

        return nearest;
    }
}

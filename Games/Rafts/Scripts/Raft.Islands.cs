/*
 * Unloads the raft at an island. TryToDepositCharacter sends one person ashore and calls itself on
 * landing, until one is left aboard or the seats are full; then it turns to TryDepositResources.
 * Island calls it again when a state is finished, since that may bring new seats. _busy is set
 * during each jump and turns away other calls.
 */
namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What is brought to islands: first spare people, then resources.</summary>
public sealed partial class Raft
{
    private const float ASHORE_JUMP = 1, SIT_DOWN_SECONDS = .5f;

    /// <summary>Somebody jumps ashore, and the next one as soon as he has landed.</summary>
    public void TryToDepositCharacter(Island island)
    {
        if (_busy) return;
        // With a crew of 3 and two free seats, two jump; the third call finds one left and goes on
        // to resources.
        if (_characters.Count < 2 || !island.CanFitCharacter())
        {
            TryDepositResources(island);
            return;
        }

        _busy = true;
        // The first of the crew stays aboard; of the others the one nearest to the island goes.
        var leaver = _characters[1];
        foreach (var other in _characters)
            if (other != _characters[0] && DistanceTo(other) < DistanceTo(leaver)) leaver = other;
        _characters.Remove(leaver);
        if (leaver.MyRaftBlock != null) leaver.MyRaftBlock.MyCharacter = null;
        leaver.IdleAnimation();
        leaver.StopRowing();
        var who = leaver.Transform;
        // The slot is chosen by the number of people ashore, so it must be fetched before
        // AddCharacter raises that number.
        leaver.Object.SetParent(island.GetCharacterSlot().Object);
        island.AddCharacter(leaver);
        who.TweenLocalJump(Vector3.Zero, ASHORE_JUMP, SEAT_SECONDS).OnComplete(() =>
        {
            _landingEffect.Create(who.Position, who.Rotation);
            // Cleared before the next call, which would otherwise return at once.
            _busy = false;
            TryToDepositCharacter(island);
            who.TweenPunchScale(LandingPunch, .3f, 1, .2f).OnComplete(() =>
            {
                who.TweenRotate(new Vector3(0, 180, 0), SIT_DOWN_SECONDS);
                leaver.SitAnimation();
            });
        });

        float DistanceTo(RaftCharacter character) => Vector3.DistanceSquared(character.Transform.Position, island.Transform.Position);
    }

    public void TryDepositResources(Island island)
    {
        if (island.CanTakeResources() && GetArrayWithResources() is { } array) array.DepostiResource(island);
    }
}

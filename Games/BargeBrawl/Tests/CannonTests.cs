/*
 * Tests how raft cannons choose targets, charge and fire. Each test launches rafts into a fresh
 * sea, lets simulated time pass with Wait and then looks at pieces, targets or projectiles. The
 * sea is disposed after each test, since xUnit makes a new instance of the class for each one.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Xunit;

public sealed class CannonTests : IDisposable
{
    private readonly Sea sea = new();

    public void Dispose() => sea.Dispose();

    [Fact]
    public void Cannons_shoot_rafts_of_the_other_side_to_pieces_and_leave_their_own_alone()
    {
        RaftBehaviour player = sea.Launch(0, 0, 2, [1], [0], true), near = sea.Launch(4, 0, 4, [1], [0]), far = sea.Launch(7, 0, 4, [1], [0]);
        sea.Wait(2.5);
        // Nothing may be lost this early, which also proves that all three rafts started with
        // their full size.
        Assert.Equal(0, Lost());
        sea.Wait(40);
        // A raft shot to pieces altogether counts too, and its size must not be read then, so the
        // null check comes first.
        Assert.True(near.Object == null || near.CurrentSize < 4);
        far.Object.Destroy();
        player.Object.Destroy();
        sea.Launch(20, 0, 3, [1], [0]);
        // As far from its neighbour as near was from the player, so distance cannot be what keeps
        // the peace.
        var peaceful = sea.Launch(24, 0, 3, [1], [0]);
        sea.Wait(15);
        Assert.Equal((3, 1), (peaceful.CurrentSize, peaceful.CannonCount));

        int Lost() => 2 - player.CurrentSize + 4 - near.CurrentSize + 4 - far.CurrentSize;
    }

    [Fact]
    public void Each_cannon_claims_a_piece_of_its_own_and_helps_the_others_when_none_is_left()
    {
        var player = sea.Launch(0, 0, 4, [1, 2, 3], [0], true);
        var enemy = sea.Launch(4, 0, 2);
        sea.Wait(.3);
        // Three cannons face two pieces: two distinct targets show that both are claimed, and
        // three target vectors show that the third cannon helps instead of idling.
        Assert.Equal(2, player.CurrentPrimaryTargetsOfAllCannons.Distinct().Count());
        Assert.Equal(3, player.Pieces.Count(static piece => piece.CurrentCannonTargetVector.HasValue));
        enemy.Object.Destroy();
        sea.Wait(.3);
        Assert.DoesNotContain(player.Pieces, static piece => piece.CurrentCannonTargetVector.HasValue);
    }

    [Fact]
    public void A_charge_is_not_lost_with_its_target()
    {
        var player = sea.Launch(0, 0, 2, [1], [0], true);
        sea.Launch(4, 0, 4);
        sea.Wait(1.7);
        sea.Hit((RaftPiece)player.CurrentPrimaryTargetsOfAllCannons.Single());
        Assert.Null(Scenes.Find<Projectile>());
        // A charge begun anew when the target was hit would be only .9 s old at the end of this
        // wait.
        sea.Wait(.9);
        Assert.NotNull(Scenes.Find<Projectile>());
    }

    /// <summary>A cannon that needed no time at all would never let the frame end.</summary>
    [Fact]
    public void Even_a_cannon_without_a_charge_fires_once_a_frame_at_most()
    {
        sea.Launch(4, 0, 4, isPlayer: true);
        var enemy = sea.Launch(0, 0, 1);
        // Set before the cannon is added, so that it never runs with another charge time.
        enemy.CannonChargeTime = 0;
        enemy.Pieces[0].AddCannon();
        sea.Wait(.2);
        // At least two shots show that it goes on firing; the upper bound shows that frames hold
        // it back.
        Assert.InRange(Scenes.FindAll<Projectile>().Count, 2, 12);
    }
}

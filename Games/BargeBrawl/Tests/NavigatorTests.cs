/*
 * Checks where EnemyRaftNavigator wants to steer an enemy raft. A Sea supplies both rafts and the
 * clock: each test starts the thinking loop, lets time pass with Wait and then reads Direction,
 * which may hold nothing. The loops get the token of end, which Dispose cancels before the world
 * goes.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class NavigatorTests : IDisposable
{
    private readonly Sea sea = new();
    private readonly CancellationTokenSource end = new();

    public void Dispose()
    {
        end.Cancel();
        end.Dispose();
        sea.Dispose();
    }

    [Theory]
    [InlineData(7.9f, 1, 1, 1, 1)]      // after him
    [InlineData(8.1f, 1, 1, 1, 0)]      // too far
    [InlineData(7.9f, 0, 1, 1, 0)]      // nobody rows
    [InlineData(7.9f, 1, 1, 2, 1)]      // one cannon more does not frighten him
    [InlineData(7.9f, 1, 1, 3, -1)]     // two do
    public void An_enemy_chases_who_is_near_and_flees_from_who_has_clearly_more_cannons(
        float distance, int crew, int cannons, int playerCannons, int expected)
    {
        // Seat 0 is left to the rower, so cannons start at piece 1; five pieces are room enough
        // for the three cannons of the last row.
        var player = sea.Launch(distance, 0, 5, [.. Enumerable.Range(1, playerCannons)], [0], true);
        var enemy = sea.Launch(0, 0, 3, [.. Enumerable.Range(1, cannons)], crew == 0 ? [] : [0]);
        using var navigator = new EnemyRaftNavigator();
        navigator.StartAILoop(enemy, player, end.Token).Forget();
        sea.Wait(.1);
        var direction = navigator.Direction.CurrentValue;
        Assert.Equal(expected != 0, direction.HasValue);
        // Runs once at most, and not at all in the rows that expect 0.
        foreach (var way in direction)
        {
            Assert.Equal(1, way.Length(), .001f);
            // The sign tells 1 for towards the player and -1 for away from him.
            Assert.Equal(expected, MathF.Sign(Vector2.Dot(way, player.Position - enemy.Position)));
        }
    }

    [Fact]
    public void Whoever_is_stuck_breaks_free_to_another_side_and_stops_thinking_when_a_raft_is_lost()
    {
        var player = sea.Launch(5, 0, 1, people: [0], isPlayer: true);
        var enemy = sea.Launch(0, 0, 1, people: [0]);
        using var navigator = new EnemyRaftNavigator();
        var thinking = navigator.StartAILoop(enemy, player, end.Token);
        sea.Wait(.1);
        Assert.Equal(new Vector2(1, 0), navigator.Direction.CurrentValue.GetOrElse(default));
        // The raft gets no move input, so it stays where it was while the navigator wants to go
        // right.
        sea.Wait(.6);       // nobody moves the raft
        Assert.NotEqual(new Vector2(1, 0), navigator.Direction.CurrentValue.GetOrElse(default));
        sea.Hit(player.Pieces[0]);
        sea.Wait(.1);
        Assert.True(thinking.IsCompletedSuccessfully);
    }
}

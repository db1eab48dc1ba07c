/*
 * Checks the level plans and the loading of levels. Two tests load levels into a sea, one to
 * compare which level a number brings and one to sail a raft against the borders. The others only
 * measure distances and indices in the plans, so a plan that breaks a rule fails here by name or
 * number without a battle being played.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class LevelTests : IDisposable
{
    private readonly Sea sea = new();

    public void Dispose() => sea.Dispose();

    [Fact]
    public void After_the_last_level_each_number_always_brings_the_same_one()
    {
        uint[] later = [8, 9, 10, 11, 12, 13, 14, uint.MaxValue];
        // The list fixes the first round of names; a lazy query would load the levels again
        // whenever it was read.
        var first = later.Select(Load).ToList();
        Assert.Equal(first, later.Select(Load));
        // At least two different levels must appear, or bringing the same one for every number
        // would pass.
        Assert.InRange(first.Distinct().Count(), 2, later.Length);
    }

    [Fact]
    public void A_level_lies_between_four_walls()
    {
        sea.Levels.LoadLevel(0);
        var area = sea.Levels.GetLevelArea();
        var raft = sea.Launch(0, 0, 1, isPlayer: true);
        foreach (var way in (Vector2[])[new(1, 0), new(-1, 0), new(0, -1)])
        {
            // Each way starts from the same point, so where the last one ended has no influence.
            raft.Transform.Position = new(0, 0, -5);
            raft.SetMoveInput(new(way * 3));
            sea.Wait(4);
            Assert.True(area.Contains(raft.Position), $"{way} leads to {raft.Position}");
        }
    }

    /// <summary>Whatever comes up out of reach would stay there, and take the place of all that could come up after it.</summary>
    [Fact]
    public void Everything_comes_up_where_a_raft_can_sail()
    {
        foreach (var plan in LevelPlans.All)
            foreach (var waters in plan.Waters)
            {
                // Half the size less a margin of 1: a plan 40 wide has its edge at 19, so waters
                // of radius 3 may lie at 16 but no further out.
                Vector2 place = new(waters.X, waters.Z), edge = new(plan.Wide / 2 - 1, plan.Deep / 2 - 1);
                Assert.True(
                    MathF.Abs(place.X) + waters.Radius <= edge.X && MathF.Abs(place.Y) + waters.Radius <= edge.Y,
                    $"{plan.Name}: {waters} lies over the edge");
                // The home island is kept apart from the others in the plan, so it is appended to
                // be checked as well. Each island counts as a circle with its X reach as radius.
                foreach (var (island, middle) in plan.Islands.Append((SeaIsland.Home, plan.Home)))
                    Assert.True(Vector2.Distance(place, middle) > waters.Radius + island.Reach.X,
                        $"{plan.Name}: {waters} lies on the island at {middle}");
                // A rock counts as a circle of .45 times its size: with size 2 and waters of
                // radius 3, the centres must be more than 3.9 apart.
                foreach (var (rock, size) in plan.Rocks)
                    Assert.True(Vector2.Distance(place, rock) > waters.Radius + size * .45f, $"{plan.Name}: {waters} lies on the rock at {rock}");
            }
    }

    /// <summary>One of them sees him at once: there is danger from the first moment, but no hit before he can sail.</summary>
    [Fact]
    public void Nobody_starts_at_home_or_where_he_can_be_hit()
    {
        foreach (var plan in LevelPlans.All)
        {
            Assert.InRange(Vector2.Distance(plan.Start, plan.Home), 12, float.MaxValue);
            Assert.All(plan.Enemies, enemy =>
            {
                Assert.InRange(Vector2.Distance(plan.Start, new(enemy.X, enemy.Z)), 7.5f, float.MaxValue);
                Assert.InRange(Vector2.Distance(plan.Home, new(enemy.X, enemy.Z)), 9, float.MaxValue);
                // No piece may carry both a cannon and a crew member.
                Assert.Empty(enemy.Cannons.Intersect(enemy.Crew));
                // Indices count from 0, so on a raft of 4 pieces the highest one used must lie
                // between 1 and 3.
                Assert.InRange(enemy.Cannons.Concat(enemy.Crew).Max(), 1, enemy.Pieces - 1);
                Assert.NotEmpty(enemy.Crew);
            });
        }
    }

    private string Load(uint index)
    {
        sea.Levels.LoadLevel(index);
        // Should an earlier level still be found, this relies on the newest one being last.
        return Scenes.FindAll<LevelBehaviour>()[^1].Object.Name;
    }
}

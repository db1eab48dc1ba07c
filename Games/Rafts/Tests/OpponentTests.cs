/*
 * Tests how a rival is chosen and steered, with a bare component in place of a real raft, so that
 * position alone matters. Choose settles who the rival is, and Steer then gives a speed, which the
 * test itself adds to the rival's position step by step.
 */
namespace Quandrel.Tests.Games.Rafts;

using System.Numerics;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class OpponentTests : IDisposable
{
    private const float Apart = 4, Wide = 1, Step = .02f;

    private readonly World world = new();
    private readonly Raft player;
    /// <summary>
    /// Steering is flat: its Y is the world's Z, so places from Z 5.5 onwards are not free, and the
    /// rival must stop short of them.
    /// </summary>
    private readonly Opponent<Raft> opponent = new()
    {
        Pace = 6, Apart = Apart, Reach = static (_, _) => Wide, IsFree = static place => place.Y < 5.5f,
    };

    public OpponentTests() => player = Build(default);

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_rival_who_leans_on_the_player_gets_before_him_without_passing_through_him()
    {
        // Starts behind the player and only .1 to the side, about 1.6 away, so the straight way
        // forward leads right through him.
        var rival = Build(new(.1f, 0, -1.6f));
        opponent.Choose(player, [rival]);
        float nearest = float.MaxValue;
        // 400 steps of .02 are eight seconds.
        for (int i = 0; i < 400; i++)
        {
            // Without a speed the rival stays where he is for this step.
            if (opponent.Steer(player, default) is { } speed) rival.Transform.Position += new Vector3(speed.X, 0, speed.Y) * Step;
            nearest = MathF.Min(nearest, rival.Transform.Position.Length());
        }

        Assert.True(nearest > 1.5f, $"He came as near as {nearest}");
        Assert.InRange(rival.Transform.Position.Z, 3, 5.5f);
    }

    [Fact]
    public void He_stays_the_rival_until_somebody_is_clearly_nearer()
    {
        Raft first = Build(new(0, 0, 8)), second = Build(new(0, 0, 9));
        Assert.Same(first, opponent.Choose(player, [first, second]));
        second.Transform.Position = new(0, 0, 6);
        // Nearer alone is not enough: 6 against 8 keeps the old rival, 4 against 8 replaces him.
        Assert.Same(first, opponent.Choose(player, [first, second]));
        second.Transform.Position = new(0, 0, 4);
        Assert.Same(second, opponent.Choose(player, [first, second]));
    }

    private Raft Build(Vector3 place)
    {
        var raft = new Raft();
        world.Scenes.Active.Add(new SceneObject("Raft", place) { raft });
        return raft;
    }

    private sealed class Raft : Component;
}

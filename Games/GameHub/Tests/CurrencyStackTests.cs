/*
 * Checks how a stack of currency gives its pieces to a player nearby and how it fills up again, in
 * a small world stepped by hand. The constructor builds stack, flight, goal and player; the tests
 * then move the player and step the world, while a counter notes what arrives at the goal.
 */
namespace Quandrel.Tests.Games.GameHub;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub;
using Quandrel.Runtime;
using Xunit;

public sealed class CurrencyStackTests : IDisposable
{
    private const int Pieces = 12;
    private static readonly Vector3 Away = new(9, 0, 0);

    private readonly World world = new();
    private readonly SceneObject player = new("Player", Away, tag: "Player") { new SphereCollider(), new Body { IsKinematic = true } };
    private readonly CurrencyStack stack;
    private int arrived;

    /// <summary>
    /// xUnit makes a new instance for each test, so none sees the pieces or the count of another.
    /// The player starts at Away, outside the trigger, and the stack keeps its pieces during the
    /// first steps.
    /// </summary>
    public CurrencyStackTests()
    {
        var goal = new SceneObject("Goal");
        var flight = new global::Home.ParticleController
        {
            particles = new() { Style = new() { Mesh = Treasure.Coin, FreeFlight = .05f, Homing = .05f }, Attractor = goal.Transform },
        };
        flight.Arrived += () => arrived++;
        stack = new()
        {
            _resourceTemplate = new(static () => new SceneObject("Piece")), _attractor = goal.Transform, _particleController = flight,
            _slotGrid = (2, 2), _randomPos = 0, _resourceCount = Pieces, _maxResourceCount = Pieces + 1,
        };
        Scenes.Active.Add(new SceneObject("Stack") { new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) }, stack });
        Scenes.Active.Add(new SceneObject("Flight") { flight.particles, flight });
        Scenes.Active.Add(goal);
        Scenes.Active.Add(player);
        world.Step(5);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Trickles_to_whoever_stands_near_and_grows_again_where_it_was_left()
    {
        player.Transform.Position = Vector3.Zero;
        for (int i = 0; i < 60 && stack._resourceCount > Pieces / 2; i++) world.Step();
        player.Transform.Position = Away;
        // Pieces still in flight get time to land, or the count below would fall short.
        world.Step(60);
        int left = stack._resourceCount;
        Assert.InRange(left, 1, Pieces / 2);
        Assert.Equal(Pieces - left, arrived);

        stack.AddResource(true);
        // Four pieces fill a layer of the 2 by 2 grid, and the division drops the rest: with 6
        // left, the new piece is number 6 from zero and lies in layer 1.
        float expected = stack._verticalSpacing * (left / 4);
        Assert.Equal(expected, Heights().Max(), 3);
        Assert.Equal(left + 1, Heights().Count);

        player.Transform.Position = Vector3.Zero;
        world.Step(120);
        Assert.Equal((0, Pieces + 1), (stack._resourceCount, arrived));
    }

    [Fact]
    public void Takes_no_more_than_it_can_hold()
    {
        // There is room for one more, so of five pieces four are refused.
        for (int i = 0; i < 5; i++) stack.AddResourceFromPosition(Away);
        Assert.Equal((Pieces + 1, true), (stack._resourceCount, stack.Full));
    }

    private List<float> Heights() =>
        [.. stack.Object.Children.SelectMany(static slot => slot.Children).Select(static piece => piece.Transform.Position.Y)];
}

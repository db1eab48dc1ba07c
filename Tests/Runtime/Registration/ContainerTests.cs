/*
 * Checks how containers build services, share them with a child container, tick them with the
 * world and dispose them. The nested services write their life events into the static list Calls,
 * which the constructor empties before each test. A test creates an application container, often a
 * game container on top of it, steps the world and compares Calls, so the expected lists fix the
 * order of starting, ticking and ending.
 */
namespace Quandrel.Tests.Runtime.Registration;

using Quandrel.Runtime;
using Xunit;

public sealed class ContainerTests : IDisposable
{
    private static readonly List<string> Calls = [];
    private readonly World world = new();

    public ContainerTests() => Calls.Clear();

    public void Dispose() => world.Dispose();

    private interface IFirst { string Name { get; } }

    private interface ISecond;

    private sealed class First(CancellationToken token) : IFirst, ISecond, IInitializable, ITickable, IDisposable
    {
        /// <summary>
        /// The name is empty unless the bound token can be cancelled, so it shows which token
        /// reached the constructor.
        /// </summary>
        public string Name => token.CanBeCanceled ? "first" : "";
        public void Initialize() => Calls.Add("first ready");
        public void Tick() => Calls.Add("first tick");
        public void Dispose() => Calls.Add("first gone");
    }

    /// <summary>
    /// Game needs a factory of Prize, and Prize needs a Game. This works because the factory makes
    /// a prize only when it is called, after Game exists.
    /// </summary>
    private sealed class Game(IFirst first, Func<int, Prize> prizes) : IInitializable, ITickable, IDisposable
    {
        public Prize Prize => prizes(3);
        public void Initialize() => Calls.Add("game knows " + first.Name);
        public void Tick() => Calls.Add("game tick");
        public void Dispose() => Calls.Add("game gone");
    }

    private sealed class Ender(Action end) : ITickable, ILateTickable
    {
        public void Tick() => end();
        public void LateTick() => Calls.Add("late tick");
    }

    private sealed class OtherFirst : IFirst { public string Name => "other"; }

    private sealed record Prize(int Amount, Game Owner);

    private Container Application()
    {
        // The source is disposed on return, but a token taken from it still reports CanBeCanceled,
        // so First is named "first".
        using var source = new CancellationTokenSource();
        var token = source.Token;
        return Container.Create(world, b =>
        {
            b.BindInstance(token);
            b.BindSingle<First>();
        });
    }

    [Fact]
    public void A_game_uses_the_applications_services_and_ends_only_its_own()
    {
        using var application = Application();
        // One binding serves each interface of First with the same instance.
        Assert.Same(application.Resolve<IFirst>(), application.Resolve<ISecond>());
        var game = Container.Create(world, b => { b.BindFactory<int, Prize>(); b.BindSingle<Game>(); }, application);
        Assert.Same(application.Resolve<IFirst>(), game.Resolve<IFirst>());
        world.Step();
        game.Dispose();
        world.Step();
        // "first gone" is missing because the application is still alive here; ending the game has
        // disposed only Game.
        Assert.Equal(["first ready", "game knows first", "first tick", "game tick", "game gone", "first tick"], Calls);
    }

    [Fact]
    public void A_game_may_hide_a_service_for_itself_and_factories_may_stand_in_a_circle()
    {
        using var application = Application();
        using var game = Container.Create(world, b =>
        {
            b.BindSingle<OtherFirst>();
            b.BindFactory<int, Prize>();
            b.BindSingle<Game>();
        }, application);
        // The game's own binding wins inside the game, while the application keeps its First.
        Assert.Equal("other", game.Resolve<IFirst>().Name);
        Assert.Equal("first", application.Resolve<IFirst>().Name);
        var prize = game.Resolve<Game>().Prize;
        Assert.Equal(3, prize.Amount);
        Assert.Same(game.Resolve<Game>(), prize.Owner);
    }

    [Fact]
    public void A_game_that_ends_in_a_tick_is_ticked_no_more()
    {
        Container? game = null;
        // The lambda reads the variable game when it is called, so it may be bound while that is
        // still null; game has to be set before the first step.
        using var application = Container.Create(world, b => { b.BindInstance<Action>(() => game!.Dispose()); b.BindSingle<Ender>(); });
        game = Container.Create(world, b => { b.BindInstance(CancellationToken.None); b.BindSingle<First>(); });
        world.Step();
        // The application ticks first and ends the game, so First is disposed without a single
        // tick, while Ender's own late tick still comes.
        Assert.Equal(["first ready", "first gone", "late tick"], Calls);

        Calls.Clear();
        // Now Ender sits in the container that it ends, ahead of First. Neither First's tick nor
        // Ender's late tick may follow.
        game = Container.Create(world, b =>
        {
            b.BindInstance(CancellationToken.None);
            b.BindInstance<Action>(() => game!.Dispose());
            b.BindSingle<Ender>();
            b.BindSingle<First>();
        });
        // Ends the first Ender, which would otherwise dispose the new game too and add its own
        // late tick.
        application.Dispose();
        world.Step();
        Assert.Equal(["first ready", "first gone"], Calls);
    }
}

/*
 * Plays SquadDrop battles in simulated time and checks their rules: paying for cards, enemy
 * spawns, victory and defeat, sight, waves and the end screen. Tests of a single rule use an Arena
 * with a chosen cost, income or interval and advance it with Play; the others get a whole battle
 * from Begin and advance it with World.Step. Time passes only through those calls, so a test
 * changes the state, lets time pass and then looks. The using declarations dispose the arena or
 * world when its test ends.
 */
namespace Quandrel.Tests.Games.SquadDrop;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.SquadDrop;
using Quandrel.SquadDrop.Content;
using Xunit;

public sealed class BattleTests
{
    [Theory]
    [InlineData(540, 960)]
    [InlineData(720, 960)]
    [InlineData(810, 1080)]
    public void Advice_stands_in_the_picture_whatever_its_shape(float width, float height)
    {
        using var world = Begin("SquadDrop/Battle 1", width, height);
        var hints = Scenes.FindAll<HintLine>();
        // Assert.All passes on an empty list, so without this a battle that shows no hints would
        // pass.
        Assert.NotEmpty(hints);
        // The bounds grow with the height: at 960 a hint has to lie between 19.2 and 921.6, at
        // 1080 between 21.6 and 1036.8.
        Assert.All(hints, hint => Assert.InRange(hint.Transform.Position.Y, height * .02f, height * .96f));
    }

    [Theory]
    [InlineData("SquadDrop/Battle 1")]
    [InlineData("SquadDropSnow/Battle 1")]
    public void The_captains_tower_and_the_wall_with_the_gate_stand_as_long_as_his_castle(string battle)
    {
        using var world = Begin(battle);
        var castle = Scenes.Find<SquadDropEngine>()!.PlayerBase!;
        // Leaves the castle a twentieth of its health, so it is nearly down but has not fallen;
        // the steps that follow give its parts time to change.
        castle.Takedamage(castle.Health * .95f, castle.Transform);
        world.Step(60);
        var captain = Scenes.FindObject("Captain")!.Transform.Position;
        // Heights are dropped on both sides, so only the place on the ground counts, and the part
        // must still be a child of the castle.
        Assert.Contains(castle.Object.Children, part => Vector3.Distance(part.Transform.Position with { Y = 0 }, captain with { Y = 0 }) < .1f);
        Assert.Contains(castle.Object.Children, static part => part.Name.EndsWith("Wall", StringComparison.Ordinal));
    }

    [Fact]
    public void Cards_wake_up_when_they_can_be_paid_and_cost_exactly_their_price()
    {
        using var arena = new Arena(cardsCost: 3, income: 1);
        var card = arena.Engine.Cards[0];
        // There are no points yet, so the press is refused and only the two units that a new arena
        // holds are there.
        card.CardPressed();
        Assert.Equal((false, 2, "0"), (card.Active, arena.Engine.Units.Count, arena.Count.Text));
        // At one point a second, 2.5 s give two whole points, one short of the price; .7 s more
        // make it three and wake the first card, but not the second.
        arena.Play(2.5);
        Assert.Equal((false, "2"), (card.Active, arena.Count.Text));
        arena.Play(.7);
        Assert.Equal((true, false, "3"), (card.Active, arena.Engine.Cards[1].Active, arena.Count.Text));
        Assert.True(Tweens.IsTweening(card.Transform));
        arena.Play(1);
        Assert.Equal((true, "4"), (card.Active, arena.Count.Text));
        Assert.False(Tweens.IsTweening(card.Transform));        // it jumps when it wakes up, not with every point

        // Four points pay for one fighter and leave one, so the second press buys nothing: two
        // units become three, not four.
        card.CardPressed();
        card.CardPressed();
        Assert.Equal((1f, false, 3), (arena.Engine._resourceCount, card.Active, arena.Engine.Units.Count));
        Assert.InRange(arena.Engine.Units[^1].Transform.Position.X, -.7f, .7f);
        Assert.InRange(arena.Engine.Units[^1].Transform.Position.Z, 1, 1.1f);
    }

    [Fact]
    public void The_enemy_gets_his_first_kind_for_free_at_each_interval()
    {
        using var arena = new Arena(interval: 5);
        arena.Play(4.9);
        Assert.Equal(2, arena.Engine.Units.Count);
        // Makes 15.2 s in all, which holds the ends of three intervals, at 5, 10 and 15 s.
        arena.Play(10.3);
        Assert.Equal(["First", "First", "First"], arena.Engine.Units.Skip(2).Select(static unit => unit.Object.Name));
        Assert.DoesNotContain(arena.Engine.Units.Skip(2), static unit => unit.PlayerTeam || MathF.Abs(unit.Transform.Position.X) > 2);
    }

    [Theory]
    [InlineData(true, "Lost", 0)]
    [InlineData(false, "Won", 21)]
    public void A_fallen_base_ends_the_battle_once_and_takes_its_people_along(bool isOwn, string result, int coins)
    {
        // Income and enemy spawns both come every second, so either would show within the last
        // three seconds if it went on after the end.
        using var arena = new Arena(income: 1, interval: 1);
        var engine = arena.Engine;
        var (fallen, other) = isOwn ? (engine.PlayerBase!, engine.EnemyBase!) : (engine.EnemyBase!, engine.PlayerBase!);
        var loser = arena.Put(isOwn, 2, 10, static unit => unit._speed = 0);
        var winner = arena.Put(!isOwn, -2, 10, static unit => unit._speed = 0);
        fallen.Takedamage(100, other.Transform);
        other.Takedamage(100, winner.Transform);        // a late shot
        // The first base to fall settles the result at once; the fall of the other one does not
        // turn it round.
        Assert.Equal((false, !isOwn), (engine.GameActive, PrototypeMainBehaviour.Instance.IsWon));
        // The result shows, and the loser's people die, between 1.9 and 2.2 s after the fall.
        arena.Play(1.9);
        Assert.Null(Scenes.FindObject(result));
        Assert.False(loser.Dead);
        string count = arena.Count.Text;
        arena.Play(.3);
        Assert.NotNull(Scenes.FindObject(result));
        Assert.Equal((true, false), (loser.Dead, winner.Dead));
        arena.Play(3);
        Assert.Null(Scenes.FindObject(isOwn ? "Won" : "Lost"));
        // No income and no new enemies since the end; of the two bases and two fighters only the
        // winner is left.
        Assert.Equal((count, 1), (arena.Count.Text, engine.Units.Count));
        // The enemy's base pays 20. Where he is the loser his fighter dies too and adds one, which
        // makes 21; a fighter of one's own pays nothing.
        Assert.Equal(isOwn ? 20 : coins, Arena.Coins);      // the enemy's base fell, too, and pays
    }

    /// <summary>Sight ends at its distance; among those it sees the nearest one counts, and of two the first.</summary>
    [Fact]
    public void Finds_the_nearest_living_foe_in_sight()
    {
        using var arena = new Arena();
        var asker = arena.Put(true, 0, 10, Still);
        Assert.Null(arena.Engine.TryGetUnit(asker));
        // Three away is out of sight, and the friend who is added next is near enough but on the
        // same side, so the answer stays null.
        arena.Put(false, 0, 13, Still);
        arena.Put(true, 0, 11, Still);
        Assert.Null(arena.Engine.TryGetUnit(asker));
        var near = arena.Put(false, 2, 10, Still);
        arena.Put(false, -2, 10, Still);
        // Both foes are exactly two away, so the one added first wins the tie; once he is dead the
        // other is found.
        Assert.Same(near, arena.Engine.TryGetUnit(asker));
        near.Takedamage(100, asker.Transform);
        Assert.Equal(-2, arena.Engine.TryGetUnit(asker)!.Transform.Position.X);

        // Nobody walks or wounds, so the distances hold while the test asks.
        static void Still(Quandrel.SquadDrop.SquadDropUnit unit) => (unit._speed, unit._damage) = (0, 0);
    }

    /// <summary>Long before its time.</summary>
    [Theory]
    [InlineData("SquadDrop/Battle 3")]
    [InlineData("SquadDropSnow/Battle 3")]
    public void A_falling_tower_calls_the_next_wave(string battle)
    {
        using var world = Begin(battle);
        var engine = Scenes.Find<SquadDropEngine>()!;
        world.Step(60);
        // Shows that no wave is due yet, so the one found later comes from the lost health and not
        // from the clock.
        Assert.Null(Scenes.Find<Marshal>()!.Coming);
        engine.EnemyBase!.Takedamage(engine.EnemyBase.Health * .3f, engine.PlayerBase!.Transform);
        world.Step(150);
        Assert.NotNull(Scenes.Find<Marshal>()!.Coming);
    }

    /// <summary>Or the last third of a battle that is decided would take as long as all the rest.</summary>
    [Fact]
    public void An_open_castle_sends_no_more_waves()
    {
        using var world = Begin("SquadDrop/Battle 3");
        var engine = Scenes.Find<SquadDropEngine>()!;
        // Puts the spawns at intervals out of reach, so that an enemy on foot at the end could
        // only come from a wave.
        engine._enemySpawnInterval = 1e6f;
        engine.EnemyBase!.Takedamage(engine.EnemyBase.Health * .65f, engine.PlayerBase!.Transform);
        world.Step(60 * 40);
        Assert.Equal((true, null), (engine.GameActive, Scenes.Find<Marshal>()!.Coming));
        // Rooted enemies are left out, as they stand there without any wave.
        Assert.DoesNotContain(engine.Units, static unit => !unit.PlayerTeam && !unit.IsRooted);
    }

    /// <summary>Somebody was in the next battle before he had seen that he had won this one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_goes_on_tapping_his_cards_does_not_leave_by_it(bool isWon)
    {
        using var world = Begin("SquadDrop/Battle 2");
        var engine = Scenes.Find<SquadDropEngine>()!;
        // Taken as points on the screen while the battle runs, because the taps go on at these
        // places after it has ended.
        var cards = engine.Cards.Select(static card => ((RectTransform)card.Transform).ScreenRect.Centre).ToArray();
        var (fallen, other) = isWon ? (engine.EnemyBase!, engine.PlayerBase!) : (engine.PlayerBase!, engine.EnemyBase!);
        fallen.Takedamage(fallen.Health, other.Transform);
        for (int i = 0; i < 12; i++)
        {
            Tap(world, cards[i % cards.Length]);
            // Two seconds after each of twelve taps: about 24 s in which the end screen appears
            // and gets tapped as well.
            world.Step(2 * WorldClock.FramesPerSecond);
        }

        var end = Scenes.Find<EndScreen>();
        Assert.NotNull(end);
        Assert.Equal((isWon, true), (end.IsVictory, end._keys.Interactable));
        // A tap on the button itself does lock the keys, which proves that taps reach the end
        // screen and were not simply lost before.
        Tap(world, ((RectTransform)end.MainButton!.Transform).ScreenRect.Centre);
        Assert.False(end._keys.Interactable);
    }

    /// <summary>
    /// Holds the press for four steps and gives the release one of its own, so that the world sees
    /// both.
    /// </summary>
    private static void Tap(World world, Vector2 place)
    {
        Input.Hands.Press(place);
        world.Step(4);
        Input.Hands.Release();
        world.Step();
    }

    /// <summary>A whole battle as it is played, in its first moments.</summary>
    private static World Begin(string battle, float width = 540, float height = 960)
    {
        // The fixed seed makes a battle run the same way each time.
        var world = new World { Random = new(3) };
        GameView.Resize(width, height);
        Content.RegisterAll(typeof(SquadDropContent).Assembly);
        // The load is not awaited; the steps after it carry it on, and tests look for the battle's
        // objects right after them.
        Scenes.Load(battle).Forget();
        world.Step(3);
        return world;
    }
}

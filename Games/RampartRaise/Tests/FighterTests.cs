/*
 * Tests the people of a battle: what blows cost them, how a rival spends his time, when the battle
 * is decided and what arrows do. Each test sets persons, pieces and forts on an empty field, calls
 * Begin to start the engine and then runs the world for seconds at a time. Blows are dealt through
 * TakeDamage, or come from the archers who stand on finished blocks.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class FighterTests : BattleFixture
{
    [Fact]
    public void A_blow_costs_eight_pieces_the_third_one_all_and_the_dead_take_nothing_back()
    {
        var victim = Person(Vector3.Zero, 0);
        for (int i = 0; i < 11; i++) Piece(new(0, 0, 5));
        Begin();
        Run(.1);
        victim.Transform.Position = new(0, 0, 5);
        Run(1);
        // Eleven pieces less eight leave three, and these must be the lowest of the stack, in
        // their order.
        var lowest = victim._liftables[..3];
        victim.TakeDamage(1);
        Assert.Equal(lowest, victim._liftables);
        // Taken away from the spilled pieces, or he would gather them again before the next blow.
        victim.Transform.Position = Vector3.Zero;
        Run(2.5);
        victim.TakeDamage(1);
        Assert.True(victim.Alive);
        victim.TakeDamage(1);
        Run(3);
        Assert.Equal((false, 0), (victim.Alive, victim._liftables.Count));
    }

    [Fact]
    public void A_rival_gathers_five_builds_with_them_and_comes_to_the_player_when_nothing_is_left_to_build()
    {
        // Two blocks of three pieces need six, and nine lie about, so a first load of five cannot
        // finish the fort and he has to go twice.
        var own = Fort(new(0, 0, 4), 1, 3, 0, new Vector3Int(0, 0, 0), new Vector3Int(1, 0, 0));
        Fort(new(0, 0, -14), 0, 3, 0, new Vector3Int(0, 0, 0));
        for (int i = 0; i < 9; i++) Piece(new(i - 4, 0, -2));
        var rival = Person(Vector3.Zero, 1, isNPC: true);
        Begin();
        Run(.1);
        int most = 0;
        // A minute at most; the largest load seen on the way is kept, as the stack is empty again
        // later.
        for (int i = 0; i < 60 * 60 && !own.FortIsComplete(); i++)
        {
            world.Step();
            most = Math.Max(most, rival._liftables.Count);
        }

        Assert.InRange(most, 5, 6);
        Run(14);
        Assert.Equal(2, own.Blocks.Count);
        // With his fort complete he goes for the player's, and stops before it and not in its
        // middle.
        Assert.InRange(Vector3.Distance(rival.Transform.Position, new(0, 0, -14)), 1, 2.2f);
    }

    [Fact]
    public void The_last_rival_decides_and_nobody_dies_after_that()
    {
        SceneObject won = new("Won", active: false), lost = new("Lost", active: false);
        Scenes.Active.Add(won);
        Scenes.Active.Add(lost);
        var (player, rivals) = (Person(new(9, 0, 0), 0), new[] { Person(new(20, 0, 0), 1, true), Person(new(40, 0, 0), 2, true) });
        var engine = Begin(won, lost);
        Run(.1);
        rivals[0].Die();
        Assert.Equal((false, false), (engine.HasEnded, PrototypeMainBehaviour.Instance.IsWon));
        rivals[1].Die();
        Assert.True(PrototypeMainBehaviour.Instance.IsWon);
        // Three blows kill, as the first test shows, but not once the battle is won.
        for (int i = 0; i < 3; i++) player.TakeDamage(1);
        // Brackets the pause before the screen: not there after 1.9 seconds, there after 2.1.
        Run(1.9);
        Assert.False(won.ActiveSelf);
        Run(.2);
        Assert.Equal((true, true, false), (player.Alive, won.ActiveSelf, lost.ActiveSelf));
    }

    [Fact]
    public void Five_arrows_bring_an_archer_down_and_one_that_lies_hurts_nobody()
    {
        // Four finished blocks here and one over there, each with an archer, make the five counted
        // below.
        Fort(Vector3.Zero, 0, 1, 4, new(0, 0, 0), new(-1, 0, 0), new(-2, 0, 0), new(-3, 0, 0));
        var enemys = Fort(new(0, 0, 6), 1, 1, 1, new Vector3Int(0, 0, 0));
        var engine = Begin();
        Run(.2);
        Assert.Equal(5, engine.Archers.Count);
        Run(6);
        Assert.DoesNotContain(engine.Archers, static archer => archer.Id == 1);
        Assert.True(enemys.FreeForAll);
        engine.RampartRaiseCharacters.Add(Person(new(50, 0, 0), 0));
        Run(3);
        var lying = Scenes.FindAll<Quandrel.RampartRaise.RampartRaiseProjectile>().FindAll(static arrow => !arrow.Collide);
        var passer = Person(new(0, 0, 6), 0);
        // An arrow with Collide off is laid right onto him, and his health must stay at the full
        // three.
        foreach (var arrow in lying) arrow.Transform.Position = passer.Transform.Position;
        world.Step(3);
        Assert.Equal(3, passer._health);
    }
}

/*
 * Plays whole battle scenes without a window and checks what the player is shown: places on the
 * screen, figures against their true positions, hint labels and the end screen. Each test gets its
 * own seeded World, as xunit builds the class anew for it, and the constructor sets the view and
 * registers the content before a scene is named. A battle test loads its scene, steps the world so
 * that it starts, then kills, moves or hands over something through the engine's fields. More
 * steps follow, because labels and screens answer to the stepped world and not to the call itself.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Prototype;
using Quandrel.RampartRaise;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class BattleViewTests : IDisposable
{
    /// <summary>
    /// Both the size given to the game view and the divisor that turns screen points into shares of
    /// it, so the two cannot drift apart.
    /// </summary>
    private static readonly Vector2 View = new(540, 960);

    /// <summary>
    /// The fixed seed gives chance the same course in each run; another one may change who walks
    /// where, and with it what the tests find.
    /// </summary>
    private readonly World world = new() { Random = new(5) };

    public BattleViewTests()
    {
        GameView.Resize((int)View.X, (int)View.Y);
        Content.RegisterAll(typeof(RampartRaiseContent).Assembly);
    }

    public void Dispose() => world.Dispose();

    /// <summary>Whichever way the camera looks at a field, one sees him, what he defends and whom he fights.</summary>
    [Theory]
    [InlineData("RampartRaise/Atoll 1")]
    [InlineData("RampartRaise/Harbour 1")]
    public void The_hero_and_both_forts_are_in_the_picture(string scene)
    {
        // The load is kept here and asked for its success, so a scene that fails to load is
        // reported as that and not as a missing fort.
        var loading = Scenes.Load(scene);
        world.Step(60);
        Assert.True(loading.IsCompletedSuccessfully);
        var forts = Scenes.Find<RampartRaiseEngine>()!.LevelForts;
        // Forts of nobody are left out: they may lie outside the picture, while the hero and the
        // forts that have an owner may not.
        SceneObject[] shown =
            [Scenes.FindTagged("Player")!, .. forts.Where(static fort => fort.Id != Sides.Nobody).Select(static fort => fort.Object)];
        Assert.All(shown, static thing =>
        {
            var seen = Stage.Current.ScreenPoint(thing.Transform.Position);
            // On a view of 540 by 960 this allows 81 to 459 across and 96 to 864 down, which keeps
            // a margin on each side.
            Assert.InRange(seen.X / View.X, .15f, .85f);
            Assert.InRange(seen.Y / View.Y, .1f, .9f);
        });
    }

    /// <summary>They were drawn beside where they were, on stacks and away from walls.</summary>
    [Fact]
    public void Everybody_and_every_brick_is_seen_where_it_is()
    {
        Scenes.Load("RampartRaise/Atoll 1").Forget();
        world.Step(60);
        var hero = Scenes.FindTagged("Player")!;
        // Puts the hero into the middle of his own fort, on the ground, as standing on stacks is
        // where figure and place could part. The 30 steps after it give the figure time to follow.
        hero.Transform.Position = Scenes.Find<RampartRaiseEngine>()!.LevelForts.Find(static fort => fort.Id == Sides.Player)!.Transform.Position
            with { Y = 0 };
        world.Step(30);
        foreach (var brick in Scenes.FindAll<Liftable>())
            if (brick.ReadyToLift) AssertSeenAt(brick.Transform.Position, brick.Model.Object.GetInChildren<MeshRenderer>()!.Transform.Position);
        foreach (var one in Scenes.FindAll<RampartRaiseCharacter>())
            AssertSeenAt(one.Transform.Position, one._renderer!.Transform.Position);

        // Height is taken out of both points, since a figure may be lifted or sunk against its
        // place; only a shift along the ground of more than .05 fails.
        static void AssertSeenAt(Vector3 place, Vector3 seen) => Assert.InRange(Vector3.Distance(place with { Y = 0 }, seen with { Y = 0 }), 0, .05f);
    }

    /// <summary>He was thrown aside, got up again, and stood before a fort somewhere else.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_has_fallen_lies_where_he_fell(bool isRival)
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var fallen = Scenes.Find<RampartRaiseEngine>()!.RampartRaiseCharacters.Find(one => one.IsNPC == isRival)!;
        // He dies in the middle of walking: the flag is still set when Die is called, so an
        // animator that let it win would have him on his feet again by the end.
        fallen._animator.Set("moving", true);
        fallen.Die();
        // Taken after Die and not before, so what is measured is how far he drifts in the 240
        // steps that follow.
        var place = fallen.Transform.Position;
        world.Step(240);
        Assert.Equal("Dead", fallen._animator.StateOf());
        Assert.InRange(Vector3.Distance(place, fallen.Transform.Position), 0, .3f);
    }

    /// <summary>Players looked for a white flag when their rival had long taken it.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_white_flag_is_spoken_of_only_while_there_is_one(bool isFree)
    {
        Scenes.Load("RampartRaise/Atoll 1").Forget();
        world.Step(60);
        var forts = Scenes.Find<RampartRaiseEngine>()!.LevelForts;
        foreach (var rival in Scenes.Find<RampartRaiseEngine>()!._npcCharacters) rival._agent!.Speed = 0;      // or he takes it meanwhile
        // Hands the fort of nobody to side 1 before the first hint can speak of it; in the other
        // case it keeps its white flag.
        if (!isFree) forts.Find(static fort => fort.Id == Sides.Nobody)!.SetupID(1);
        forts.Find(static fort => fort.Id == Sides.Player)!.CollectorComplete(delay: false);
        // Hints replace one another, so the texts are gathered once in every 60 steps over 26
        // rounds, and a hint counts if it stood there at one of those moments.
        HashSet<string> said = [];
        for (int second = 0; second < 26; second++)
        {
            world.Step(60);
            foreach (var label in Scenes.FindAll<Label>()) said.Add(label.Text);
        }

        // The hint about the archers must come in both cases. It proves that hints were running at
        // all, so the missing one about the flag means something.
        Assert.Equal((true, isFree), (said.Contains("Bricks lure him to your archers!"), said.Contains("Build at the white flag, too!")));
    }

    [Fact]
    public void Bricks_that_are_just_falling_beside_him_are_not_overlooked()
    {
        Scenes.Load("RampartRaise/Harbour 2").Forget();
        world.Step(2);
        // Clears the field, so that the one brick added next, a unit beside the hero and not yet
        // ready to lift, is the only one there is.
        foreach (var piece in Scenes.FindAll<Liftable>()) piece.Object.Destroy();
        var hero = Scenes.FindTagged("Player")!.Transform.Position;
        Scenes.Active.Add(Pieces.Build(Moorings.Field.Land, hero + new Vector3(0, 0, 1), isReady: false));
        world.Step(60);
        Assert.DoesNotContain(Scenes.FindAll<Label>(), static label => label.Text == "The sea brings more bricks soon!");
    }

    /// <summary>
    /// The victory comes first, seven coins 30 steps later, and the screen is read 120 steps after
    /// that. A sum taken at the moment of victory would lack those seven.
    /// </summary>
    [Fact]
    public void Coins_that_arrive_after_the_victory_are_counted_in_it()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var engine = Scenes.Find<RampartRaiseEngine>()!;
        engine._npcCharacters[0].Die();
        world.Step(30);
        GenericCoinUI.Instance!.ChangeCoinCount(7);
        world.Step(120);
        Assert.Equal($"{GenericCoinUI.Instance!.CoinCount} coins", engine._gameWonScreen!.Require<EndScreen>()._messageText.Text);
    }

    /// <summary>The fifth battle was the first again, and was won by who did nothing.</summary>
    [Fact]
    public void No_later_battle_is_the_lesson_again()
    {
        using var all = Assets.LoadAll<PrototypeConfig>(PrototypeConfig.LABEL);
        string[] games = ["rampartraiseboats", "rampartraiseisland"];
        // The count is checked before the loop, because with no order found the loop would pass
        // without having looked at a single level.
        var orders = all.Result.Where(order => games.Contains(order._gameId)).ToList();
        Assert.Equal(games.Length, orders.Count);
        // The blank in the ending matters: "Harbour 1" is caught, "Harbour 11" is not. Level 1 is
        // left out, as the lesson belongs there.
        foreach (var order in orders)
            for (int level = 2; level <= 40; level++) Assert.False(order.GetLevelSceneName(level).EndsWith(" 1", StringComparison.Ordinal));
    }

    [Fact]
    public void Who_fights_two_is_told_when_the_first_has_fallen()
    {
        Scenes.Load("RampartRaise/Harbour 2").Forget();
        world.Step(60);
        var rivals = Scenes.Find<RampartRaiseEngine>()!._npcCharacters;
        // One of two rivals falls, so the battle goes on and the hint still has a reason.
        rivals[0].Die();
        world.Step(30);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "One down, one to go!");
    }

    /// <summary>Players stood there for seconds with their arms full, and nobody told them why.</summary>
    [Fact]
    public void Who_brings_bricks_to_a_shot_scaffold_is_sent_elsewhere()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var engine = Scenes.Find<RampartRaiseEngine>()!;
        var hero = engine.RampartRaiseCharacters.Find(static character => !character.IsNPC)!;
        var load = Pieces.Build(Moorings.Field.Land, hero.Transform.Position, isReady: false);
        Scenes.Active.Add(load);
        // The scaffold must be gone before he has anything to bring. The brick is then put
        // straight into his hands, without the picking up, and is built as not ready so that he
        // does not gather it earlier by himself.
        engine.LevelForts.Find(static fort => fort.Id == Sides.Player)!._currentCollector!.Die();
        world.Step(2);
        hero._liftables.Add(load.Require<Liftable>());
        world.Step(10);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "Scaffold shot! Build elsewhere!");
    }

    /// <summary>Whoever builds on a turret stood in its roof; without him it must not stay open.</summary>
    [Fact]
    public void A_turret_is_without_its_roof_only_while_somebody_builds_on_it()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        // Blocks are finished without delay until one place of the plan is left, so the next
        // scaffold stands on that last place.
        var home = Scenes.Find<RampartRaiseEngine>()!.LevelForts.Find(static fort => fort.Id == Sides.Player)!;
        while (home.Blocks.Count < FortPlans.Home.Length - 1) home.CollectorComplete(delay: false);
        world.Step(30);
        // The last place of the plan less one in height is the block that carries the scaffold.
        var turret = home.GetBlock(FortPlans.Home[^1] - new Vector3Int(0, 1, 0))!;
        Assert.Equal(0, SizeOfRoof());
        // With the scaffold gone nobody builds up there, and the roof must be back at full size
        // within two steps.
        home._currentCollector!.Die();
        world.Step(2);
        Assert.Equal(1, SizeOfRoof());

        // Single throws unless exactly one of the three roofs is active, so a turret with none or
        // with two fails here as well.
        float SizeOfRoof() => new[] { turret.singleRoof, turret.singleRoofB, turret.singleRoofC }.Single(static roof => roof.ActiveSelf)
            .Transform.LocalScale.X;
    }

    [Fact]
    public void Who_wins_is_told_whose_arrow_it_was()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var engine = Scenes.Find<RampartRaiseEngine>()!;
        var rival = engine._npcCharacters[0];
        rival._health = 1;
        // The arrow is no part of the scene; its hit is called by hand. One point of health makes
        // it deadly, Collide must be true for it to count, and Side decides whose archers are
        // praised.
        new RampartRaiseProjectile { Collide = true, Side = Sides.Player }.OnTriggerEnter(rival.Object.Require<CapsuleCollider>());
        world.Step(30);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "Your archers got the pirate!");
        world.Step(120);
        Assert.StartsWith("You got the pirate: ", engine._gameWonScreen!.Require<EndScreen>()._messageText.Text, StringComparison.Ordinal);
    }

    /// <summary>Players ran against the edge of the pier, a step beside the next ship, and were shot there.</summary>
    [Theory, InlineData(0, 1), InlineData(0, -1.2f)]
    public void Who_runs_against_the_edge_beside_a_ship_comes_aboard(float x, float z)
    {
        // He starts at x 0 and runs to the right at z 0, but to the left at z -1.2: the sign of z
        // chooses the edge.
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var hero = Scenes.FindTagged("Player")!;
        // Switched off, or the controller would have its own say about the velocity that the loop
        // sets.
        hero.Require<PlayerController>().Enabled = false;
        hero.Transform.Position = new(x, 0, z);
        for (int i = 0; i < 150; i++)
        {
            // Set anew before each step, since a collision may take it away. At 3.9 over 150 steps
            // of a sixtieth of a second he would come 9.75 units far if nothing held him; more
            // than 2 is asked.
            hero.Require<Body>().Velocity = new(z < 0 ? -3.9f : 3.9f, 0, 0);
            world.Step();
        }

        Assert.True(MathF.Abs(hero.Transform.Position.X) > 2, $"He hangs at {hero.Transform.Position:0.0}");
    }
}

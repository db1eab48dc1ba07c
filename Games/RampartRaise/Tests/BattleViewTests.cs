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
    private static readonly Vector2 View = new(540, 960);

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
        var loading = Scenes.Load(scene);
        world.Step(60);
        Assert.True(loading.IsCompletedSuccessfully);
        var forts = Scenes.Find<RampartRaiseEngine>()!.LevelForts;
        SceneObject[] shown = [Scenes.FindTagged("Player")!, .. forts.Where(static fort => fort.Id != Sides.Nobody).Select(static fort => fort.Object)];
        Assert.All(shown, static thing =>
        {
            var seen = Stage.Current.ScreenPoint(thing.Transform.Position);
            Assert.InRange(seen.X / View.X, .15f, .85f);
            Assert.InRange(seen.Y / View.Y, .1f, .9f);
        });
    }

    /// <summary>The victor stood before him, and one didn't see whom he had beaten.</summary>
    [Fact]
    public void Who_falls_at_the_heros_feet_lies_beside_him()
    {
        var rival = Scuffle(.1f);
        rival.Die();
        world.Step(30);
        Assert.InRange(Vector3.Distance(rival.Transform.Position, Scenes.FindTagged("Player")!.Transform.Position), .8f, 4);
    }

    /// <summary>A rival who stands in the player, and nobody shoots at him.</summary>
    private RampartRaiseCharacter Scuffle(float aside)
    {
        Scenes.Load("RampartRaise/Atoll 1").Forget();
        world.Step(60);
        foreach (var archer in Scenes.FindAll<RampartRaiseArcher>()) archer.Alive = false;
        var rival = Scenes.Find<RampartRaiseEngine>()!._npcCharacters[0];
        Hold(rival, aside, 60);
        return rival;
    }

    private void Hold(RampartRaiseCharacter rival, float aside, int frames)
    {
        var hero = Scenes.FindTagged("Player")!.Transform;
        for (int i = 0; i < frames; i++)
        {
            rival.Transform.Position = hero.Position = new(-1, 0, -8.5f);
            rival.Transform.Position += Stage.Current.Camera.Right * aside;
            world.Step();
        }
    }

    /// <summary>Bricks are drawn on a stack, and lie around it: none of them must stay behind.</summary>
    [Fact]
    public void Who_walks_up_to_a_stack_gets_all_of_it()
    {
        Scenes.Load("RampartRaise/Atoll 1").Forget();
        world.Step(120);
        var hero = Scenes.FindTagged("Player")!;
        hero.Require<PlayerController>().Enabled = false;
        var pallets = Scenes.FindAll<MeshRenderer>().FindAll(static look => look.Object.Name == "Pallet")
            .ConvertAll(static look => look.Transform.Position);
        Assert.NotEmpty(pallets);
        foreach (var pallet in pallets)
        {
            var stack = Scenes.FindAll<Liftable>()
                .FindAll(brick => brick.ReadyToLift && Vector3.Distance(DrawnAt(brick) with { Y = 0 }, pallet) < .4f);
            for (int i = 0; i < 10; i++)
            {
                hero.Transform.Position = pallet;
                world.Step();
            }

            Assert.DoesNotContain(stack, static brick => brick.ReadyToLift);
        }
    }

    private static Vector3 DrawnAt(Liftable brick) => brick.Model.Object.GetInChildren<MeshRenderer>()!.Transform.Position;

    /// <summary>Players looked for a white flag when their rival had long taken it.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_white_flag_is_spoken_of_only_while_there_is_one(bool isFree)
    {
        Scenes.Load("RampartRaise/Atoll 1").Forget();
        world.Step(60);
        var forts = Scenes.Find<RampartRaiseEngine>()!.LevelForts;
        if (!isFree) forts.Find(static fort => fort.Id == Sides.Nobody)!.SetupID(1);
        forts.Find(static fort => fort.Id == Sides.Player)!.CollectorComplete(delay: false);
        HashSet<string> said = [];
        for (int second = 0; second < 20; second++)
        {
            world.Step(60);
            foreach (var label in Scenes.FindAll<Label>()) said.Add(label.Text);
        }

        Assert.Equal((true, isFree), (said.Contains("Bricks in your ring are bait!"), said.Contains("Build at the white flag, too!")));
    }

    [Fact]
    public void Bricks_that_are_just_falling_beside_him_are_not_overlooked()
    {
        Scenes.Load("RampartRaise/Harbour 2").Forget();
        world.Step(2);
        foreach (var piece in Scenes.FindAll<Liftable>()) piece.Object.Destroy();
        var hero = Scenes.FindTagged("Player")!.Transform.Position;
        Scenes.Active.Add(Pieces.Build(Moorings.Field.Land, hero + new Vector3(0, 0, 1), isReady: false));
        world.Step(60);
        Assert.DoesNotContain(Scenes.FindAll<Label>(), static label => label.Text == "The sea brings more bricks soon!");
    }

    /// <summary>Arrows mostly strike down who runs from them: he got up and ran on the spot.</summary>
    [Fact]
    public void Who_has_lost_gets_up_and_stands_still()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var hero = Scenes.Find<RampartRaiseEngine>()!.RampartRaiseCharacters.Find(static one => !one.IsNPC)!;
        hero._animator.Set("moving", true);
        hero.Die();
        world.Step(10);
        Assert.Equal("Dead", hero._animator.StateOf());
        world.Step(180);
        Assert.Equal("Idle", hero._animator.StateOf());
    }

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
        var orders = all.Result.Where(order => games.Contains(order._gameId)).ToList();
        Assert.Equal(games.Length, orders.Count);
        foreach (var order in orders)
            for (int level = 2; level <= 40; level++) Assert.False(order.GetLevelSceneName(level).EndsWith(" 1", StringComparison.Ordinal));
    }

    [Fact]
    public void Who_fights_two_is_told_when_the_first_has_fallen()
    {
        Scenes.Load("RampartRaise/Harbour 2").Forget();
        world.Step(60);
        var rivals = Scenes.Find<RampartRaiseEngine>()!._npcCharacters;
        rivals[0].Die();
        world.Step(30);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "One down, one to go!");
        rivals[0].Die();
        world.Step(110);
        var hero = Scenes.FindTagged("Player")!.Transform.Position;
        Assert.Contains(Scenes.FindAll<RampartRaiseCharacter>(), rival => rival.IsNPC && Vector3.Distance(rival.Transform.Position, hero) < 1.5f);
    }

    /// <summary>Players stood there for seconds with their arms full, and nobody told them what they were waiting for.</summary>
    [Theory, InlineData(true, 3), InlineData(false, 7)]
    public void Who_brings_bricks_to_a_shot_scaffold_mends_it(bool isHelped, int seconds)
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var engine = Scenes.Find<RampartRaiseEngine>()!;
        var hero = engine.RampartRaiseCharacters.Find(static character => !character.IsNPC)!;
        var home = engine.LevelForts.Find(static fort => fort.Id == Sides.Player)!;
        var load = Pieces.Build(Moorings.Field.Land, hero.Transform.Position, isReady: false);
        Scenes.Active.Add(load);
        hero._liftables.Clear();
        home._currentCollector!.Die();
        world.Step(2);
        if (isHelped) hero._liftables.Add(load.Require<Quandrel.Followers.Liftable>());
        world.Step((seconds - 1) * 60);
        Assert.True(home._currentCollector == null);
        Assert.Equal(isHelped, Scenes.FindAll<Label>().Exists(static label => label.Text == "Stay: you mend the scaffold!"));
        world.Step(90);
        Assert.True(home._currentCollector != null);
    }

    /// <summary>Whoever builds on a turret stood in its roof; without him it must not stay open.</summary>
    [Fact]
    public void A_turret_is_without_its_roof_only_while_somebody_builds_on_it()
    {
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var home = Scenes.Find<RampartRaiseEngine>()!.LevelForts.Find(static fort => fort.Id == Sides.Player)!;
        while (home.Blocks.Count < FortPlans.Home.Length - 1) home.CollectorComplete(delay: false);
        world.Step(30);
        var turret = home.GetBlock(FortPlans.Home[^1] - new Vector3Int(0, 1, 0))!;
        Assert.Equal(0, SizeOfRoof());
        home._currentCollector!.Die();
        world.Step(2);
        Assert.Equal(1, SizeOfRoof());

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
        Scenes.Load("RampartRaise/Harbour 1").Forget();
        world.Step(60);
        var hero = Scenes.FindTagged("Player")!;
        hero.Require<PlayerController>().Enabled = false;
        hero.Transform.Position = new(x, 0, z);
        for (int i = 0; i < 150; i++)
        {
            hero.Require<Body>().Velocity = new(z < 0 ? -3.9f : 3.9f, 0, 0);
            world.Step();
        }

        Assert.True(MathF.Abs(hero.Transform.Position.X) > 2, $"He hangs at {hero.Transform.Position:0.0}");
    }
}

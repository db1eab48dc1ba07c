/*
 * Plays short scenes in the running game and checks what the player is shown: arrows, calls,
 * advice, the gate, and what is hidden or pale. Apart from the upgrade button, which is built
 * alone, and the level plans, which are read as data, the tests work on a Visit. WoodTests.Enter
 * mostly prepares it, with the load and other state given as stored JSON, and leaves the
 * woodcutter in the first wood. A test then sets his position directly, lets some time pass so
 * that the scene can react, and reads scales, positions or opacity. A scale near zero counts as
 * hidden.
 */
namespace Quandrel.Tests.Games.TimberFell;

using System.Numerics;
using Quandrel.Application.Ads.SDK;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.Trees;
using Xunit;

/// <summary>What tells a player where to go, and what he can have.</summary>
public sealed class GuidanceTests
{
    [Fact]
    public void A_free_upgrade_can_be_pressed_as_soon_as_there_is_a_video()
    {
        using var services = new PlayerServices();
        var key = UpgradeScreen.Build().FindDeep("Strength")!;
        // The button is shown in its video state by hand, since no economy runs here to switch it.
        key.Find("By Video")!.SetActive(true);
        int presses = 0;
        key.Require<Button>().Clicked += () => presses++;
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), key });
        // The video comes 5 seconds from now. The first tap falls two frames into that time and
        // must do nothing; the second comes after the full 5 seconds.
        NextVideo.Current.ComeIn(TimeSpan.FromSeconds(5));
        Tap();
        Assert.Equal(0, presses);

        services.World.Step(5 * WorldClock.FramesPerSecond);
        Tap();
        Assert.Equal(1, presses);

        void Tap()
        {
            // Two frames pass before the position is read, so that the rectangle on the screen is
            // up to date when it is tapped.
            services.World.Step(2);
            services.TapAt(((RectTransform)key.Transform).ScreenRect.Centre);
        }
    }

    [Fact]
    public void The_pet_at_the_mill_calls_for_wood_until_some_is_brought()
    {
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0]
            """);
        visit.Play(static async player =>
        {
            // The call must be there before he walks. Otherwise the quiet that is awaited at the
            // end could be the quiet before it began.
            await player.Until(static () => Loudness > 0.9f, "the call");
            await Woodcutter.Walk(player, Woodcutter.Pad(Woodcutter.Places._sellTriggerZone), 0.4f);
            await player.Until(static () => Woodcutter.Carried == 0 && Loudness < 0.1f, "the thanks");
        });
    }

    /// <summary>With its head cut off, it was a yellow bar beside him. Where he fells a tree, he picks up its logs first.</summary>
    [Theory]
    [InlineData(-4.5f, 2)]
    [InlineData(5, 0)]
    public void The_arrow_to_the_mill_is_whole_in_the_picture(float aside, float beyond)
    {
        // How far the point of the arrow lies ahead of its middle at full size. It is multiplied
        // by the current scale below, as the arrow may still be growing or shrinking.
        const float tip = .5f;
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0]
            """);
        visit.Play(async player =>
        {
            Woodcutter.Body.Position = Woodcutter.Pad(Woodcutter.Places._sellTriggerZone) with { Y = 0 } + new Vector3(aside, 0, beyond);
            await player.Rest(2);
            var arrow = Scenes.FindObject("Way To The Mill")!.Find("Arrow")!.Transform;
            Assert.True(arrow.LocalScale.X > .5f, "No arrow is seen");
            // The point is what would be cut off first, so it is projected onto the screen and has
            // to lie between the left and right edges of the picture.
            var seen = Stage.Current.CurvedScreenPoint(arrow.Position + arrow.Forward * tip * arrow.LocalScale.X);
            Assert.InRange(seen.X, 0, GameView.Width);
        });
    }

    /// <summary>A large one over the mill and one at his feet covered half of the picture.</summary>
    [Theory]
    [InlineData(3.5f)]
    [InlineData(9)]
    public void One_arrow_at_a_time_leads_whoever_is_loaded_to_the_mill(float away)
    {
        // Twelve logs are a full stack, as WoodTests also relies on.
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0,0,0,0,0,0,0,0,0,0]
            """);
        visit.Play(async player =>
        {
            var mill = Scenes.FindObject("Sell Guide")!;
            Woodcutter.Body.Position = mill.Transform.Position with { Y = 0 } - new Vector3(0, 0, away);
            await player.Rest(2);
            float over = mill.Find("Pointer")!.Transform.LocalScale.X, atFeet = Woodcutter.Body.Object.Find("Needle/Arrow")!.Transform.LocalScale.X;
            // The comparisons bind tighter than !=, so this reads: exactly one of the two is
            // larger than .5. The smaller must also be below .05, so an arrow that is half gone
            // fails. Which of them leads at which distance is left open.
            Assert.True(over > .5f != atFeet > .5f && MathF.Min(over, atFeet) < .05f, $"{over} over the mill, {atFeet} at his feet");
        });
    }

    /// <summary>Whoever kept him company stood on it, and nothing led him any more.</summary>
    [Theory]
    [InlineData(-.4f, -.4f)]
    [InlineData(-2.6f, -3)]
    public void Nobody_stands_where_an_arrow_leads_a_full_load_to_the_mill(float x, float z)
    {
        // Tree 1 is already felled and has one log lying, while the load is full.
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0,0,0,0,0,0,0,0,0,0], "Trees": [{ "TreeId": 1, "RemainingHealth": 0, "Logs": { "Amount": 1 } }]
            """);
        visit.Play(async player =>
        {
            Woodcutter.Body.Position = new(x, 0, z);
            await player.Rest(3);
            var arrow = Woodcutter.Body.Object.Find("Needle/Arrow")!.Transform;
            Assert.True(arrow.LocalScale.X > .5f, "No arrow is seen");
            var fox = Scenes.Find<Companion>()!.Transform;
            // The fox may keep more than .6 away from the arrow, or shrink until he is as good as
            // gone. Either leaves the arrow in view.
            Assert.True(Vector3.Distance(fox.Position, arrow.Position) > .6f || fox.LocalScale.X < .05f, "The fox stands on it");
        });
    }

    /// <summary>He read it, and carried wood about.</summary>
    [Fact]
    public void Whoever_is_told_what_sawn_wood_is_good_for_is_led_to_where_it_is_sawn()
    {
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0]
            """);
        visit.Play(static async player =>
        {
            var mill = Woodcutter.Pad(Woodcutter.Places._sellTriggerZone) with { Y = 0 };
            Woodcutter.Body.Position = mill;
            await player.See("Sawn wood opens the gate!");
            // Five units aside he is off the place where the message came up. It must still be
            // there a second later, together with the arrow that leads back.
            Woodcutter.Body.Position = mill + new Vector3(5, 0, 0);
            await player.Rest(1);
            await player.See("Sawn wood opens the gate!");
            Assert.True(Scenes.FindObject("Way To The Mill")!.Find("Arrow")!.Transform.LocalScale.X > .5f, "No arrow is seen");
        });
    }

    /// <summary>He was drawn a step beside it, and picked up wood where nobody saw him.</summary>
    [Fact]
    public void The_woodcutter_is_seen_where_he_stands()
    {
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0]
            """);
        visit.Play(static async player =>
        {
            var (mill, tree) = (Scenes.Find<MillFeel>()!, Scenes.FindAll<TreeBehaviour>().First(static tree => !tree.IsGolden));
            // Two places close to the mill, one on either side, and then one beside a tree. The
            // order counts: the load is gone after the mill, and the tree at the end is what
            // Facing must have found.
            foreach (var place in (Vector3[])
                [mill.Transform.Position + new Vector3(0, 0, .85f), mill.Transform.Position - new Vector3(0, 0, 1.5f),
                tree.Transform.Position + new Vector3(0, 0, 1.2f)])
            {
                Woodcutter.Body.Position = place with { Y = 0 };
                await player.Rest(1);
                // Facing carries the figure that is drawn, while Body is what the game moves. They
                // may differ by less than .1.
                Assert.True(Vector3.Distance(Scenes.Find<Facing>()!.Transform.Position, place with { Y = 0 }) < .1f, $"{place}");
            }

            // He came with three logs, so zero means that they were sold at the mill and that he
            // has picked up nothing since.
            Assert.Equal(0, Woodcutter.Carried);
            Assert.NotNull(Scenes.Find<Facing>()!.Tree);
        });
    }

    [Fact]
    public void Nobody_is_told_to_walk_while_he_sits_in_the_truck()
    {
        // A constant, because the static lambda below cannot capture a local variable.
        const string advice = "Walk up to a tree!";
        // WoodTests.Enter would return when the ride is over, so the visit is begun by hand to
        // look in on him while he still rides.
        using var visit = new Visit("""{ "SessionCount": 1, "UnlockedGames": ["timberfell"] }""");
        visit.Play(static async player =>
        {
            await player.Press("Timber Fell");
            await player.Until(static () => Scenes.Find<Facing>() is { IsRiding: true }, "the truck to come");
            await player.Rest(1.2);
            // Checked at once, without waiting, while he sits in the truck. The line after it then
            // waits for the same words to appear.
            Assert.Null(Sight.Find(advice));
            await player.See(advice);
        });
    }

    /// <summary>Also on its front edge, where it is all that he sees of it.</summary>
    [Theory]
    [InlineData(0, -1.2f, true)]
    [InlineData(-1.05f, 0, false)]
    public void The_workbench_serves_whoever_stands_on_its_mat_and_nobody_who_passes(float aside, float beyond, bool isServed)
    {
        using var visit = WoodTests.Enter();
        visit.Play(async player =>
        {
            var mat = Woodcutter.Places._upgradeTriggerZone;
            Woodcutter.Body.Position = mat.Transform.Position with { Y = 0 } + new Vector3(aside, 0, beyond);
            await player.Rest(1);
            Assert.Equal(isServed, mat.CurrentPlayerInZone.CurrentValue.HasValue);
        });
    }

    [Fact]
    public void He_comes_in_the_hat_that_he_has_chosen()
    {
        // The hats are stored beside the games and not in the record of this one, so they go in
        // through rest, which brings its own leading comma.
        using var visit = WoodTests.Enter(rest: """, "HatsSaveState": { "UnlockedHats": ["Frog"], "CurrentHat": "Frog" }""");
        var rack = Scenes.Find<Ride>()!.Car.GetInChildren<HatRack>(includeInactive: true)!;
        // Assert.Single also fails if a second hat hangs on the rack.
        Assert.Equal("Frog", Assert.Single(rack.Object.Children).Name);
    }

    /// <summary>Also when he has come to the mill from far behind it.</summary>
    [Fact]
    public void The_roof_over_who_stands_behind_the_mill_is_pale()
    {
        using var visit = WoodTests.Enter();
        visit.Play(static async player =>
        {
            var mill = Scenes.Find<MillFeel>()!;
            // The far place comes first, so that he reaches the near one from behind. The roof is
            // looked at after the second.
            foreach (float behind in (float[])[5, 1.2f])
            {
                Woodcutter.Body.Position = mill.Transform.Position + new Vector3(.2f, 0, behind);
                await player.Rest(2);
            }

            // Pale enough to see him through it, but not gone.
            Assert.InRange(mill.Object.FindDeep(MillParts.Roof)!.GetInChildren<MeshRenderer>()!.Opacity, .1f, .5f);
        });
    }

    [Fact]
    public void Nobody_gets_into_the_gate_while_it_is_shut()
    {
        using var visit = WoodTests.Enter();
        visit.Play(static async player =>
        {
            var gate = Scenes.Find<GateFeel>()!.Transform.Position;
            Woodcutter.Body.Position = gate - new Vector3(0, 0, 2);
            await player.Hold(Key.Up, 1.5f);
            // He starts 2 in front of the gate. At most 1.4 left shows that he did walk, at least
            // .6 that the gate stopped him.
            Assert.InRange(gate.Z - Woodcutter.Body.Position.Z, .6f, 1.4f);
        });
    }

    /// <summary>Players carried wood to the fox who had asked for it, and nothing came of it.</summary>
    [Fact]
    public void Who_calls_for_wood_takes_it()
    {
        using var visit = WoodTests.Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0]
            """);
        visit.Play(static async player =>
        {
            // No more than standing at the caller is needed; the two logs must then leave his load
            // by themselves.
            Woodcutter.Body.Position = Scenes.Find<Caller>()!.Transform.Position with { Y = 0 };
            await player.Until(static () => Woodcutter.Carried == 0, "the fox to take it");
        });
    }

    [Fact]
    public void The_gate_stays_open_behind_who_has_come_through_until_the_next_wood()
    {
        // Enough sold logs to open the first gate without selling more.
        using var visit = WoodTests.Enter("""
            "CurrentLevelSoldLogs": 900
            """);
        visit.Play(static async player =>
        {
            await player.Until(static () => !IsShut, "the gate to open");
            await Woodcutter.Leave(player);
            await player.See("Timber!");
            await player.Rest(2);
            // Looked at after he has left and two seconds have gone by. It may shut no sooner than
            // in the next wood.
            Assert.False(IsShut);
            await player.Press("Continue");
            await Woodcutter.Arrive(player, "Autumn");
            Assert.True(IsShut);
        });
    }

    [Fact]
    public void Nothing_in_any_wood_stands_where_the_car_comes_in()
    {
        // Things are round with the radius Solid. One of .5 is in the way up to 1.1 + .5 = 1.6
        // beside the middle of the car. There is no lower limit for Z, so the whole way up to a
        // little beyond the stop has to be free.
        const float halfCar = 1.1f;
        foreach (var plan in LevelList.Plans)
            Assert.DoesNotContain(plan.Things, static thing =>
                MathF.Abs(thing.X - Ride.Stop.X) < halfCar + thing.Solid && thing.Z < Ride.Stop.Z + 2 * halfCar);
    }

    /// <summary>
    /// The gate is looked up anew at each reading, so after the ride this tells of the gate in the
    /// new wood.
    /// </summary>
    private static bool IsShut => Scenes.Find<GateFeel>()!.Barrier.ActiveSelf;

    /// <summary>
    /// The width of the caller stands for how strongly it calls: near 1 while it calls, near 0 when
    /// it is quiet.
    /// </summary>
    private static float Loudness => Scenes.Find<Caller>()!.Transform.LocalScale.X;
}

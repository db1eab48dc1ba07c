/*
 * Plays the home from the map to the garden, the house and the free look, and checks signs,
 * camera, warps and companions on the way. Open registers the content and the wanted number of
 * games, starts the home and leaves the player on the map; tests that need the garden then call
 * ReturnToHomeFromMap. Modes and warps change over several frames, so the length of each Step
 * decides whether a test looks during a change or after it. Dispose closes the home and fails the
 * test if an error was logged.
 */
namespace Quandrel.Tests.Games.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.OlderHome;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class TreeTests : IDisposable
{
    private readonly World world = new() { Random = new(2) };
    private readonly OwnFolder folder = new();

    private static GridManager Home => GridManager.instance!;

    public void Dispose()
    {
        // The home closes before the log is read, so errors on leaving count as well.
        ArcadeVisit.Current.End();
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
        folder.Dispose();
    }

    /// <summary>The narrowest and the widest view that the game takes.</summary>
    [Theory]
    [InlineData(1, 1080, 1920), InlineData(9, 1080, 1920), InlineData(18, 540, 960), InlineData(18, 1440, 1920), InlineData(22, 1080, 1920)]
    public void Every_game_has_a_sign_that_can_be_read_and_touched(int games, int width, int height)
    {
        GameView.Resize(width, height);
        Open(games);
        var boards = new List<Rect>();
        for (int i = 0; i < games; i++)
        {
            Assert.True(Sight.FindButton(NameOf(i)) is not null, $"\"{NameOf(i)}\" {Sight.WhatHinders(NameOf(i))}");
            var board = ((RectTransform)Scenes.FindObject(NameOf(i) + " Sign")!.Find("Board")!.Transform).ScreenRect;
            Assert.True(board.X >= 0 && board.Right <= width && board.Y >= 0 && board.Top <= height, $"\"{NameOf(i)}\" lies at {board}");
            // Each board is held against the earlier ones, which covers every pair once. Boards
            // that only share an edge pass, as the comparisons are strict.
            Assert.DoesNotContain(boards, other => board.X < other.Right && other.X < board.Right && board.Y < other.Top && other.Y < board.Top);
            boards.Add(board);
        }
    }

    [Fact]
    public void The_camera_flies_to_the_chosen_game_and_only_then_it_opens()
    {
        Open(5);
        var signs = Scenes.FindAll<GameButton>();
        signs[3].ButtonPress();
        signs[1].ButtonPress();     // too late
        // The second press came while the camera was already on its way, and must not replace the
        // first choice.
        Assert.Equal("Game 3", Manager.instance!.lastGame);
        Step(.9f);
        Assert.Equal(ArcadeVisit.HOME, ArcadeVisit.Current.Scene);
        // The camera is almost there, two units above the sign, yet the home is still open. The
        // game opens within the next .3 seconds.
        Assert.Equal(0, Vector3.Distance(signs[3].worldTransform.Position + new Vector3(0, 2, 0), Home.mapCamera.Transform.Position), .8f);
        Step(.3f);
        Assert.Equal("Game 3", ArcadeVisit.Current.Scene);
        ArcadeVisit.Current.Leave();
        Step(.1f);
        Assert.True(Home.IsOnMap);
    }

    /// <summary>The look that he has on comes back from the game with him.</summary>
    [Fact]
    public void Whoever_rests_in_the_garden_plays_with_his_ball_also_after_a_game()
    {
        Open(2);
        Scenes.FindAll<GameButton>()[0].ButtonPress();
        Step(1.5f);
        ArcadeVisit.Current.Leave();
        Step(2);
        // On the map the ball is hidden, and it must come back with the return to the garden, not
        // with the end of the game.
        Assert.False(Scenes.FindObject("Evening Play")!.Find("Ball")!.ActiveSelf);
        Home.ReturnToHomeFromMap();
        Step(2);
        Assert.True(Scenes.FindObject("Evening Play")!.Find("Ball")!.ActiveSelf);
    }

    [Fact]
    public void From_inside_the_house_the_way_to_the_map_leads_through_the_door()
    {
        Open(2);
        Home.ReturnToHomeFromMap();
        Step(1);
        // There are two kinds of way: warpPointToExterior leads out, so the other one leads in.
        Scenes.FindAll<WarpPoint>().Find(static way => way != Home.warpPointToExterior)!.Transition(goToMap: false);
        Step(1.1f);
        Assert.Equal((true, false), (Home.IsInside, CurveOffset.Instance!.CurveEnabled));
        Assert.Equal(0, Vector3.Distance(Home.player.Transform.Position, Home.cameraPivot.Position), .2f);

        Assert.True(Home.StepBack());
        // Stops at the first frame outside, as the next check is about that moment: no damping, so
        // that the camera jumps along instead of trailing through the wall. A fifth of a second
        // later the damping is back at 1.
        for (int i = 0; i < 60 && Home.IsInside; i++) world.Step();
        Assert.Equal((true, true, 0f), (Home.IsOnMap, Home.exteriorCamera.IsRunning, Home.joyStickCamera.Damping));
        Step(.2f);
        Assert.Equal((false, 1f, true), (Home.exteriorCamera.IsRunning, Home.joyStickCamera.Damping, CurveOffset.Instance!.CurveEnabled));
        // On the map there is nothing left to step back from, and the call says so with false.
        Assert.False(Home.StepBack());
    }

    /// <summary>They stayed before the door, and he sat in an empty room.</summary>
    [Fact]
    public void His_dog_goes_into_the_house_with_him_and_comes_out_again()
    {
        Open(2);
        Home.ReturnToHomeFromMap();
        Step(1);
        var dog = Assert.Single(Scenes.FindAll<NPC>()).Transform;
        foreach (bool isInside in (bool[])[true, false])
        {
            // Read as (way != warpPointToExterior) == isInside: true picks the way in, false the
            // way out.
            Scenes.FindAll<WarpPoint>().Find(way => way != Home.warpPointToExterior == isInside)!.Transition(goToMap: false);
            Step(1.5f);
            Assert.Equal(isInside, Home.IsInside);
            Assert.InRange(Vector3.Distance(Home.player.Transform.Position, dog.Position), .5f, 3);
        }
    }

    /// <summary>It went along into games, and two waited for him at home.</summary>
    [Fact]
    public void One_dog_waits_at_home_after_a_game()
    {
        Open(1);
        // This game has a purse and a player of its own but no companion, so an NPC found there
        // must have come along from home.
        Assets.RegisterScene("Hunt", static () => [OlderPurse.Build(), OlderPlayer.Build()]);
        ArcadeVisit.Current.Open("Hunt").Forget();
        Step(2);
        Assert.Empty(Scenes.FindAll<NPC>());
        ArcadeVisit.Current.Open(ArcadeVisit.HOME).Forget();
        Step(2);
        Assert.Single(Scenes.FindAll<NPC>());
    }

    /// <summary>Until their first step some hung in the air, and others were below the grass.</summary>
    [Fact]
    public void Friends_come_onto_the_ground()
    {
        Open(1);
        for (int i = 0; i < 5; i++) Manager.instance!.AddPet(OlderCompanions.Of(Pets.Fox));
        // Only a few frames, so that they are seen where they were put and not where walking has
        // brought them.
        Step(.05f);
        Assert.All(Scenes.FindAll<NPC>(), static friend => Assert.Equal(Home.player.Transform.Position.Y, friend.Transform.Position.Y, .1f));
    }

    [Fact]
    public void Whoever_changes_his_mind_about_the_free_look_walks_on_with_the_stick()
    {
        Open(2);
        Home.ReturnToHomeFromMap();
        Home.SetupFreelookMode();
        // The free look does not begin at once: the player is already hidden and the character
        // stands in for him, but freelookMode is still false.
        Assert.Equal((false, true, false), (Home.freelookMode, Home.character.Object.IsActive, Home.player.Object.IsActive));
        Home.SetupJoystickMode();
        // Longer than the .2 seconds that suffice for the switch below, so a switch that was not
        // called off would show here.
        Step(.3f);
        Assert.Equal((false, true), (Home.freelookMode, Home.player.Object.IsActive));
        Home.SetupFreelookMode();
        Step(.2f);
        Assert.True(Home.freelookMode);
    }

    [Theory, InlineData(25, 5), InlineData(40, -2), InlineData(-20, 40)]
    public void The_bent_ground_draws_back_as_the_free_look_comes_nearer(float zoom, float back)
    {
        Open(2);
        float before = Home.curvePivot.LocalPosition.Z;
        Home.ReturnToHomeFromMap();
        Home.SetupFreelookMode();
        Home.leanPinch.Zoom = zoom;
        Step(.5f);
        // A positive value moves the pivot towards negative z, so -2 for a zoom of 40 brings it
        // two units forward. Leaving the free look must restore the first position.
        Assert.Equal(before - back, Home.curvePivot.LocalPosition.Z, .01f);
        Home.SetupJoystickMode();
        Step(.7f);
        Assert.Equal(before, Home.curvePivot.LocalPosition.Z, .01f);
    }

    [Fact]
    public void A_drag_moves_the_free_look_and_a_tap_does_not()
    {
        Open(2);
        foreach (var cell in Home.cells) Home.ClearItem(cell);      // furniture under the finger would be carried
        Home.ReturnToHomeFromMap();
        Home.SetupFreelookMode();
        // Waits until the camera rests, as its position is the measure for what follows.
        Step(1.5f);
        var (start, middle) = (Home.cameraPivot.Position, GameView.Size * new Vector2(.5f, .4f));
        Input.Hands.Press(middle);
        world.Step(2);
        Input.Hands.Move(middle + new Vector2(1, 0));
        world.Step(2);
        // One pixel is still a tap; the camera may not move at all.
        Assert.Equal(start, Home.cameraPivot.Position);
        Input.Hands.Move(middle + new Vector2(200, 0));
        world.Step(3);
        // The ground follows the finger, so a drag to the right sends the camera to the left.
        Assert.True(Home.cameraPivot.Position.X < start.X - .5f);
        var key = ((RectTransform)Home.buttonMoveObjects!.Transform.Parent!).ScreenRect.Centre;
        Input.Hands.Move(key);
        world.Step();
        Input.Hands.Release();
        Step(1);
        Assert.False(Home.moveCamera, "A drag that ends over a key has ended, too");
        Input.Hands.Move(middle);
        Input.Hands.Wheel = -500;
        world.Step(2);
        // The zoom stops at -200, however far the wheel is turned.
        Assert.Equal(-200, Home.zoom);
    }

    private static string NameOf(int game) => $"Game {game}";

    private void Open(int games)
    {
        new OlderHomeContent().Register();
        for (int i = 0; i < games; i++)
        {
            Assets.RegisterScene(NameOf(i), static () => [new("Game")]);
            new ArcadeGame(NameOf(i), NameOf(i), new(static () => new("Toy"))).Register();
        }

        var opening = ArcadeVisit.Current.Begin(ArcadeVisit.HOME, default);
        Step(2.5f);
        // Rethrows what went wrong while opening, so that a test fails here and not at some later
        // check.
        opening.GetAwaiter().GetResult();
    }

    /// <summary>
    /// The cast drops any part of a frame: at 60 frames a second, 2.5 seconds are 150 steps.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}

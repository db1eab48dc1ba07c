/*
 * Drives an ArcadeVisit through opening, leaving and ending scenes in a world whose frames are
 * advanced by hand. The home scene and one game, "Slide", are the two destinations, registered
 * before any test body runs. A scene asked for through Open, BeginAgain or Leave arrives only
 * while the world steps, so the tests step before they look. Disposing demands an empty log, so a
 * test also fails on a mere message.
 */
namespace Quandrel.Tests.Shared.Legacy;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class ArcadeVisitTests : IDisposable
{
    private readonly World world = new();
    private readonly ArcadeGame slide = Game("Slide");

    public ArcadeVisitTests() => Assets.RegisterScene("Home", static () => [new SceneObject("Home") { new Drawer() }]);

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Scenes_replace_only_each_other_and_leave_the_house_as_it_was()
    {
        var application = Scenes.Create("Application");
        using var pause = Clock.Scale(.9f, "application");
        var visit = ArcadeVisit.Current;
        Play(visit.Begin("Home", default));
        var kept = new SceneObject("Kept");
        ArcadeVisit.Keep(kept);
        // The handle is dropped on purpose: this zero must go with the scene, while the .9 taken
        // before the visit must stay.
        Clock.Scale(0, "a game that forgets it");
        CurvedWorld.Current = new(1, 2, default);
        Physics.Gravity *= 3;
        visit.IsOver = true;

        visit.Open("Slide").Forget();
        world.Step(3);
        Assert.Equal(("Slide", slide, false), (visit.Scene, visit.Game.CurrentValue, visit.IsOver));
        Assert.Equal((.9f, default, false), (world.Clock.Scale, CurvedWorld.Current, kept.IsDestroyed));
        // Kept objects move to a scene of their own, below the game's, which is why replacing the
        // game's scene spares them.
        Assert.Equal(["Lasting", "Application", "Arcade, Kept", "Slide"], Scenes.Loaded.Select(static scene => scene.Name));

        visit.Leave();      // to where it was opened from
        world.Step(3);
        Assert.Equal(("Home", null, "Slide", false), (visit.Scene, visit.Game.CurrentValue, visit.LastGame, visit.IsLeaving));
        // An open drawer uses up one Leave: the first only closes it, the second finds nothing to
        // step back from and really leaves.
        Scenes.Find<Drawer>()!.IsOpen = true;
        visit.Leave();
        Assert.False(visit.IsLeaving || Scenes.Find<Drawer>()!.IsOpen);
        visit.Leave();
        Assert.True(visit.IsLeaving);
        visit.End();
        Assert.Equal(["Lasting", "Application"], Scenes.Loaded.Select(static scene => scene.Name));
        Assert.True(kept.IsDestroyed && application.IsLoaded);
        Assert.Equal(-9.81f, Physics.Gravity.Y, .01f);
    }

    [Fact]
    public void Of_several_wishes_the_last_one_counts_and_an_unknown_scene_changes_nothing()
    {
        var visit = ArcadeVisit.Current;
        Play(visit.Begin("Home", default));
        visit.Open("Slide").Forget();
        // No frame passes between the two wishes, so the later one replaces the earlier and
        // "Slide" must not appear.
        visit.BeginAgain();
        world.Step(3);
        Assert.Equal("Home", visit.Scene);
        var opening = visit.Open("../Home");
        world.Step(3);
        // Task.Exception wraps what was thrown in an AggregateException, hence the inner one.
        Assert.IsType<InvalidKeyException>(opening.Exception?.InnerException);
        Assert.Equal("Home", visit.Scene);
    }

    [Fact]
    public void Who_leaves_sees_no_other_scene_any_more()
    {
        var visit = ArcadeVisit.Current;
        Play(visit.Begin("Home", default));
        bool isUncovered = false;
        visit.Cover = async (change, ct) =>
        {
            await change();
            await Wait.NextFrame(ct);
            // Reached only after the change is done and one more frame has passed.
            isUncovered = true;
        };
        visit.Open("Slide").Forget();
        visit.Leave();
        visit.BeginAgain();
        world.Step(5);
        Assert.Equal(("Home", true, false), (visit.Scene, visit.IsLeaving, isUncovered));
    }

    private sealed class Drawer : Component, IStepsBack
    {
        public bool IsOpen;

        /// <summary>
        /// Open: the assignment yields false, the negation makes it true, and the drawer is closed.
        /// Closed: the left side is false and nothing is assigned.
        /// </summary>
        public bool StepBack() => IsOpen && !(IsOpen = false);
    }

    private static ArcadeGame Game(string name)
    {
        Assets.RegisterScene(name, () => [new SceneObject(name)]);
        var game = new ArcadeGame(name, name, new(static () => new("Toy")));
        game.Register();
        return game;
    }

    private void Play(Task task)
    {
        while (!task.IsCompleted) world.Step();
        // Rethrows the task's own exception, not an AggregateException.
        task.GetAwaiter().GetResult();
    }
}

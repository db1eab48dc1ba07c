namespace Quandrel.Tests.Runtime.Tweens;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class TweenTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject thing = new("Thing", position: new(1, 2, 3));

    public TweenTests() => world.Scenes.Active.Add(thing);

    public void Dispose() => world.Dispose();

    private Transform Thing => thing.Transform;

    private void Play(double seconds) => world.Step((int)Math.Round(seconds * 60));

    [Fact]
    public void Every_movement_ends_exactly_on_its_goal_and_not_a_frame_early()
    {
        Vector3 goal = new(0.1f, -7.3f, 1e5f);
        var cases = new (string Name, Func<Transform, Tween> Start, Func<Transform, bool> Arrived)[]
        {
            ("move", t => t.TweenMove(goal, 0.7f), t => t.Position == goal),
            ("eased", t => t.TweenMove(goal, 0.7f).Ease(Ease.OutElastic), t => t.Position == goal),
            ("move by", t => t.TweenMoveBy(new(1, 1, 1), 0.7f), t => t.Position == new Vector3(2, 3, 4)),
            ("one axis", t => t.TweenLocalMoveY(0.3f, 0.7f), t => t.Position == new Vector3(1, 0.3f, 3)),
            ("jump", t => t.TweenJump(goal, 2, 0.7f, 3), t => t.Position == goal),
            ("path", t => t.TweenPath([Vector3.Zero, Vector3.One, goal], 0.7f), t => t.Position == goal),
            ("scale", t => t.TweenScale(0.3f, 0.7f).From(Vector3.Zero), t => t.LocalScale == new Vector3(0.3f)),
            ("punch", t => t.TweenPunchScale(new(0.2f, -0.2f, 0.2f), 0.7f, 1, 0.15f), t => t.LocalScale == Vector3.One),
            ("still punch", t => t.TweenPunchPosition(Vector3.One, 0.7f, 0, 0), t => t.Position == new Vector3(1, 2, 3)),
            ("shake", t => t.TweenShakeRotation(new(0, 0, 20), 0.7f), t => t.LocalAngles == Vector3.Zero),
            ("there and back", t => t.TweenMove(goal, 0.35f).Loops(2, yoyo: true), t => t.Position == new Vector3(1, 2, 3)),
            ("at speed", t => t.TweenMoveBy(new(0, 7, 0), 10).AtSpeed(), t => t.Position == new Vector3(1, 9, 3)),
        };
        foreach (var (name, start, arrived) in cases)
        {
            (Thing.Position, Thing.LocalScale, Thing.LocalAngles) = (new(1, 2, 3), Vector3.One, Vector3.Zero);
            var tween = start(Thing);
            Play(0.7 - 1 / 60.0);
            Assert.True(tween.IsActive, name + " ended early");
            Play(1 / 60.0);
            Assert.False(tween.IsActive, name + " did not end");
            Assert.True(arrived(Thing), $"{name} ended at {Thing.Position}, {Thing.LocalScale}, {Thing.LocalAngles}");
        }
    }
}

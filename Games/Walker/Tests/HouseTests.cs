/*
 * Builds the whole house scene and checks on screen how the walker ends up after a fall, once for
 * each of two items. The item is moved level with the right foot and its trigger called directly,
 * so no step has to be played.
 */
namespace Quandrel.Tests.Games.Walker;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Walker;
using Xunit;

public sealed class HouseTests
{
    [Theory]
    [InlineData("Peel"), InlineData("Sleeper")]
    public void Whoever_has_fallen_sits_up_and_looks_at_us_beside_what_it_was(string name)
    {
        using var world = new World { Random = new(3) };
        GameView.Resize(540, 960);
        foreach (var thing in HouseScene.Build()) Scenes.Active.Add(thing);
        world.Step(5);
        var item = Scenes.FindAll<StepableItem>().Find(item => item.Object.Name == name)!;
        var walker = Scenes.Find<WalkerCharacter>()!;
        item.Transform.Position = item.Transform.Position with { Z = walker._rightFoot.Position.Z };
        item.OnTriggerEnter(walker._footColliderRight);
        // Four seconds at 60 frames a second, for the fall to play out.
        world.Step(240);
        var head = walker.Object.FindDeep("Head")!.Transform;
        var face = head.ToWorld(new(0, Quandrel.Art.Figure.HeadMiddle, 0));
        Vector3 seen = Stage.Current.ScreenPoint(face), other = Stage.Current.ScreenPoint(item.Transform.Position);
        // Allows the head about 32 degrees off upright and 41 off facing the camera.
        Assert.True(head.Up.Y > .85f && Vector3.Dot(head.Forward, Stage.Current.Camera.Forward) < -.75f, $"up {head.Up}, ahead {head.Forward}");
        Assert.True(seen.X > 130 && seen.X < 410 && seen.Y is > 400 and < 640, $"his face is at {seen}");
        Assert.True(other.X is > 0 and < 540 && other.Y is > 140 and < 640, $"the other is at {other}");
    }
}

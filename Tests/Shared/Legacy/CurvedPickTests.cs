/*
 * Projects a well to the screen as the bent world shows it and picks at that very point, so that
 * projection and picking must undo each other, with no bend and with one of -6.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class CurvedPickTests
{
    /// <summary>Far away, the bend moves things by many times their own size.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-6)]
    public void Finds_what_is_seen_in_a_bent_world(float bend)
    {
        using var world = new World();
        GameView.Resize(540, 960);
        var well = new SceneObject("Well", new Vector3(3, .5f, 40)) { new BoxCollider { Size = Vector3.One } };
        Scenes.Active.Add(well);
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 12, -12), new(15, 0, 0)) { new OutputCamera { FieldOfView = 40 } });
        CurvedWorld.Current = new(bend, 0, default);
        world.Step(2);
        var seen = Stage.Current.CurvedScreenPoint(well.Transform.Position);
        Assert.True(CurvedPick.Raycast(new(seen.X, seen.Y), out var hit));
        Assert.Same(well, hit.Object);
        // The well is only one unit wide, so 40 pixels beside its middle the ray has to miss.
        Assert.False(CurvedPick.Raycast(new(seen.X + 40, seen.Y), out _));

        seen = Stage.Current.CurvedScreenPoint(new(-2, 0, 30));
        Assert.InRange(Vector3.Distance(new(-2, 0, 30), CurvedPick.OnGround(new(seen.X, seen.Y))!.Value), 0, .3f);
        // Near this edge of the view, 955 of 960 pixels, there is no ground to hit; callers get
        // null and have to expect it.
        Assert.Null(CurvedPick.OnGround(new(270, 955)));
    }
}

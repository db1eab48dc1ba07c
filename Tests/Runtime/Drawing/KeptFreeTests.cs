/*
 * Checks that a tween with RoundFaces leads a flying note around a KeptFree face as the camera
 * sees it. The face is at the origin and the camera looks at it from z = -20. A note at z = -1
 * would cross the face and must swerve; at z = 2 it passes behind and need not.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class KeptFreeTests : IDisposable
{
    private const float Radius = .5f, Size = .1f;

    private readonly World world = new();
    private readonly SceneObject note = new("Note", new Vector3(-2, 0, -1));

    public KeptFreeTests()
    {
        var scene = world.Scenes.Create("Test");
        scene.Add(new SceneObject("Face") { new KeptFree { Radius = Radius } });
        scene.Add(note);
        Stage.Current.Camera = new(new(0, 0, -20), Quaternion.Identity);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void WhatFliesPastBeforeAFaceGoesRoundItAndStillArrives()
    {
        var goal = new Vector3(2, 0, -1);
        float nearest = float.MaxValue, farthest = 0;
        var last = note.Transform.Position;
        note.Transform.TweenMove(goal, 1).Ease(Ease.Linear).RoundFaces(Size)
            .OnUpdate(() =>
            {
                var place = note.Transform.Position;
                // Depth is left out, as what counts is the distance from the face in the picture.
                nearest = MathF.Min(nearest, new Vector2(place.X, place.Y).Length());
                farthest = MathF.Max(farthest, Vector3.Distance(place, last));
                last = place;
            });

        world.Step(70);

        // At 19 from the camera, the face's radius at 20 shrinks to 19/20, hence .95.
        Assert.InRange(nearest, Radius * .95f, 2);      // a little nearer to us than the face it takes a little less
        Assert.InRange(farthest, 0, Radius);        // it never leaps
        Assert.Equal(goal, note.Transform.Position);
    }

    [Fact]
    public void WhatFliesBehindAFaceKeepsItsWay()
    {
        note.Transform.Position = new(-2, 0, 2);
        float highest = 0;
        note.Transform.TweenMove(new Vector3(2, 0, 2), 1).RoundFaces(Size).OnUpdate(() => highest = MathF.Max(highest, note.Transform.Position.Y));

        world.Step(70);

        // The straight way runs at height 0, so any rise would be a detour.
        Assert.Equal(0, highest);
    }
}

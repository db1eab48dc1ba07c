/*
 * Cuts boxes and a figure with Sliceable and examines the parts that come out. Box puts a
 * sliceable cube into the active scene; Watch subscribes to Sliced and hands back a function that
 * yields the latest parts, so it has to be called before the cut. The world's random numbers are
 * seeded, and Dispose also fails a test that left anything in the log.
 */
namespace Quandrel.Tests.Shared.Slicing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;
using Xunit;

public sealed class SliceableTests : IDisposable
{
    private readonly World world = new() { Random = new Random(3) };

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Two_parts_take_the_place_of_the_whole_and_carry_on_with_its_speed()
    {
        Body body = new() { UsesGravity = false, Mass = 3 };
        var (box, data) = Box(new(5, 1, 0), body, size: 2);
        box.Add(new Marked { Number = 7 });
        body.Velocity = new(4, 0, 0);
        body.Spin = new(0, 2, 0);
        var sliceable = box.Require<Sliceable>();
        Assert.False(sliceable.Cut(Blade.Through(new(9, 0, 0), Vector3.UnitX)), "A blade that misses cuts nothing");
        Assert.True(sliceable.Cut(Blade.Through(new(5.5f, 0, 0), Vector3.UnitX)));
        // This plane would pass through the middle of the box, yet the first cut has used it up,
        // even before the world steps.
        Assert.False(sliceable.Cut(Blade.Through(new(5, 0, 0), Vector3.UnitX)), "What is cut is gone");
        world.Step(2);
        // The variable still holds a reference, so this relies on the == of SceneObject, which
        // counts a destroyed object as null.
        Assert.True(box == null);
        var parts = data();
        // The box spans x from 4 to 6, so a cut at 5.5 gives 5.5 to 6 (centre 5.75, width .5) and
        // 4 to 5.5 (centre 4.75, width 1.5). The part on the side the normal points to comes
        // first.
        Assert.Equal([(5.75f, .5f), (4.75f, 1.5f)],
            parts.Select(static part => (MathF.Round(Start(part).X, 2), part.Require<MeshRenderer>().Bounds.Size.X)).ToArray(), Near);
        Assert.All(parts, static part => Assert.Equal((7, 2, "Box"), (part.Require<Marked>().Number, part.Layer, part.Name)));
        Assert.Equal(3, parts.Sum(static part => part.Require<Body>().Mass), .01f);
        foreach (var part in parts)
        {
            var bit = part.Require<Body>();
            Assert.Equal(2, bit.Spin.Y, .1f);
            Assert.Equal(4 + (part == parts[0] ? 1 : -1), bit.Velocity.X, .15f);        // and a little away from the blade
            // Spin 2 about y adds -2 times the distance from the box's centre to the speed along
            // z: a part .75 to the right gets -1.5. The centre itself has moved on by 4 * .02.
            Assert.Equal(-2 * (part.Transform.Position.X - 5 - 4 * .02f), bit.Velocity.Z, .35f);
        }

        // Takes off the .08 travelled at speed 4 in .02 seconds, to get back to the place of the
        // cut.
        static Vector3 Start(SceneObject part) => part.Require<MeshRenderer>().Bounds.Centre - new Vector3(.08f, 0, 0);
        static bool Near((float, float) one, (float, float) other) =>
            MathF.Abs(one.Item1 - other.Item1) < .15f && MathF.Abs(one.Item2 - other.Item2) < .15f;
    }

    [Fact]
    public void Parts_of_what_stands_stay_until_they_are_let_go_and_a_figure_is_cut_as_it_stands()
    {
        var figure = Figure.Create(Outfit.Chef);
        figure.Find("Rig/Hips/Arm.R")!.Transform.LocalAngles = new(-180, 0, 0);
        figure.Add(new Sliceable());
        figure.Add(new CapsuleCollider { Radius = .3f, Height = 1.5f });
        var parts = Watch(figure);
        var carrier = new SceneObject("Carrier") { figure };
        Scenes.Active.Add(carrier);
        world.Step();
        Assert.Equal([figure], Blade.Reach(new(0, 1, 1), 1).Select(static thing => thing.Object));
        Assert.True(figure.Require<Sliceable>().Cut(Blade.Through(new(0, .75f, 0), Vector3.UnitY)));
        // If the parts still hung on the carrier, the head would sink by 5 with it.
        carrier.Transform.Position = new(0, -5, 0);
        world.Step(30);
        var head = parts()[0];
        Assert.True(head.Transform.Position.Y > 1, "It stays where it was cut");
        Assert.True(head.Require<MeshRenderer>().Mesh!.Vertices.Length > 1000);
        // The figure had no Body; its parts get kinematic ones, which don't fall until this is
        // switched off.
        foreach (var part in parts()) part.Require<Body>().IsKinematic = false;
        world.Step(60);
        Assert.True(head.Transform.Position.Y < .5f);
    }

    [Fact]
    public void Breaks_into_twice_as_many_with_each_step_and_crumbs_stay_whole()
    {
        var (_, data) = Box(default, new Body { IsKinematic = true }, size: 1);
        Scenes.Find<Sliceable>()!.Shatter(2);
        // Two steps double the count twice, from 1 to 2 to 4, and the latest event must carry the
        // four together.
        Assert.Equal(4, data().Length);
        world.Step();
        Assert.Equal(4, Scenes.FindAll<Sliceable>().Count);

        var (crumb, _) = Box(new(9, 0, 0), new Body(), size: .1f);
        Assert.False(crumb.Require<Sliceable>().Cut(Blade.Through(new(9, 0, 0), Vector3.UnitX)));
    }

    private static (SceneObject Box, Func<SceneObject[]> Parts) Box(Vector3 place, Body body, float size)
    {
        var box = new SceneObject("Box", place, layer: 2)
        {
            new MeshRenderer { Mesh = Kit.Box(size, size, size, .01f).At(0, -size / 2, 0).ToMesh("Box") }, new BoxCollider { Size = new(size) },
            body, new Sliceable(),
        };
        Scenes.Active.Add(box);
        return (box, Watch(box));
    }

    private static Func<SceneObject[]> Watch(SceneObject thing)
    {
        SceneObject[] parts = [];
        thing.Require<Sliceable>().Sliced += data => parts = data.Parts;
        return () => parts;
    }

    private sealed class Marked : Component, IPassedOn
    {
        public int Number { get; init; }

        /// <summary>
        /// Makes a new component on each call, so that two parts don't have to share one.
        /// </summary>
        public Component PassOn() => new Marked { Number = Number };
    }
}

/*
 * Covers a set of older helpers that have little to do with each other, from pools and level
 * numbers to hexagon directions, moving textures, shared materials and random points. Each test
 * registers or builds what it needs, and they have only the world with its fixed random seed in
 * common. Components get steps before they are checked, while plain functions are compared
 * directly. Disposing fails on logged errors.
 */
namespace Quandrel.Tests.Shared.Legacy;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;
using Xunit;

public sealed class OlderToolsTests : IDisposable
{
    private readonly World world = new() { Random = new Random(4) };

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void A_pool_hands_out_what_is_free_and_makes_no_more_than_its_size()
    {
        var template = new Template(static () => new("Shot"));
        var pool = TemplatePool.GetPool(template, startSize: 2, maxSize: 3);
        // A pool is found by its template alone; the sizes given later do not count.
        Assert.Same(pool, TemplatePool.GetPool(template, 9, 9));
        Assert.Equal(2, pool.Object.Children.Count);
        var shots = pool.Get(5);
        // Five are asked for, but the pool may hold three: the array is shortened, and a single
        // request then gets null.
        Assert.Equal((3, null), (shots.Length, pool.Get()));
        // Taken out of the pool's object first, as a user of the pool might do; it must still be
        // accepted back.
        shots[1].Object.SetParent(null);
        pool.Release(shots[1]);
        Assert.Same(shots[1], pool.Get());
        shots[2].Object.DestroyNow();
        // The destroyed shot frees one place, so the first Get makes a new one and the second
        // again finds the pool full.
        Assert.Equal((false, null), (pool.Get()!.Object.IsDestroyed, pool.Get()));
        TemplatePool.DisposePools();
        world.Step();
        // The shot was never given back and must go with its pool all the same.
        Assert.True(shots[0].Object.IsDestroyed && pool.Object.IsDestroyed);
        Assert.NotSame(pool, TemplatePool.GetPool(template, 0, 1));
    }

    [Fact]
    public void A_level_number_outlives_its_scene_and_its_successor()
    {
        Assets.RegisterScene("Puzzle", static () => [new SceneObject("Holder") { new TempDataHolder() }]);
        for (int level = 0; level < 3; level++)
        {
            Scenes.Replace("Puzzle", "group").Forget();
            world.Step(3);
            // Compares first and raises afterwards, so each round must find what the last one
            // left: 0, 1, 2. The holder in the newly loaded scene would begin at 0 again and has
            // to give way.
            Assert.Equal(level, TempDataHolder.Instance!.Level++);
        }

        Assert.Single(Scenes.FindAll<TempDataHolder>());
    }

    [Fact]
    public void Neighbours_of_neighbours_lead_back()
    {
        foreach (var direction in Enum.GetValues<CellDirection>())
        {
            Assert.Equal(direction, direction.GetOpposite().GetOpposite());
            Assert.Equal(direction, direction.GetNextClockwise().GetNextCounterclockwise());
            // A step into the next row changes between even and odd rows, which have different
            // offsets. The way back therefore needs the odd table, except for steps within the
            // row.
            Vector3Int way = direction.ToVector3Int(), back = way.Y == 0 ? direction.GetOpposite().ToVector3Int()
                : direction.GetOpposite().ToOddVector3Int();
            Assert.Equal(default, new Vector3Int(way.X + back.X, way.Y + back.Y, 0));
        }

        Assert.Equal(145, Angles3.From(CellDirection.LowerRight.ToRotation()).Y, .01f);
    }

    [Fact]
    public void Layers_move_on_and_begin_anew_after_a_whole_width()
    {
        var layers = new AnimateMultiTexture { targetMaterial = new(), animatedLayers = [new(new(0, 1), "_MainTex"), new(new(.5f, -.25f), "_Foam")] };
        Scenes.Active.Add(new("Stream") { layers });
        world.Step(91);
        // About a second and a half at speed 1 makes 1.5, and the whole width is dropped, leaving
        // .5. The other layer stays below one: .5 and -.25 give .75 and -.375.
        Assert.Equal(.5f, layers.animatedLayers[0].uvOffset.Y, .02f);
        Assert.Equal(new Vector2(.75f, -.375f), layers.animatedLayers[1].uvOffset, static (one, other) => Vector2.Distance(one, other) < .02f);
        // Switching off puts the offsets back at once, with no step needed.
        layers.Enabled = false;
        Assert.All(layers.animatedLayers, static layer => Assert.Equal(default, layer.uvOffset));
    }

    [Fact]
    public void All_materials_of_a_label_take_the_same_values()
    {
        Material lamp = new("Lamp"), window = new("Window"), other = new("Other");
        Assets.Register("Lamp", () => lamp, "Lights");
        Assets.Register("Window", () => window, "Lights");
        Assets.Register("Other", () => other);
        // The path is the label under which two of the materials are registered; the third has
        // none and keeps its 0.
        Scenes.Active.Add(new("Night") { new MaterialBatcher { path = "Lights", properties = [new("Glow", .7f), new("_Rust", 1)] } });
        // Nothing is registered under this path, and that must not log an error.
        Scenes.Active.Add(new("Nothing") { new MaterialBatcher { path = "Nowhere" } });
        world.Step();
        Assert.Equal([.7f, .7f, 0], ((Material[])[lamp, window, other]).Select(static material => material.Glow));
    }

    [Fact]
    public void On_a_computer_the_whole_view_is_safe()
    {
        var panel = new SceneObject("Panel", RectTransform.At(Anchor.Centre, 0, 0, 100, 100)) { new Quandrel.UI.BideBySafeArea() };
        Scenes.Active.Add(new("Screen", Canvas.NewRect()) { new Canvas(), panel });
        world.Step();
        var place = (RectTransform)panel.Transform;
        // Anchors from 0 to 1 span the whole parent, although the panel began as a centred square.
        Assert.Equal((Vector2.Zero, Vector2.One), (place.AnchorMin, place.AnchorMax));
    }

    [Fact]
    public void Shuffles_all_and_finds_points_inside_a_box()
    {
        var cards = Enumerable.Range(0, 50).ToList();
        Utilities.Shuffle(cards);
        Assert.NotEqual(Enumerable.Range(0, 50), cards);
        // Sorted again, the list must equal the first one: nothing lost and nothing doubled.
        Assert.Equal(Enumerable.Range(0, 50), cards.Order());

        var box = new BoxCollider { Size = new(2, 4, 6), Centre = new(0, 1, 0) };
        Scenes.Active.Add(new SceneObject("Box", new Vector3(10, 0, 0), scale: 2) { box });
        var points = Enumerable.Range(0, 200).Select(_ => Utilities.GetRandomPointInsideCollider(box)).ToList();
        // The scale of 2 counts for centre and size: the centre (0, 1, 0) comes to (10, 2, 0), and
        // half of each side becomes 2, 4 and 6.
        Assert.All(points, static point => Assert.True(Vector3.Abs(point - new Vector3(10, 2, 0)) is { X: <= 2, Y: <= 4, Z: <= 6 }));
        // Half the depth is only 3 without the scale, so a point beyond 4 shows that the scaled
        // box is really filled.
        Assert.Contains(points, static point => point.Z > 4);
    }
}

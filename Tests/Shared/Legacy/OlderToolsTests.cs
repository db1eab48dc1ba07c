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
        Assert.Same(pool, TemplatePool.GetPool(template, 9, 9));
        Assert.Equal(2, pool.Object.Children.Count);
        var shots = pool.Get(5);
        Assert.Equal((3, null), (shots.Length, pool.Get()));
        shots[1].Object.SetParent(null);
        pool.Release(shots[1]);
        Assert.Same(shots[1], pool.Get());
        shots[2].Object.DestroyNow();
        Assert.Equal((false, null), (pool.Get()!.Object.IsDestroyed, pool.Get()));
        TemplatePool.DisposePools();
        world.Step();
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
            Vector3Int way = direction.ToVector3Int(), back = way.Y == 0 ? direction.GetOpposite().ToVector3Int() : direction.GetOpposite().ToOddVector3Int();
            Assert.Equal(default, new Vector3Int(way.X + back.X, way.Y + back.Y, 0));
        }

        Assert.Equal(145, Angles3.From(CellDirection.LowerRight.ToRotation()).Y, .01f);
    }

    [Fact]
    public void Shuffles_all_and_finds_points_inside_a_box()
    {
        var cards = Enumerable.Range(0, 50).ToList();
        Utilities.Shuffle(cards);
        Assert.NotEqual(Enumerable.Range(0, 50), cards);
        Assert.Equal(Enumerable.Range(0, 50), cards.Order());

        var box = new BoxCollider { Size = new(2, 4, 6), Centre = new(0, 1, 0) };
        Scenes.Active.Add(new SceneObject("Box", new Vector3(10, 0, 0), scale: 2) { box });
        var points = Enumerable.Range(0, 200).Select(_ => Utilities.GetRandomPointInsideCollider(box)).ToList();
        Assert.All(points, static point => Assert.True(Vector3.Abs(point - new Vector3(10, 2, 0)) is { X: <= 2, Y: <= 4, Z: <= 6 }));
        Assert.Contains(points, static point => point.Z > 4);
    }
}

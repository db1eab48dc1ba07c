/*
 * Gives the grid tests a world, a grid with six kinds of blocks and helpers to place blocks, run
 * the simulation and use a finger. The fields are made first, then the constructor puts the grid
 * into the active scene; a derived constructor runs after that. The bag, the pack and the game
 * manager exist only after Player() was called, so Give, CountInBag, Menu and Pack depend on it.
 * Dispose fails a test that logged errors, even if its own assertions held.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using Xunit;

/// <summary>A grid without a floor, some kinds of blocks, and on demand a player with his bag.</summary>
public class TestIsland : IDisposable
{
    /// <summary>Frames from one pass of the simulation to the next.</summary>
    protected const int Pass = 12;

    /// <summary>
    /// A kind is nothing but its flags, which the simulation goes by; Wood has none and Mud has
    /// two. The templates are static and shared, so a test should change a placed block and not the
    /// template.
    /// </summary>
    protected static readonly Template<Block>
        Sand = Kind("Block Sand", static block => (block.sand, block.blockGrassGrowth) = (true, true)),
        Soil = Kind("Block Soil", static block => (block.soil, block.green) = (true, new("Grass", active: false))),
        Water = Kind("Block Water", static block => block.liquid = true), Stone = Kind("Block Stone", static block => block.solid = true),
        Wood = Kind("Block Wood"), Mud = Kind("Block Mud", static block => (block.sand, block.soil) = (true, true));

    protected readonly World World = new() { Random = new(7) };
    protected readonly GridManager Grid = new() { grid = new(Vector3.One), pallette = new() { Blocks = [Sand, Soil, Water, Stone, Wood, Mud] },
        findDropForWater = true };

    public TestIsland()
    {
        // Static, and thus shared with tests outside this class; Dispose sets it back before it
        // asserts.
        Worker.RunsAtOnce = true;
        Scenes.Active.Add(new("Grid") { Grid });
    }

    protected ItemInventoryMenu Menu => ItemInventoryMenu.Instance!;
    protected StorageArray Pack => GameManager.Instance!.backPack!;

    public void Dispose()
    {
        Worker.RunsAtOnce = false;
        Assert.Equal(0, World.Log.Errors);
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The rules run inside the factory on the block just made, before its object is put together.
    /// Soil therefore gets a grass object of its own each time, and that can still be added as a
    /// child.
    /// </summary>
    protected static Template<Block> Kind(string name, Action<Block>? rules = null, Vector3Int? size = null) => new(() =>
    {
        var block = new Block { model = Model, size = size ?? Vector3Int.One };
        rules?.Invoke(block);
        // The collider counts height as Y and the cells count it as Z, so a size of (1, 1, 2)
        // becomes a box of (1, 2, 1).
        var made = new SceneObject(name, layer: Layers.Blocks) { block, new TweenChain(),
            new BoxCollider { Size = new(block.size.X, block.size.Z, block.size.Y) }, Model() };
        if (block.green != null) made.Add(block.green);
        return made;
    });

    /// <summary>
    /// Uses exactly the given cell, even while the simulation is busy. If the cell is taken
    /// CreateBlock returns null, which the exclamation mark hides, so callers must choose a free
    /// one.
    /// </summary>
    protected Block Put(Template<Block> kind, int x, int y, int z) =>
        Grid.CreateBlock(kind, new(x, y, z), findFreePosition: false, ignoreBusy: true)!;

    /// <summary>A square of stone that stays.</summary>
    protected void Floor(int from, int to, int z = 0)
    {
        for (int x = from; x <= to; x++)
            for (int y = from; y <= to; y++) Put(Stone, x, y, z).immovable = true;
    }

    /// <summary>
    /// The first pass is over when Simulate returns, so no frame is stepped here. The grid must be
    /// idle, or the request would only join a run that is under way.
    /// </summary>
    protected void OnePass()
    {
        Assert.False(Grid.busy);
        Grid.Simulate(0).Forget();
    }

    protected void Settle()
    {
        Grid.Simulate(0).Forget();
        // Stops after 100 passes, so blocks that never come to rest fail the assertion instead of
        // hanging the test.
        for (int i = 0; i < 100 && Grid.busy; i++) World.Step(Pass);
        Assert.False(Grid.busy);
        // Two more frames for what happens only after the grid is at rest, such as sand and water
        // becoming soil.
        World.Step(2);
    }

    protected void StepUntil(Func<bool> condition, float seconds)
    {
        // Asks before each step, so a condition that already holds costs no frame; 5 seconds allow
        // 300 frames at most.
        for (int i = 0; i < seconds * 60 && !condition(); i++) World.Step();
        Assert.True(condition());
    }

    /// <summary>Somebody with a bag and a pack, standing where he is put.</summary>
    protected Transform Player(Vector3 place)
    {
        SceneObject pile = new("Pile"), list = new("List");
        var pack = new StorageArray { arrayParent = pile.Transform, pack = true };
        // Kinematic, so he does not fall even though the grid has no floor.
        var player = new SceneObject("Player", place)
        {
            new PlayerController(), new Body { IsKinematic = true }, new CapsuleCollider { Radius = .3f, Height = 1.5f, Centre = new(0, .75f, 0) },
            pile, pack,
        };
        Scenes.Active.Add(player);
        Scenes.Active.Add(new("Bag") { new ItemInventoryMenu { animator = new(), itemList = list.Transform, itemButtonTemplate = new(Button) },
            list });
        Scenes.Active.Add(new("Game") { new GameManager { gridManager = Grid, backPack = pack } });
        // One frame lets the new components start, so that the bag and the game manager can be
        // used on return.
        World.Step();
        return player.Transform;
    }

    protected void Give(Template<Block> kind, int count)
    {
        for (int i = 0; i < count; i++) GameManager.Instance!.AddBlockToInventory(kind.Inert.Object.Name, default, Quaternion.Identity, 1);
    }

    /// <summary>
    /// A kind without a button counts as 0, so a test need not know whether the last piece removes
    /// the button.
    /// </summary>
    protected int CountInBag(Template<Block> kind) => Menu.GetBlockInvetoryButton(kind.Inert.Object.Name) is var button
        && button != null ? button.amount : 0;

    /// <summary>Straight from above, so that every pixel has its column.</summary>
    protected static void LookDown() => Scenes.Active.Add(new("Camera", new Vector3(0, 60, 0), new(90, 0, 0)) { new OutputCamera() });

    /// <summary>
    /// Three frames with the finger down make the press noticed, and thirty after it leave time for
    /// its effects.
    /// </summary>
    protected void Tap(Vector2 place)
    {
        Input.Hands.Press(place);
        World.Step(3);
        Input.Hands.Release();
        World.Step(30);
    }

    /// <summary>
    /// Aims at the middle of the cell at ground height: (2, 1) becomes the world point (2.5, 0,
    /// 1.5). The camera of LookDown must be there first.
    /// </summary>
    protected static Vector2 Over(int x, int y)
    {
        var seen = Stage.Current.ScreenPoint(new(x + .5f, 0, y + .5f));
        return new(seen.X, seen.Y);
    }

    private static SceneObject Model() => new("Model") { new SceneObject("Model Rotator") { new MeshRenderer() } };

    /// <summary>
    /// The stand is a child of the button and also the parent for its model, so both live and go
    /// together.
    /// </summary>
    private static SceneObject Button()
    {
        var stand = new SceneObject("Stand");
        return new("Button") { new InventoryButton { modelParent = stand.Transform }, stand };
    }
}

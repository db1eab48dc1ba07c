namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>All kinds of blocks: what they look like, and by which rules they live.</summary>
public static class Kinds
{
    public const string SOIL = "Block Soil", SAND = "Block Sand", WATER = "Block Water", STONE = "Block Stone", WOOD = "Block Wood",
        ORE = "Block Ore",
        BRICK = "Block Brick", SPARK = "Block Spark";

    private const float MenuSize = 1.45f, CakeHealth = 60;

    public static readonly Template<Block> Soil = Of(SOIL, SandBlocks.Soil, 0xA66A4E,
        static block => (block.soil, block.blockGrassGrowth) = (true, true)),
        Sand = Of(SAND, SandBlocks.Sand, 0xFFFFFF, static block => (block.sand, block.blockGrassGrowth) = (true, true)),
        Water = Of(WATER, SandBlocks.Water, 0x35C3EC, static block => (block.liquid, block.blockGrassGrowth) = (true, true),
            carried: SandBlocks.Drop),
        Stone = Of(STONE, SandBlocks.Stone, 0xB3ACDA, static block => (block.solid, block.blockGrassGrowth, block.health) = (true, true, 2)),
        Wood = Of(WOOD, SandBlocks.Wood, 0xD9995A, static block => (block.blockGrassGrowth, block.health) = (true, 2)),
        Ore = Of(ORE, SandBlocks.Ore, 0xF07FA8, static block => (block.solid, block.blockGrassGrowth, block.health) = (true, true, 3)),
        Brick = Of(BRICK, SandBlocks.Brick, 0xEE7C66, static block => (block.blockGrassGrowth, block.health) = (true, 4)),
        Spark = Of(SPARK, SandBlocks.Spark, 0x3FD0B4, static block => (block.speedBoost, block.blockGrassGrowth) = (true, true));

    /// <summary>Whatever can be carried, in the order of the bar.</summary>
    public static readonly GridPallette Pallette = new() { Blocks = [Sand, Soil, Water, Brick, Wood, Stone, Ore, Spark] };

    /// <summary>Breaks into eight stones, which rattle into the bag.</summary>
    public static readonly Template<Block> Boulder = Of("Block Boulder", SandBlocks.Boulder, 0xB3ACDA, static block =>
    {
        (block.immovable, block.health, block.minDamageScale, block.damageRandomRotation) = (true, 5, .8f, 5);
        (block.blockToBreakInto, block.breakToDeadBlocks) = (Stone, true);
    }, size: 2);

    /// <summary>What all enemies want. It shrinks under their bites, and no axe harms it: whoever guards it stands beside it.</summary>
    public static readonly Template<Block> Cake = Of("Block Cake", Works.Cake, 0xFFC2D4, static block =>
    {
        block.enemyGoal = block.immovable = block.indestructible = true;
        (block.health, block.minDamageScale, block.damageRandomRotation) = (CakeHealth, .35f, 4);
    });

    /// <summary>Nobody sees it: keeps blocks and creatures out of two by two cells, two high.</summary>
    public static readonly Template<Block> Taken = new(static () => new("Block Taken")
    {
        new Block { model = static () => new("Model"), size = new(2, 2, 2), immovable = true, indestructible = true, blockGrassGrowth = true },
        new TweenChain(),
    });

    /// <param name="colour">Stands for the kind on the bar, and in what flies off under blows.</param>
    /// <param name="carried">What it looks like off the ground.</param>
    /// <param name="size">Of all its sides, in cells.</param>
    private static Template<Block> Of(string name, MeshRecipe look, Rgba colour, Action<Block> rules, MeshRecipe? carried = null, int size = 1) =>
        new(() => Build(name, look, colour, rules, carried, size));

    /// <inheritdoc cref="Of"/>
    public static SceneObject Build(string name, MeshRecipe look, Rgba colour, Action<Block> rules, MeshRecipe? carried = null, int size = 1)
    {
        var drawn = look.Drawn(colour);
        var upright = new SceneObject("Model Rotator") { drawn };
        var block = new Block
        {
            model = () => new("Model") { new SceneObject("Model Rotator") { (carried ?? look).Drawn(colour) } }, size = new(size, size, size),
            rends = [drawn], damageParticles = Chips(colour), menuScale = MenuSize / size,
        };
        rules(block);
        if (block.soil) upright.Add(block.green = new SceneObject("Grass", new Vector3(0, SandBlocks.GrassRoot, 0),
            active: false) { SandBlocks.Grass.Airy(), new Meadow() });
        var root = new SceneObject(name, layer: Layers.Blocks, tag: "Climbable")
        {
            block, new TweenChain(), Body(block), new SceneObject("Model", new Vector3(0, -size / 2f, 0)) { upright },
        };
        if (block.liquid) root.Add(new WaterLook { Block = block });
        return root;
    }

    /// <summary>One walks on water as on jelly, a little lower than on land.</summary>
    private static BoxCollider Body(Block block)
    {
        const float low = .09f;
        return block.liquid ? new() { Size = new(1, 1 - low, 1), Centre = new(0, -low / 2, 0) } : new BoxCollider { Size = block.size };
    }

    private static Template<Particles> Chips(Rgba colour) => new(() => new("Chips", new Vector3(0, .3f, 0))
    {
        new Particles
        {
            Style = new()
            {
                Mesh = Play.Cube, Size = .1f, SizeSpread = .5f, Speed = 4.2f, Spread = 75, Gravity = 13, Life = .62f, Radius = .45f, Spin = 420,
                Colours = [colour, Rgba.Lerp(colour, Rgba.White, .45f)],
            },
        },
    });
}

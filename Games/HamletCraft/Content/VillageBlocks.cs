/*
 * Makes one block template for each entry of HouseStyle.All, and one template for the dust, chips
 * and knock of an arrival. Build lets HouseKit make the parts of a house, gives them to the
 * components that work on them and hangs them in the block.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The kinds of blocks, and how each of them arrives.</summary>
public static class VillageBlocks
{
    /// <summary>
    /// Negative gravity lets the dust rise as it grows, while the chips, with 9, fall.
    /// </summary>
    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xFF, 0xFF, 200), new(0xFF, 0xF2, 0xDC, 200)], Size = .28f,
        Growth = 1.8f, Life = .55f,
        Speed = 1.6f, Spread = 90, Gravity = -.4f, Drag = .9f, Radius = .45f, Spin = 60,
    };

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Play.Cube, Colours = [Palette.Yellow, Palette.White, Palette.MintLight, Palette.Pink], Size = .07f, Speed = 3, Spread = 65,
        Gravity = 9, Life = .6f,
        Radius = .4f, Glow = .3f,
    };

    /// <summary>
    /// The order is that of HouseStyle.All, the list in which NextBlock looks up Engine.BlockIndex.
    /// Moving a style moves its template and the number in the block's name.
    /// </summary>
    public static readonly Template<Block>[] Templates = [.. HouseStyle.All.Select(static (style, i) => new Template<Block>(() => Build(style, i)))];

    /// <summary>A knock, a puff around the foot, a few chips.</summary>
    public static readonly Template Arrival = new(static () => new("Arrival")
    {
        new SceneObject("Foot", position: new(0, -.4f, 0)) { new Particles { Style = Dust, Burst = 12, IsPassing = true } },
        new SceneObject("Chips", position: new(0, .3f, 0)) { new Particles { Style = Chips, Burst = 9, IsPassing = true } },
        new SoundSource(), new Knocking(),
    });

    private static SceneObject Build(HouseStyle style, int number)
    {
        // One set of parts goes to Block, HouseLook and HomeLife, so that all three work on the
        // very objects that the loop below adds to the tree.
        var parts = HouseKit.Build(style);
        var land = new Block { _parts = parts, UIColor = style.Roof };
        var block = new SceneObject($"Block {number}")
        {
            land, new Lawn { Land = land }, new HouseLook(parts, style), new HomeLife { Block = land, Parts = parts, Style = style },
            new BoxCollider { Size = new(1) },
        };
        foreach (var part in parts.All) block.Add(part);
        return block;
    }
}

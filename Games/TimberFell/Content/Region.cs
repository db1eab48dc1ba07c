namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What makes a part of the world look like itself: ground, leaves, light, what is in the air, and who lives there.</summary>
/// <param name="IsIsland">The land ends in the sea instead of in woods.</param>
public sealed record Region(string Name, Rgba Lawn, Rgba Meadow, Rgba Path, bool IsIsland = false)
{

    /// <summary>Far things fade into it.</summary>
    public Rgba Haze { get; init; } = 0xDCF8E2;

    /// <summary>Around the places to stand on; must be seen on this ground.</summary>
    public Rgba Line { get; init; } = Palette.White;

    public Rgba Car { get; init; } = Palette.Blue;
    public PetKind Companion { get; init; } = Pets.Bunny;

    /// <summary>What is heard from all around.</summary>
    public SoundClip Ambience { get; init; } = SoundBook.Meadow;

    /// <summary>The leaves of each kind of tree, where they are not the usual ones.</summary>
    public Dictionary<TreeKind, (MeshRecipe[] Crowns, Rgba[] Leaves)> Leaves { get; init; } = [];

    /// <summary>What stands beyond the fence.</summary>
    public MeshRecipe[] Woods { get; init; } = [Shrubbery.LeafTree, Nature.PlainPine, Nature.PlainPine];

    /// <summary>What grows on the ground, in its usual size.</summary>
    public (MeshRecipe What, Rgba? Tint, float Size)[] Growth { get; init; } =
        [(Nature.Tuft, null, 1), (Nature.Flower, Palette.White, 1), (Nature.Tuft, null, 1.2f), (Nature.Flower, Palette.Pink, 1),
            (Nature.Tuft, null, 1)];

    /// <summary>What grows between the trees, with the colour of its flowers; it ducks before whoever comes.</summary>
    public (MeshRecipe What, Rgba? Tint, float Size)[] Undergrowth { get; init; } =
        [(Shrubbery.Thicket, Palette.Pink, 1), (Shrubbery.Fern, null, 1), (Shrubbery.Thicket, Palette.White, 1.1f), (Shrubbery.Fern, null, .85f),
            (Shrubbery.Thicket, Palette.Orange, .9f)];

    /// <summary>What drifts down everywhere, if anything.</summary>
    public ParticleStyle? Drift { get; init; }

    /// <summary>Changes the usual light of a sunny day.</summary>
    public Action<Mood>? Light { get; init; }

    /// <summary>Where the land ends, if it can be seen.</summary>
    public Island? Island { get; } = IsIsland ? new(Name + " Isle", 10.6f, 14.5f, Lawn) { Middle = new(0, 5) } : null;

    /// <summary>In cells, which bend with the world and take its shade.</summary>
    public MeshRecipe Ground { get; } = new(Name + " Lawn", 700, () => Kit.Sheet(45, 60, 15, 20).At(0, 0, 8).Paint(Lawn));

    public (MeshRecipe[] Crowns, Rgba[] Leaves) LeavesOf(TreeKind kind) => Leaves.TryGetValue(kind, out var own) ? own : Usual[kind];

    public Mood CreateMood()
    {
        var mood = new Mood
        {
            SunHeading = 0, SunAside = -50, ShadowReach = 10.5f, FogFrom = 31, FogTo = 45, FogMost = 0.9f, SkyTop = Haze, SkyHorizon = Haze,
            SkyBottom = Haze,
        };
        Light?.Invoke(mood);
        return mood;
    }

    private static readonly Dictionary<TreeKind, (MeshRecipe[] Crowns, Rgba[] Leaves)> Usual = new()
    {
        [TreeKind.Birch] = (Timber.BirchCrowns, [Palette.Leaf, Palette.LeafLight, 0x6CCB4C]),
        [TreeKind.Pine] = (Timber.PineCrowns, [Palette.Pine, Palette.PineLight]),
        [TreeKind.Palm] = (Timber.PalmCrowns, [Palette.Leaf, Palette.LeafLight]),
        [TreeKind.Cherry] = (Timber.CherryCrowns, [0xFF9CC0, 0xFFDCE8]),
        [TreeKind.Moonwood] = (Timber.MoonwoodCrowns, [0x47D6D0, 0xC8FFF0]),
    };
}

namespace Quandrel.SquadDrop.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the same battle is made of in summer and in winter.</summary>
public sealed record Season(string Name)
{
    public static readonly Season
        Summer = new("SquadDrop")
        {
            Soil = 0xFFD09A, Dust = 0xFFF0DA, Shot = Palette.Blue, Spray = 0x2FA8FF, Wet = 0xE0AE80, Helmet = Sandpit.Helmet,
            Band = Sandpit.Band, Riches = Theme.Treat,
        },
        Winter = new("SquadDropSnow")
        {
            Soil = 0xF3F8FF, Dust = Palette.White, Shot = Palette.White, Spray = Palette.White, Wet = 0xC6DAF6,
            Helmet = FrozenRiver.Beanie, Band = FrozenRiver.Earmuffs, Riches = Theme.Way,
        };

    /// <summary>Of castles, and of the lumps that they break into.</summary>
    public required Rgba Soil { get; init; }
    public required Rgba Dust { get; init; }

    /// <summary>What bombers throw, and what it leaves behind.</summary>
    public required Rgba Shot { get; init; }
    public required Rgba Spray { get; init; }
    public required Rgba Wet { get; init; }
    public required MeshRecipe Helmet { get; init; }

    /// <summary>For those who need their ears free.</summary>
    public required MeshRecipe Band { get; init; }

    /// <summary>Of the bar that shows what there is to spend.</summary>
    public required Tone Riches { get; init; }

    public bool IsWinter => ReferenceEquals(this, Winter);
}

namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>How a creature is built.</summary>
public enum CreatureBuild
{
    Round,
    Tall,
    Wide,
}

/// <summary>What grows on its head.</summary>
public enum CreatureCrest
{
    None,
    Horns,
    Ears,
    Feelers,
    Spikes,
    Fin,
    Tuft,
}

/// <summary>What a creature looks like: any colour, three builds, one to three eyes.</summary>
/// <param name="Spots">Also the colour of its lips.</param>
public sealed record CreatureLook(Rgba Coat, Rgba Spots, CreatureBuild Build = CreatureBuild.Round,
    CreatureCrest Crest = CreatureCrest.Horns, int Eyes = 2);

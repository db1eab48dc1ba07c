namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Who meets whom: all that floats, flies or lies ashore notices rafts only.</summary>
internal static class SeaLayers
{
    public const int Rafts = 20, Afloat = 21, Shots = 22;

    /// <summary>Not the land: <see cref="Shallows"/> keeps rafts off it.</summary>
    public static readonly int All = Layers.Mask(Rafts, Afloat, Shots);

    public static readonly int OnlyRafts = Layers.Mask(Rafts);
}

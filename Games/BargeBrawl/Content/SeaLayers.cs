namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Who meets whom at sea: everything that is picked up, flies or looks around notices rafts only.</summary>
internal static class SeaLayers
{
    public const int Rafts = 20, Afloat = 21, Shots = 22, Ranges = 23, Shores = 24;

    public static readonly int OnlyRafts = Layers.Mask(Rafts);
}

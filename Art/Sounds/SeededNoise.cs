namespace Quandrel.Art;

using System.Runtime.CompilerServices;

/// <summary>Random numbers that are the same at every start, quick enough to be drawn for every sample.</summary>
internal struct SeededNoise(uint seed)
{
    private uint state = Stir(Stir(seed + 1)) | 1;

    /// <summary>-1..1</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / 2147483648f);
    }

    public double Between(double low, double high) => low + (high - low) * (.5 + .5 * Next());

    // Neighbouring seeds must not begin alike.
    private static uint Stir(uint x) => (x ^ x >> 15) * 0x9E3779B1u ^ x >> 13;
}

namespace Quandrel.OlderHome;

using System.Numerics;

/// <summary>Where everybody stands who walks in the garden.</summary>
internal sealed class Walkers
{
    /// <summary>
    /// So near to somebody's feet, and so far before them as we see it, a flower would cover him; behind him it would sit on his head.
    /// </summary>
    private const float Aside = .6f, Behind = 1.6f, Before = .95f;

    public List<Vector3> Places { get; } = [];

    public bool AreHiddenBy(Vector3 plant)
    {
        for (int i = 0; i < Places.Count; i++)
        {
            var way = plant - Places[i];
            if (way.X is > -Aside and < Aside && way.Z is > -Before and < Behind) return true;
        }

        return false;
    }
}

namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Where the first train sets out: a station behind the first board, with friends who wave it off.</summary>
internal static class Depot
{
    public const int Deep = 4;

    private const float House = .95f, Flags = 1.15f;

    private static readonly Rgba Even = 0xFFE3CF, Odd = 0xF9CDBB;

    /// <param name="wide">Blocks from its left to its right edge.</param>
    /// <param name="way">The column that its rails lie in.</param>
    public static SceneObject Build(int wide, int way)
    {
        var depot = new SceneObject("Depot");
        for (int x = 0; x < wide; x++)
            for (int z = 0; z < Deep; z++)
                depot.Add(new SceneObject("Paving", new Vector3(x - wide * .5f + .5f, 0, z - Deep * .5f + .5f))
                {
                    (x == way ? Railway.Straight : Railway.Block).Drawn((x + z) % 2 == 0 ? Even : Odd)
                });
        float rails = way - wide * .5f + .5f;
        depot.Add(new SceneObject("House", new Vector3(rails - 2.3f, 0, -.5f), new(0, 172, 0), House)
        {
            Railway.Station.Drawn(), new ContactShade { Sides = new(3.2f, 2.4f) }
        });
        depot.Add(new SceneObject("Flags", new Vector3(rails, 0, -1), default, Flags) { Railway.Pennants.Drawn() });
        depot.Add(Ground.Waiting(rails + 1.2f, .9f, 3));
        depot.Add(Ground.Waiting(rails - 1.3f, 1.3f, 8));
        return depot;
    }
}

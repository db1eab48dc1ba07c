namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Checked cloth that covers a round table top, for whoever eats with his fingers.</summary>
internal static class Tablecloth
{
    private const float Radius = .67f, Check = 2 * Radius / Checks;

    /// <summary>Along its middle; each is cut into so many strips, so that its edge is round.</summary>
    private const int Checks = 8, Strips = 3;

    /// <summary>How much colour there is where no thread, one, or both are dyed.</summary>
    private static readonly float[] Dyed = [.06f, .38f, .8f];

    public static readonly MeshRecipe Round = new("Tablecloth", 420, static () =>
    {
        var cloth = new Shape();
        for (int strip = 0; strip < Checks * Strips; strip++)
            for (int column = 0; column < Checks; column++)
                cloth.Add(Piece(column, strip).Paint(Palette.White).TintA(Dyed[column % 2 + strip / Strips % 2]));
        return cloth;
    })
    { Tint = 0x4FC7B4 };

    /// <summary>Ends where the table does.</summary>
    private static Shape Piece(int column, int strip)
    {
        var piece = new Shape();
        for (int side = 0; side < 2; side++)
        {
            float z = (strip + side) * Check / Strips - Radius, half = MathF.Sqrt(MathF.Max(0, Radius * Radius - z * z));
            foreach (int end in (ReadOnlySpan<int>)[column + side, column + 1 - side])
                piece.Corner(new(Math.Clamp(end * Check - Radius, -half, half), 0, z), Vector3.UnitY);
        }

        piece.Quad(0, 1, 2, 3);
        return piece;
    }
}

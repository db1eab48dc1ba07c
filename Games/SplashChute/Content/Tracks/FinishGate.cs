namespace Quandrel.SplashChute.Content;

using Quandrel.Art;

/// <summary>A chequered banner over the end of every chute, seen from far up: there the race is over.</summary>
internal static class FinishGate
{
    private const float Aside = Chute.HalfWidth + 1.1f, High = 10.5f, Square = 1.14f;
    private const int Columns = 10, Rows = 3;

    /// <summary>From the chute down into the sea.</summary>
    private const float Deep = 14.5f;

    public static readonly MeshRecipe Mesh = new("Finish Gate", 1900, static () =>
    {
        var gate = new Shape();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            gate.Add(Kit.Cylinder(.34f, High + .6f + Deep, .03f, 12).At(side * Aside, -Deep, 0).Paint(Palette.Red));
            gate.Add(Kit.Ball(.62f, 1).At(side * Aside, High + .9f, 0).Paint(Palette.Yellow));
        }

        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                gate.Add(Kit.Box(Square, Square, .24f, 0, 1).At((column - (Columns - 1) / 2f) * Square, High - (row + 1) * Square, 0)
                    .Paint((row + column) % 2 == 0 ? Palette.White : Palette.Ink));
        return gate.Gloss(.2f);
    });
}

namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// His own firewood, strapped to the carrier below whatever he gathers: nobody buys it, and nobody sees a lumberjack with an empty back.
/// </summary>
public static class Bundle
{
    /// <summary>Where the load above it begins.</summary>
    public const float High = Rows * 2 * Timber.StackRise;

    private const int Rows = 4;
    private const float Strap = .035f, Apart = .19f, Thick = .012f, LogRadius = .115f;

    private static readonly MeshRecipe Straps = new("Firewood Straps", 200, static () =>
    {
        var straps = new Shape();
        foreach (int side in FigureParts.Sides)
            straps.Add(Kit.Box(Strap, High + 2 * Thick, Timber.StackStep + 2 * (LogRadius + Thick), .02f, 1)
                .At(side * Apart, -Thick, -Timber.StackStep / 2).Paint(Palette.Red));
        return straps;
    });

    public static SceneObject Build()
    {
        var bundle = new SceneObject("Firewood") { Straps.Drawn() };
        for (int i = 0; i < Rows * 2; i++)
        {
            var (bark, marks) = i / 2 % 2 == 0 ? TreeKind.Birch.Wood : TreeKind.Pine.Wood;
            bundle.Add(new SceneObject("Log", new Vector3(0, Timber.StackRise * (i + 1), i % 2 == 0 ? 0 : -Timber.StackStep))
            {
                Timber.Billet.Drawn(bark, marks),
            });
        }

        return bundle;
    }
}

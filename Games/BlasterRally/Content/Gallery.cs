/*
 * Builds a stand, four hopping animals on top of it and a turning ball of mirrors above. Build
 * makes each object only as its caller enumerates, so going through the result twice makes a
 * second set.
 */
namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>At the far end animals cheer from a stand, below a ball of mirrors.</summary>
internal static class Gallery
{
    private const float High = .9f, Size = 2.5f, BallHigh = 5.2f, BallTurn = 25;

    /// <summary>Where the golden pins fly about nobody sits.</summary>
    private static readonly (float X, PetKind Kind)[] Guests =
        [(-3, Pets.Panda), (-1, Pets.Cat), (1, Pets.Penguin), (3, Pets.Fox)];

    private static readonly MeshRecipe Stand = new("Alley Stand", 400, static () => new Shape(
        Kit.Box(17, High, 2.2f, .06f, 1, 4).Paint(0x5B2A86, 0x7C3CB0), Kit.Box(17, .12f, .1f, .03f, 1, 4).At(0, High - .2f, -1.12f).TintA().Glow(1)))
    { Tint = Palette.Yellow };

    /// <summary>Its facets take turns in shining.</summary>
    private static readonly MeshRecipe Mirrors = new("Mirror Ball", 1400, static () => new Shape(
        Kit.Ball(.8f, 5).Paint(static (p, _) =>
        {
            // Both numbers go below zero, yet & 3 still gives 0..3 where % would not: across -1
            // and down 0 make -7, and -7 & 3 is 1. Facets side by side differ by 7, those above
            // each other by 5, so neighbours never share a colour.
            int across = (int)MathF.Floor(MathF.Atan2(p.X, p.Z) * 4), down = (int)MathF.Floor(p.Y * 6);
            return ((across * 7 + down * 5) & 3) switch { 0 => Palette.White, 1 => 0xB9A8F0, 2 => 0xFF9CCB, _ => 0x8FE3F7 };
        }).Gloss(.9f).Glow(.5f), Kit.Cylinder(.04f, 4, .01f, 6).At(0, .75f, 0).Paint(Palette.StoneLight)));

    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Stand") { Stand.Drawn() };
        foreach (var (x, kind) in Guests)
        {
            // Half a turn, less 3 degrees for each unit aside: 189 for the panda at -3, 171 for
            // the fox at 3.
            var guest = Pet.Create(kind);
            (guest.Transform.LocalPosition, guest.Transform.LocalAngles) = (new(x, High, 0), new(0, 180 - x * 3, 0));
            guest.Transform.LocalScale = new(Size);
            guest.Add(new ClipPlayer(PetClips.Hop) { PlaysAtOnce = true });
            yield return guest;
        }

        yield return new SceneObject("Mirror Ball", new Vector3(-.2f, BallHigh, 0)) { Mirrors.Drawn(), new Rotate { RotateSpeed = new(0, BallTurn, 0) } };
    }
}

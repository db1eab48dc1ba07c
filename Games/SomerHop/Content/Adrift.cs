namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Furniture around the other shore: whoever cheers there is seen among such things as he has crossed. Nobody lands on it.</summary>
internal static class Adrift
{
    private const float Sunk = -.12f;

    /// <summary>From the end of the way, as the picture shows it: to the right, and away from us.</summary>
    private static readonly (MeshRecipe Look, Rgba Colour, float Right, float Away, float Turn, float Size)[] Pieces =
    [
        (Home.Sofa, Palette.Red, 1.25f, 5.2f, 20, 1.3f), (Rooms.Armchair, Palette.Violet, 2.2f, 9f, -15, 1.5f),
    ];

    public static IEnumerable<SceneObject> Build(float end, bool isHot)
    {
        var heading = Angles3.ToRotation(0, HopScene.Heading, 0);
        foreach (var (look, colour, right, away, turn, size) in Pieces)
        {
            var place = new Vector3(end, Sunk, 0) + Vector3.Transform(new(right, 0, away), heading);
            yield return new SceneObject(look.Name, place, new(0, HopScene.Heading + turn, 0), size) { look.Drawn(colour), new Afloat() };
            for (int side = -1; side <= 1 && isHot; side += 2)
                yield return new SceneObject("Flame", place + Vector3.Transform(new(side * .95f, 0, -.35f), heading), new(0, HopScene.Heading, 0), 0)
                {
                    Embers.Flame.Airy(), new Flickering { Phase = away + side, Size = .9f },
                };
        }
    }
}

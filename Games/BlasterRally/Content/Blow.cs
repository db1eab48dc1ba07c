/*
 * Show puts a short-lived star in the active scene, turned once to the camera, and a tween
 * sequence swells, holds, shrinks and finally destroys it.
 */
namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The jagged star where a ball meets a pin.</summary>
internal static class Blow
{
    private const int Corners = 20;
    private const float Bay = .56f, Size = 1.1f, Least = .4f, Swells = .09f, Stays = .16f, Shrinks = .1f;

    /// <summary>In front of the pin's belly, below its face.</summary>
    private static readonly Vector3 Place = new(0, .85f, -.6f);

    private static readonly MeshRecipe Star = new("Blow", 240, static () => new Shape(
        Jagged(.62f).At(0, 0, .04f).Paint(Palette.Orange).Glow(.9f), Jagged(.44f).Paint(Palette.White).Glow(1)));

    public static void Show(Vector3 pin)
    {
        var star = new SceneObject("Blow", scale: Least) { Star.Airy() };
        (star.Transform.LocalPosition, star.Transform.LocalRotation) = (pin + Place, Angles3.Look(Stage.Current.Camera.Forward));
        Scenes.Active.Add(star);
        var place = star.Transform;
        // Shrinking starts at .09 + .16 = .25 seconds and ends at .35; without the last step each
        // hit would leave a star behind.
        Tweens.Sequence().Append(place.TweenScale(Size, Swells).Ease(Ease.OutBack))
            .Insert(Swells + Stays, place.TweenScale(.05f, Shrinks)).OnComplete(star.Destroy).For(place);
    }

    /// <summary>
    /// Corners alternate between full radius and .56 of it, giving ten points. Their number must
    /// stay even, or two equal corners would meet where the circle closes.
    /// </summary>
    private static Shape Jagged(float size) =>
        Kit.Lathe([(0, 0, 0), (size, 0, 0), (size, .02f, 0), (0, .02f, 0)], Corners,
            static angle => (int)MathF.Round(angle * Corners / MathF.Tau) % 2 == 0 ? 1 : Bay, 1).TurnX(90);
}

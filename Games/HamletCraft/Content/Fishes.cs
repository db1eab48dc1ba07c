/*
 * Makes the template of a fish, whose look is drawn softly at .55 opacity in a child of its own,
 * scaled apart from the moving parent.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shapes below the surface.</summary>
public static class Fishes
{
    public static readonly Template<Fish> Template = new(static () =>
    {
        var look = Hamlet.SunkFish.Drawn();
        (look.Pass, look.Opacity) = (DrawPass.Soft, .55f);
        return new("Fish") { new Fish(), new Swimming(), new SceneObject("Look", scale: .9f) { look } };
    });
}

/*
 * Tints a figure through a coat that it adds to the same object on creation, recolours on late
 * update and removes when it is itself destroyed.
 */
namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>Gives a figure the colour of the water, the more of it the deeper it is.</summary>
public sealed class Submerged : Component
{
    private const float FullDepth = 2, Most = .75f;

    public required float Surface { get; init; }
    public required Rgba Colour { get; init; }

    private readonly Coat coat = new();

    public static Submerged Below(float surface, CharacterVisuals look, Rgba colour)
    {
        var submerged = new Submerged { Surface = surface, Colour = colour };
        look.Object.Add(submerged);
        return submerged;
    }

    protected override void OnCreated() => Object.Add(coat);

    /// <summary>
    /// The depth share is clamped before scaling: 1 below the surface gives 0.375, 2 or more gives
    /// 0.75, above the water 0.
    /// </summary>
    protected override void OnLateUpdate() => coat.Cover = Colour.Fade(Math.Clamp((Surface - Transform.Position.Y) / FullDepth, 0, 1) * Most);

    protected override void OnDestroyed() => coat.Remove();
}

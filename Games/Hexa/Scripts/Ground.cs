/*
 * Tints the mesh each frame by the player's distance, from nearColor beside him to farColor at
 * fadeFactor and beyond.
 */
namespace Hexa;

using Quandrel.Runtime;

/// <summary>Land. It shines where the player is.</summary>
public sealed class Ground : Component
{
    public const string Tween = "TweenGround";

    public required ClipPlayer anim;
    public required MeshRenderer meshRend;

    private GameManager? gm;

    protected override void OnStarted() => gm = GameManager.Instance;

    protected override void OnUpdate()
    {
        if (gm == null || meshRend == null) return;
        // With a fadeFactor of zero or less there is nothing to divide by, so farColor holds.
        float away = gm.fadeFactor > 0 ? gm.DistanceFromPlayer(Transform.Position) / gm.fadeFactor : 1;
        meshRend.Colour = Rgba.Lerp(gm.nearColor, gm.farColor, Math.Clamp(away, 0, 1));
    }
}

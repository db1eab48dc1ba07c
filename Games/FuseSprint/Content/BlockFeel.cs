/*
 * Compares the block's health with the value last shown, in every frame, and turns a loss into a
 * short flash and squeeze that fade together.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shows what shots do to a block: it winces, pales and cracks.</summary>
internal sealed class BlockFeel : Component
{
    private const float Toughest = 40, FlashPerHit = .5f, PerSecond = 9, Wince = .07f;

    private static readonly Rgba Weak = 0xFF9479, Strong = 0xD93A45;

    public required Block Block { get; init; }
    public required MeshRenderer Look { get; init; }
    public required Transform Body { get; init; }
    public SceneObject? Cracks { get; init; }
    public bool KeepsColour { get; init; }

    private int shown;
    private float hurt;
    private Vector3 size;

    protected override void OnStarted()
    {
        size = Body.LocalScale;
        Paint();
    }

    protected override void OnUpdate()
    {
        // Any change repaints, but only a loss hurts; two hits in quick succession reach the limit
        // of 1.
        if (Block.health != shown)
        {
            if (Block.health < shown) hurt = MathF.Min(1, hurt + FlashPerHit);
            Paint();
        }
        else if (hurt == 0) return;

        // Set to 0 below .02, so that the early return above can spare resting blocks the work.
        hurt = hurt < .02f ? 0 : hurt.Nearing(0, PerSecond);
        Look.Material.Flash = hurt * .7f;
        // Reckoned from the size at the start, so it does not add up; at 1 the body is 1.07 wide
        // and .93 high.
        Body.LocalScale = size * new Vector3(1 + Wince * hurt, 1 - Wince * hurt, 1 + Wince * hurt);
    }

    private void Paint()
    {
        shown = Block.health;
        if (!KeepsColour) Look.Colour = Rgba.Lerp(Weak, Strong, shown / Toughest);
        // Cracks show from half downwards: of 5 points at 2, not at 3. Without the test for 0, an
        // unset block would be cracked.
        if (Cracks != null) Cracks.SetActive(Block.MaxHealth > 0 && shown * 2 <= Block.MaxHealth);
    }
}

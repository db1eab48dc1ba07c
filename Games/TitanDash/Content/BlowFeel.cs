/*
 * Shows a burst for each blow: FighterClips calls the Land methods from its punch and kick clips,
 * and they create TitanEffects.Blow where the limb is at that moment.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where a fist or a foot lands, stars fly.</summary>
internal sealed class BlowFeel : Component
{
    private const float KickSize = 0.9f;

    public required Transform RightFist { get; init; }
    public required Transform LeftFist { get; init; }
    public required Transform Foot { get; init; }

    public void LandRight() => Land(RightFist.Position, 1);

    public void LandLeft() => Land(LeftFist.Position, 1);

    public void LandKick() => Land(Foot.Position + new Vector3(0, 0, .4f), KickSize);

    /// <summary>
    /// Grows with the fighter: a kick at scale 2 gives .9 * 2 = 1.8 on all axes.
    /// </summary>
    private void Land(Vector3 place, float size) =>
        TitanEffects.Blow.Create(place, Quaternion.Identity).Transform.LocalScale = new(size * Transform.Scale.X);
}

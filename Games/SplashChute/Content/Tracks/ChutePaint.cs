/*
 * Gives each track its set of colours. A TrackPlan holds one paint, Orange unless it names
 * another, and hands it to the chute's meshes, while TrackBuilder takes Below for the hoops and
 * Rim and Base in turn for the pieces of a post.
 */
namespace Quandrel.SplashChute.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of a chute.</summary>
/// <param name="Light">Of every second piece at its rim; the others are a tone darker.</param>
public sealed record ChutePaint(Rgba Light, Rgba Base, Rgba Dark, Rgba Below, Rgba Rim, Rgba Stripe)
{
    /// <summary>
    /// Kept by a paint that sets no water of its own, as Orange does; Teal, Sky and Night replace
    /// both water colours in their initializers.
    /// </summary>
    public Rgba Water { get; init; } = 0x62DDF0;
    public Rgba WaterLight { get; init; } = 0xA4F3F3;

    public static readonly ChutePaint
        Orange = new(0xFFB98A, 0xFF9B66, 0xFB8550, 0xF2704A, Palette.White, Palette.SandLight),
        Pink = new(0xFFB6CF, 0xFF94B8, 0xF97FA8, 0xE0608F, Palette.White, 0xFFE3EC),
        Yellow = new(0xFFE08A, 0xFFCB52, 0xF9B93A, 0xE39A2A, Palette.White, 0xFFF6D8),
        Violet = new(0xCDB8FF, 0xB197FA, 0x9F82F0, 0x7C5FD6, Palette.White, 0xEDE4FF),
        Mint = new(0xB4F2DC, 0x84E2C4, 0x6AD3B2, 0x3FAE92, Palette.White, 0xE6FFF6),
        Teal = new(0x9AE6EE, 0x5FCBDD, 0x48B9CE, 0x2A93AE, 0xFFF3DC, 0xDDFBFF) { Water = 0x7FE6FF, WaterLight = 0xD2FBFF },
        Red = new(0xFF9C8C, 0xF97463, 0xEC6052, 0xC9444A, Palette.White, 0xFFE2C8),
        Sky = new(0xB0DCFF, 0x7FC0FA, 0x68AFF2, 0x4288D6, Palette.White, 0xE6F4FF) { Water = 0x9BEBFF, WaterLight = 0xE0FCFF },
        Cream = new(0xFFFBF0, 0xFFEFD2, 0xF8E0B8, 0xDDBE8C, Palette.Red, Palette.Red),
        Night = new(0x8FA0F5, 0x6E7EE4, 0x5D6CD6, 0x424FB2, Palette.YellowLight, 0xFFE27A) { Water = 0x6EF0F0, WaterLight = 0xC8FFF8 };
}

/*
 * Lays out the quay level: sea creatures and cargo on a boarded floor with the sea around it.
 * Build begins its Spread with a gift from the wardrobe, which none of the other tables here has,
 * then places the cargo by coordinates and sprinkles 218 loose pieces. Setting.Build gets boards,
 * light, boss and sea, and the cargo is appended to its result as one object.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Everything that ships have left on the quay, and somebody with eight arms who has smelled it.</summary>
internal static class Quay
{
    /// <summary>
    /// Boards are 1.2 apart but drawn 1.15 wide, so the rim colour shows through the gaps. Their
    /// number is rounded, which can put the floor's side up to .3 off the half width asked for.
    /// Four woods are taken in the order 0, 3, 2, 1.
    /// </summary>
    private static readonly MeshRecipe
        Boards = Floors.Planked("Quay Boards", Setting.Wide + 1, Setting.Deep + 1, 1.2f, [0xF0C48E, 0xE9B87E, 0xF4CE9C, 0xE4B074], 0xB87A48),
        Sea = Setting.Plain("Far Sea", 0x35B8E6, 0x55CBEF);

    /// <summary>
    /// Shared by all shells, whether in the patch, the row, the starters or the sprinkling, so that
    /// they look like one kind.
    /// </summary>
    private static readonly Rgba[] Shells = [0xFFC2D4, 0xFFE27A, 0xFFFFFF, 0xC6B2FF];

    public static IEnumerable<SceneObject> Build()
    {
        // The two shoals of fish mirror each other: x changes sign, and the swing goes from .5 to
        // -.5 with it. Change one without the other and they no longer match.
        var cargo = new Spread().Gift(Wardrobe.Blaze, -2.2f, -5.2f)
            .Patch(Seaside.Shell, new(0, -7.6f), 1.3f, 22, .95f, Shells).Row(Seaside.Shell, 10, new(-3.2f, -10.8f), new(3.2f, -10.8f), 1, Shells)
            .Wave(Garden.Fish, 22, new(-9.8f, -9.4f), new(-2.6f, -6.0f), .5f, 1.5f, 1, 0x6FB8F5, 0x8FE3D8)
            .Wave(Garden.Fish, 22, new(9.8f, -9.4f), new(2.6f, -6.0f), -.5f, 1.5f, 1, 0xFF9A5C, 0xFFD257)
            .Field(Seaside.Starfish, new(-7.6f, -5.0f), 6, 4, .72f, 1, 15, true, 0xFF8F5C, 0xFF7E9E, 0xFFD257)
            .Field(Seaside.Starfish, new(7.6f, -5.0f), 6, 4, .72f, 1, -15, true, 0xFF8F5C, 0xFF7E9E, 0xFFD257)
            .Pyramid(Gunnery.CannonBall, -2.7f, -3.6f, 4, .38f, .30f, 1, 0).Pyramid(Gunnery.CannonBall, 2.7f, -3.6f, 4, .38f, .30f, 1, 45)
            .Herd(Livestock.Crab, new(0, -1.2f), 1.9f, 10, 1, 2.4f, 0xF5533F, 0xFF8F33)
            .Pyramid(Harbour.Crate, -6.6f, -.6f, 3, .64f, .6f, 1, 10).Pyramid(Harbour.Crate, 6.6f, -.6f, 3, .64f, .6f, 1, -14)
            .Row(Harbour.Barrel, 6, new(-9.8f, 2.2f), new(-5.0f, 2.8f), 1.15f).Row(Harbour.Barrel, 6, new(9.8f, 2.2f), new(5.0f, 2.8f), 1.15f)
            .Tower(Seaside.Lifebuoy, -2.9f, 2.2f, 6, .2f, 1.1f).Tower(Seaside.Lifebuoy, 2.9f, 2.2f, 6, .2f, 1.1f)
            .Ring(Seaside.Buoy, new(0, 3.6f), 1.4f, 7, 1, 0, 0xF5533F, 0xFFC62E)
            .Row(Seaside.Rope, 4, new(-8.8f, 4.6f), new(-4.4f, 4.8f), 1.2f).Row(Seaside.Rope, 4, new(8.8f, 4.6f), new(4.4f, 4.8f), 1.2f)
            .Row(Outdoors.Surfboard, 4, new(-3.6f, 6.6f), new(3.6f, 6.6f), 1.1f, 0xFF7E9E, 0x6FD3D0, 0xFFD257, 0xB597F5)
            .Put(Harbour.Boat, -7.6f, 7.6f, 1.5f, 130, 0xF5533F).Put(Harbour.Boat, 7.6f, 7.6f, 1.5f, 230, 0x3FA9F5)
            .Put(Seaside.Anchor, -4.0f, 9.0f, 1.5f, 160).Put(Seaside.Anchor, 4.0f, 9.0f, 1.5f, 200)
            .Put(Nature.Palm, -9.6f, 11.0f, 1.05f).Put(Nature.Palm, 9.4f, 11.2f, 1.1f, 90).Put(Harbour.Lighthouse, -5.8f, 11.4f, 1.1f)
            .Put(Outdoors.SandCastle, 0, 10.2f, 1.7f, 180)
            .Starters(Seaside.Shell, Shells).Sprinkle(Harbour.Boat, 3, .9f, 0xFFC62E, 0x4FD1B0).Sprinkle(Harbour.Barrel, 14, 1.3f)
            .Sprinkle(Harbour.Crate, 14, 1.3f).Sprinkle(Seaside.Buoy, 10, 1, 0xF5533F, 0xFFC62E)
            .Sprinkle(Waves.Gull, 22, 1.2f).Sprinkle(Seaside.Shell, 110, .95f, Shells)
            .Sprinkle(Seaside.Starfish, 45, 1, 0xFF8F5C, 0xFF7E9E, 0xFFD257);
        // The kraken stands in Courses too, with 860 health and 36 seconds; both places must name
        // the same boss.
        return Setting.Build(Boards, new Mood
        {
            SunHeading = 0, SunAside = 50, SunHeight = 52, Clouding = 0, SkyTop = 0x45B4F7, SkyHorizon = 0xA8E6FF, SkyBottom = 0xD9F7FF,
            FogFrom = 60, FogTo = 150,
        }, Boss.Kraken, Setting.Below(Sea, 1.6f)).Append(cargo.Food);
    }
}

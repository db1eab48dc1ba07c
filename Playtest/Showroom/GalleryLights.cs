/*
 * Builds three alternative moods, each on an object of its own. Their order is the order along the
 * gallery, as GalleryWalk picks one by its index.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The light of our worlds: a sunny day, a warm room, high air.</summary>
internal static class GalleryLights
{
    public static SceneObject[] Build() =>
    [
        Light("Day", new Mood()),
        Light("Room", new Mood
        {
            SunAside = -30, SkyLight = new Vector3(1, .95f, .97f) * .58f, GroundLight = new Vector3(1.08f, .92f, .84f) * .52f, Clouding = 0,
            SkyTop = 0xFFC99A, SkyHorizon = 0xFFE0BE, SkyBottom = 0xFFEFD9,
        }),
        Light("High Air", new Mood
        {
            SunAside = 48, SunHeight = 56, SkyTop = 0x4DB5F5, SkyHorizon = 0x9BDDFB, SkyBottom = 0xE6F8FF,
            FogFrom = 30, FogTo = 60, FogMost = .9f, Clouding = 0,
        }),
    ];

    /// <summary>
    /// Starts inactive, so that no two moods compete before GalleryWalk switches on the one for its
    /// place.
    /// </summary>
    private static SceneObject Light(string name, Mood mood) => new(name, active: false) { mood };
}

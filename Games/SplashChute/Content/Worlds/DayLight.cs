/*
 * Sets the light of a world to an hour of the day: the component hands the stage's mood to its
 * chosen action on creation. An action writes over only the values it names, so the rest stay as
 * the world had them: Morning keeps both sky light and ground light, Night the height of the sun.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The hour at which a track is raced: changes the light of its world.</summary>
internal sealed class DayLight : Component
{
    public required Action<Mood> Hour { get; init; }

    public static readonly Action<Mood>
        Morning = static air =>
        {
            (air.SkyTop, air.SkyHorizon, air.SkyBottom) = (0x6CBDF5, 0xFFE6E0, 0xFFD9DC);
            (air.Sun, air.SunHeight) = (new Vector3(1.04f, .88f, .76f) * .7f, 34);
        },
        Evening = static air =>
        {
            (air.SkyTop, air.SkyHorizon, air.SkyBottom) = (0x6E7BE8, 0xFFC9A0, 0xFFAE93);
            (air.Sun, air.SunHeight) = (new Vector3(1.16f, .78f, .54f) * .76f, 26);
            // Blue leads here, about .64 against .57 red, while the sun is at its reddest: shade
            // looks cool beside warm light.
            air.SkyLight = new Vector3(.98f, .88f, 1.1f) * .58f;
        },
        Dusk = static air =>
        {
            (air.SkyTop, air.SkyHorizon, air.SkyBottom) = (0x4C4FC0, 0xE9A6E0, 0xF5B5C8);
            (air.Sun, air.SunHeight) = (new Vector3(1.02f, .78f, .92f) * .68f, 28);
            air.SkyLight = new Vector3(.94f, .86f, 1.2f) * .58f;
        },
        Night = static air =>
        {
            (air.SkyTop, air.SkyHorizon, air.SkyBottom) = (0x1F2A80, 0x5A74DA, 0x6C8CE8);
            (air.Sun, air.SkyLight, air.GroundLight) =
                (new Vector3(.78f, .86f, 1.1f) * .62f, new Vector3(.8f, .88f, 1.25f) * .55f, new Vector3(.9f, .9f, 1.15f) * .5f);
        };

    /// <summary>
    /// Changes the stage's own mood in place, so a stage must be current by then.
    /// </summary>
    protected override void OnCreated() => Hour(Stage.Current.Mood);
}

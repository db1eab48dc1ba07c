/*
 * Holds ready-made hours for battlefields, each a set of sunlight, sky, fog, water colours and
 * weather. Hour.Build turns one into scene objects: it calls Air, sets the heading of the sun, and
 * adds falling weather and lightning where the hour has them. The static fields are filled from
 * top to bottom, so Drop must stand above Rain, and Snow and Rain above Winter and Storm; moved
 * below, they would still be unset when read.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>No two battles of a war are fought at the same hour, nor in the same weather.</summary>
public static class Hours
{
    private static readonly MeshRecipe Drop = new("Raindrop", 50, static () => Kit.Box(.03f, 1, .03f, 0, 1).TintA().Glow(.6f));

    /// <summary>
    /// Without gravity, Speed times Life tells how far a particle gets: a flake about 2.3 × 4.2 =
    /// 9.7 units, a drop 17 × .6 = 10.2. Whoever changes one of the two has to change the other, or
    /// they end higher or lower. Life also sets how many are in the air: at 100 a second Winter
    /// keeps about 420 flakes, Storm at 420 a second about 250 drops.
    /// </summary>
    private static readonly ParticleStyle
        Snow = new()
        {
            Mesh = Timber.Snowflake, Glow = .7f, Size = .09f, SizeSpread = .5f, Speed = 2.3f, Spread = 22, Radius = 0, Gravity = 0, Life = 4.2f,
            LifeSpread = .1f,
        },
        Rain = new()
        {
            Mesh = Drop, Colours = [new(0xE4, 0xF4, 0xFF, 210)], Pass = DrawPass.Soft, Size = .8f, Speed = 17,
            SpeedSpread = .1f, Spread = 2, Radius = 0, Gravity = 0, Life = .6f, LifeSpread = .1f, Spin = 0,
        };

    /// <summary>
    /// Air is a function and not a finished Mood because Hour.Build writes the heading into what it
    /// gets; one shared Mood would carry the heading of one battlefield into the next. What an hour
    /// leaves out keeps the default of Hour: Morning names no water colours and so has the sea of
    /// Hour itself.
    /// </summary>
    public static readonly Hour
        Morning = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(1.05f, .94f, .74f) * .76f, SkyLight = new Vector3(.86f, .95f, 1.12f) * .58f, SunAside = 58, SunHeight = 46,
                SkyTop = 0x45B4F7, SkyHorizon = 0xCDEFFB, FogFrom = 42, FogTo = 80, FogMost = .6f,
            },
        },
        Sunset = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(1.10f, .94f, .76f) * .78f, SkyLight = new Vector3(.90f, .92f, 1.08f) * .58f, SunAside = -62, SunHeight = 34,
                SkyTop = 0xFFB9A0, SkyHorizon = 0xFFE0BC, FogFrom = 38, FogTo = 74, FogMost = .6f,
            },
            Shallow = 0xBDF0E2, Middle = 0x62C8E2, Deep = 0x5C94DC,
        },
        Winter = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(1.02f, .96f, .94f) * .66f, SkyLight = new Vector3(.84f, .94f, 1.20f) * .58f, SunAside = 50, SunHeight = 34,
                SkyTop = 0x9CC8EE, SkyHorizon = 0xE4F0FA, FogFrom = 34, FogTo = 66, FogMost = .7f,
            },
            Shallow = 0xD2F2F6, Middle = 0x7CC4E0, Deep = 0x4C94C8, Falling = Snow, PerSecond = 100, IsWhite = true,
        },
        Night = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(.74f, .86f, 1.24f) * .54f, SkyLight = new Vector3(.60f, .64f, 1.28f) * .46f,
                GroundLight = new Vector3(1.15f, .80f, .70f) * .40f, SunAside = 50, SunHeight = 46, SkyTop = 0x2A2C7C, SkyHorizon = 0x5A4BB8,
                SkyBottom = 0x3C3A9A, FogFrom = 40, FogTo = 76, FogMost = .7f,
            },
            Shallow = 0x48C8E0, Middle = 0x2A68C0, Deep = 0x243C94, IsDark = true,
        },
        Storm = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(.90f, .98f, 1.00f) * .52f, SkyLight = new Vector3(.80f, .96f, 1.04f) * .60f, SunAside = 40, SunHeight = 56,
                SkyTop = 0x5A7C90, SkyHorizon = 0x9CB8C0, FogFrom = 32, FogTo = 62, FogMost = .75f,
            },
            Shallow = 0x9CDCCB, Middle = 0x3C9C98, Deep = 0x2A7484, Falling = Rain, PerSecond = 420, HasLightning = true, IsDark = true,
        },
        BlueHour = new()
        {
            Air = static () => new()
            {
                Sun = new Vector3(1.06f, .94f, .96f) * .78f, SkyLight = new Vector3(.76f, .78f, 1.20f) * .56f,
                GroundLight = new Vector3(1.15f, .76f, .80f) * .38f, SunAside = 52, SunHeight = 44, SkyTop = 0x5B4FB8, SkyHorizon = 0x8A6BD0,
                SkyBottom = 0x3E57B8, Horizon = 1, FogFrom = 36, FogTo = 62, FogMost = .75f,
            },
            Shallow = 0x6CF6E6, Middle = 0x38AEE6, Deep = 0x3C8CE4,
        };
}

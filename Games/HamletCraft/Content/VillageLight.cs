/*
 * Watches the engine's level and, when it changes, copies one of four rows of light, sky and water
 * colours into Air and Water. HourOf picks the row by the remainder: villages 0 to 3 get one each,
 * and village 4 begins again with the first. MakingWay compares its own hour with the same number,
 * so the order of the rows also decides which neighbours appear in which light.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Gives each village its hour of the day.</summary>
public sealed class VillageLight : Component
{
    /// <summary>
    /// Colour and strength are kept apart and multiplied when applied: the first sun, (1, .91, .70)
    /// at .84, arrives as about (.84, .76, .59).
    /// </summary>
    private static readonly Hour[] Hours =
    [
        new(new(1, .91f, .70f), .84f, new(.97f, .96f, 1.12f), .56f, 40, 0xFFA890, 0xFFA890, 0x86A4FA, (0x56EBDD, 0x14BFEB, 0x2A88F2)),
        new(new(1, .70f, .38f), 1, new(.86f, .80f, 1.26f), .47f, 24, 0xFF9E7A, 0xFFB277, 0xC07CE8, (0x6FEBDA, 0x22BCE4, 0x4A7CF2)),
        new(new(1, .93f, .76f), .84f, new(.95f, .97f, 1.10f), .50f, 46, 0x2E9CF5, 0x5CC4FF, 0x2CC4E8, (0x52F0C8, 0x0CC8C8, 0x0A96D8)),
        new(new(1, .62f, .52f), .86f, new(.74f, .72f, 1.32f), .52f, 22, 0x8C7BE8, 0xFF8FB4, 0x8A5CE6, (0x86DDF2, 0x3F8CEC, 0x4A50D8)),
    ];

    /// <summary>
    /// No village from 0 up has this number, so the first update sets the light.
    /// </summary>
    private int _level = -1;

    public required HamletCraftEngine Engine { get; init; }
    public required Mood Air { get; init; }
    public required Water Water { get; init; }

    /// <summary>Morning, sunset, noon or dusk, one after another.</summary>
    public static int HourOf(int village) => village % Hours.Length;

    protected override void OnUpdate()
    {
        if (_level == Engine.LevelIndex) return;
        _level = Engine.LevelIndex;
        // The level must not be negative here, as its remainder would then lie outside the array.
        var hour = Hours[HourOf(_level)];
        (Air.Sun, Air.SunAside, Air.SunHeight) = (hour.Sun * hour.Strength, 70, hour.Height);
        (Air.SkyLight, Air.GroundLight) = (hour.Sky * hour.SkyStrength, new Vector3(1.12f, .86f, .92f) * .42f);
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom, Air.Horizon) = (hour.Top, hour.Horizon, hour.Bottom, 1);
        Air.FogMost = .92f;
        (Water.Shallow, Water.Middle, Water.Deep) = hour.Water;
    }

    /// <param name="Height">Of the sun.</param>
    private readonly record struct Hour(
        Vector3 Sun, float Strength, Vector3 Sky, float SkyStrength, float Height, Rgba Top, Rgba Horizon, Rgba Bottom, (Rgba, Rgba, Rgba) Water);
}

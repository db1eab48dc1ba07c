namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Gives each village its hour of the day.</summary>
public sealed class VillageLight : Component
{
    private static readonly Hour[] Hours =
    [
        new(new(1, .91f, .70f), .84f, new(.97f, .96f, 1.12f), .56f, 40, 0xBFEFFF, 0xFFDCC4, 0xCFF5EE, (0x9CF4E2, 0x4CD2E6, 0x35A9EE)),
        new(new(1, .70f, .38f), 1, new(.86f, .80f, 1.26f), .47f, 24, 0xFF9E7A, 0xFFBE8A, 0xF5A6D2, (0x83F0DA, 0x35C2E0, 0x5A8CF2)),
        new(new(1, .93f, .76f), .88f, new(.95f, .97f, 1.10f), .58f, 46, 0xFFF4D2, 0xFFF4D2, 0xE6FBE0, (0xD8FBDA, 0x86E8C6, 0x3FC6B8)),
        new(new(1, .62f, .52f), .86f, new(.74f, .72f, 1.32f), .52f, 22, 0x8C7BE8, 0xF7A8C4, 0xC99BEA, (0xA8E6F2, 0x5FA6EA, 0x5C6FE0)),
    ];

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

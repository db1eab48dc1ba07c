namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Where the arrow at the player's feet starts: it lies on top of whatever is before him, or nobody would see it who has dug himself into the sand.
/// </summary>
public sealed class ArrowGround : Component
{
    /// <summary>How far before him it lies, and how far it is from its middle to either end.</summary>
    public const float Away = 1.05f, Half = .5f;

    private const float PerSecond = 12;

    private float rise;
    private Vector3? middle;

    public required Transform Player { get; init; }
    public required Vantage Vantage { get; init; }

    /// <summary>Where it leads, if it leads anywhere.</summary>
    public Func<Vector3?> Place { get; set; } = static () => null;

    /// <summary>Whether somebody as large as this would hide it.</summary>
    public bool Covers(Vector3 at, float half) => middle is { } arrow && ((arrow - at) with { Y = 0 }).Length() < Half + half;

    protected override void OnLateUpdate()
    {
        var from = Player.Position;
        float high = from.Y;
        middle = null;
        if (Place() is { } place && !SandboxScene.HasRoomForArrow(place))
        {
            var way = ((place - from) with { Y = 0 }).Direction();
            middle = from + way * Away;
            for (int end = -1; end <= 1; end++) high = MathF.Max(high, Vantage.HeightAt(from + way * (Away + end * Half)) ?? 0);
        }

        rise = rise.Nearing(high - from.Y, PerSecond);
        Transform.Position = from + new Vector3(0, rise, 0);
    }
}

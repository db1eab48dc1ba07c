namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Stands behind the eater's shoulder. A giant looks like one, but never covers his boss, and a dwarf is seen: beyond certain sizes the whole
/// arena grows and shrinks with him, only a little less.
/// </summary>
internal sealed class FightView : Component
{
    public const float Heading = 8;

    private const float Near = 19.5f, PerSize = 3.2f;

    /// <summary>Between these sizes the arena stays as it is. Beyond them the eater keeps only this power of his advantage, or of his want.</summary>
    private const float Small = 2.3f, Large = 2.3f, Want = .12f, Power = .35f;

    public required Transform Eater { get; init; }

    /// <summary>How large an arena has to be for an eater of this size.</summary>
    public static float ArenaFor(float size) => MathF.Pow(size / Math.Clamp(size, Small, Large), 1 - (size < Small ? Want : Power));

    public static Vector3 PlaceFor(float size)
    {
        float arena = ArenaFor(size), shown = size / arena, distance = Near + MathF.Max(shown - Large, 0) * PerSize;
        var aim = new Vector3(1.25f + shown * .12f, 2.1f + shown * .25f, 4.0f);
        return (aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(22, Heading, 0)) * distance) * arena;
    }

    protected override void OnLateUpdate() => Transform.LocalPosition = PlaceFor(Eater.LocalScale.X);
}

namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.MunchSwell.UI;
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

    /// <summary>When it is over, both are to be seen between the words and the keys: from so many times as far.</summary>
    private const float Farther = 1.3f, PerSecond = 2.6f, Every = .2f;

    private float over, next;
    private bool isOver;

    public required Transform Eater { get; init; }

    /// <summary>Moves as the picture shall: by an arena that is as large as it was made.</summary>
    public required Transform Jolt { get; init; }

    /// <summary>How large an arena has to be for an eater of this size.</summary>
    public static float ArenaFor(float size) => MathF.Pow(size / Math.Clamp(size, Small, Large), 1 - (size < Small ? Want : Power));

    /// <param name="over">0 while they fight, 1 when it is told how it has ended.</param>
    public static Vector3 PlaceFor(float size, float over = 0)
    {
        float arena = ArenaFor(size), shown = size / arena, distance = Near + MathF.Max(shown - Large, 0) * PerSize;
        var aim = new Vector3(1.25f + shown * .12f, 2.1f + shown * .25f, 4.0f);
        distance *= float.Lerp(1, Farther, over);
        return (aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(22, Heading, 0)) * distance) * arena;
    }

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next) (next, isOver) = (Clock.Time + Every, Scenes.Find<MunchSwellLevelCompleteUiRoot>() != null);
        over = over.Nearing(isOver ? 1 : 0, PerSecond);
        float size = Eater.LocalScale.X;
        Transform.LocalPosition = PlaceFor(size, over) + Jolt.LocalPosition * ArenaFor(size);
    }
}

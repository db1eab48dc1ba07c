/*
 * Gathers the active children each frame, works out from the lowest up how high each must be to
 * clear its neighbours, and eases its card there. Only the card, a count's first child, is moved,
 * so the places read next frame are unaffected.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Raises counts that would lie on those of nearer things, so that all can be read.</summary>
internal sealed class CountsApart : Component
{
    private const float Pace = 9;

    private readonly List<(Vector2 Place, RectTransform Card)> counts = [];

    /// <summary>What one of them takes.</summary>
    public required Vector2 Room { get; init; }

    protected override void OnUpdate()
    {
        counts.Clear();
        foreach (var count in Object.Children)
        {
            if (!count.IsActive) continue;
            var at = count.Transform.LocalPosition;
            counts.Add((new(at.X, at.Y), (RectTransform)count.Children[0].Transform));
        }

        // Lowest first, so that each count is held against heights already settled.
        counts.Sort(static (a, b) => a.Place.Y.CompareTo(b.Place.Y));
        for (int i = 0; i < counts.Count; i++)
        {
            var (place, card) = counts[i];
            float high = place.Y;
            // With Room.Y 40, counts in one column at 0, 10 and 20 end at 0, 40 and 80.
            for (int below = 0; below < i; below++)
                if (MathF.Abs(counts[below].Place.X - place.X) < Room.X) high = MathF.Max(high, counts[below].Place.Y + Room.Y);
            // Keeps the raised height for those further up.
            counts[i] = (place with { Y = high }, card);
            card.AnchoredPosition = card.AnchoredPosition.Nearing(new(0, high - place.Y), Pace);
        }
    }
}

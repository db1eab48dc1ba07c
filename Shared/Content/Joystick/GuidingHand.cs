namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Pulls an element from its place to one side, then to the other, over and over: what the player should do.</summary>
public sealed class GuidingHand : Component
{
    private const float Period = 2.4f, Lift = 0.35f;

    public required float Reach { get; init; }

    /// <summary>Only to the sides, without the little arc.</summary>
    public bool IsLevel { get; init; }

    private Vector2 place;
    private float time;

    protected override void OnCreated() => place = ((RectTransform)Transform).AnchoredPosition;

    protected override void OnUpdate()
    {
        time += Clock.Delta;
        float angle = time / Period % 1 * MathF.Tau, way = MathF.Sin(angle);
        way *= 1.35f - 0.35f * way * way;       // rests a little at both ends
        ((RectTransform)Transform).AnchoredPosition = place + Reach * new Vector2(way, IsLevel ? 0 : Lift * way * way);
    }
}

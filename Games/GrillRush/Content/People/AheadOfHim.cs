namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Lets the guiding arrow lie well before the player's feet, but in the picture, and never beyond the place that it leads to.</summary>
internal sealed class AheadOfHim : Component
{
    private const float PerSecond = 10, Farthest = 2.9f, Nearest = 1, Step = .3f, Tip = .35f, BeforeGoal = .9f;

    private float at = Farthest;

    public required WaypointGuideCompass Compass { get; init; }

    protected override void OnLateUpdate()
    {
        var needle = Transform.Parent!;
        float wanted = Compass.Goal is { } goal ? MathF.Min(Farthest, Vector3.Distance(needle.Position, goal) - BeforeGoal) : Farthest;
        while (wanted > Nearest && !WayOut.IsSeen(needle.ToWorld(new(0, 0, wanted + Tip)))) wanted -= Step;
        at = at.Nearing(MathF.Max(wanted, Nearest), PerSecond);
        Transform.LocalPosition = new(0, 0, at);
    }
}

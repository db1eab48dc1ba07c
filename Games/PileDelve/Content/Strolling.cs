namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Lets the friend walk exactly as fast as the ground turns away below, on the side from which it comes.</summary>
public sealed class Strolling : Component
{
    private bool isMirrored;

    public required Stack Tower { get; init; }

    /// <summary>Of the walk's own pace, for each degree that the tower turns in a second.</summary>
    public required float PacePerDegree { get; init; }

    protected override void OnUpdate()
    {
        float speed = Tower._defaultRotateSpeed;
        Get<Animator>()!.Set("Pace", MathF.Abs(speed) * PacePerDegree);
        if (speed < 0 == isMirrored) return;
        isMirrored = !isMirrored;
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = -place.X };
        Transform.LocalAngles = -Transform.LocalAngles;
    }
}

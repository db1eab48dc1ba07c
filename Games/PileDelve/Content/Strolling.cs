namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Lets the friend walk exactly as fast as the ground turns away below.</summary>
public sealed class Strolling : Component
{
    public required Stack Tower { get; init; }

    /// <summary>Of the walk's own pace, for each degree that the tower turns in a second.</summary>
    public required float PacePerDegree { get; init; }

    protected override void OnUpdate() => Get<Animator>()!.Set("Pace", Tower._defaultRotateSpeed * PacePerDegree);
}

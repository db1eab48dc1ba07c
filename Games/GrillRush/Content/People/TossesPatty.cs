namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has nothing to carry and stands about in a kitchen tosses a patty in his pan, unless it would hide somebody's face.</summary>
internal sealed class TossesPatty : Component
{
    private const float Waits = .25f, Standing = .05f, PerSecond = 10, Gone = .02f;

    /// <summary>On the side of the pan: so far from him, and beyond him, somebody's face would be behind it.</summary>
    private const float Reach = 1.6f, Beyond = 2;

    private FryingPan pan = null!;
    private float standsFor, shown;

    public required SceneObject Figure { get; init; }

    public required Body Walker { get; init; }

    public required Animator Moves { get; init; }

    /// <summary>What lies in his arms hangs on it.</summary>
    public required SceneObject Load { get; init; }

    protected override void OnCreated() => pan = new(Figure, 1);

    protected override void OnLateUpdate()
    {
        bool isFree = (Walker.Velocity with { Y = 0 }).Length() < Standing && Load.Children.Count == 0 && Moves.StateOf() == "Idle"
            && !IsBeforeSomebody();
        standsFor = isFree ? standsFor + Clock.Delta : 0;
        shown = shown.Nearing(standsFor > Waits ? 1 : 0, PerSecond);
        pan.Toss(shown > Gone ? shown : 0);
    }

    private bool IsBeforeSomebody()
    {
        var (right, deep) = GivesView.Picture;
        foreach (var somebody in Bystander.Everybody)
        {
            var way = somebody.Transform.Position - Walker.Transform.Position;
            if (Vector3.Dot(way, right) is > -Reach and < 0 && Vector3.Dot(way, deep) is > 0 and < Beyond) return true;
        }

        return false;
    }
}

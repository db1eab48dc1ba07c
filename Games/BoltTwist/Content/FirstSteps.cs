namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Points at a screw and then at a hole, until the first plank hangs loose.</summary>
internal sealed class FirstSteps : Component
{
    private const float TapsPerSecond = 1.2f, Press = .12f;

    /// <summary>The fingertip lies at the edge: what it shows stays in sight.</summary>
    private static readonly Vector3 Beside = new(.24f, -.24f, 0);

    public required BoltTwistEngine Engine { get; init; }
    public required SceneObject Hand { get; init; }

    protected override void OnLateUpdate()
    {
        var target = Engine.SelectedScrew == null ? (Component?)Engine.Screws[0] : Engine.Holes.FirstOrDefault(static hole => hole.MyScrew == null);
        bool isNeeded = target != null && Engine.Holes.All(static hole => hole.MyPlank == null || hole.MyPlank.HeldBy > 1);
        Hand.SetActive(isNeeded);
        if (!isNeeded) return;
        var place = (RectTransform)Hand.Transform;
        place.PlaceOver(target!.Transform.Position + Beside);
        place.LocalScale = new(1 - Press * MathF.Max(0, MathF.Sin(Clock.Time * TapsPerSecond * MathF.Tau)));
    }
}

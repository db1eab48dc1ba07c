namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands at the pool and looks after the player: up to the mouth of the chute, and down to where he dives in.</summary>
internal sealed class PoolCamera : Component
{
    private const float Soft = 5, Above = 1.5f;

    private static readonly Vector3 Mouth = new(0, 8, -12);

    private Vector3 seen = Mouth;

    public required Slider Racer { get; init; }

    protected override void OnLateUpdate()
    {
        var racer = Racer.CharacterWorldPosition;
        var goal = Racer.IsFinishing ? racer with { Y = MathF.Max(racer.Y, 0) + Above } : Mouth;
        seen = seen.Nearing(goal, Soft);
        Transform.Rotation = Angles3.Look(seen - Transform.Position);
    }
}

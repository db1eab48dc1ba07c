/*
 * Once the winner is finishing, pushes other finishing racers sideways out of the camera's view of
 * him, a little in each late update.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>In the pool the others swim aside, so that nobody covers the player on his podium.</summary>
internal sealed class SwimsAside : Component
{
    private const float Room = 2.6f, Behind = 1.8f, PerSecond = 3;

    private List<Slider> others = [];

    public required Slider Winner { get; init; }

    /// <summary>
    /// Gathered once, so a racer who is added later is not moved.
    /// </summary>
    protected override void OnStarted() => others = Scenes.FindAll<Slider>().FindAll(racer => racer != Winner);

    protected override void OnLateUpdate()
    {
        if (!Winner.IsFinishing) return;
        var here = Winner.CharacterWorldPosition;
        var toUs = Vector3.Normalize((Stage.Current.Camera.Position - here) with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, toUs);
        foreach (var other in others)
        {
            if (!other.IsFinishing) continue;
            var apart = other.CharacterWorldPosition - here;
            float beside = Vector3.Dot(apart, aside);
            // Whoever is more than 1.8 behind the winner, or already 2.6 to his side, stays.
            // Others leave by the nearer side: -1 heads for -2.6, and 0 for 2.6.
            if (Vector3.Dot(apart, toUs) < -Behind || MathF.Abs(beside) >= Room) continue;
            float goal = beside < 0 ? -Room : Room;
            other._character.Position += aside * (beside.Nearing(goal, PerSecond) - beside);
        }
    }
}

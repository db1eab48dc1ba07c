namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps the front in the middle of the picture: when the fight has moved to the enemy's gate, we go there, and the captain comes along; when his own
/// castle is besieged, we step back to see it whole.
/// </summary>
internal sealed class FrontView : Component
{
    private const float Forward = 2.9f, Backward = -1.3f, PerSecond = 1.6f, Longest = 2.2f;

    /// <summary>From here on somebody attacks; nearer to the player's gate than this a foe besieges it.</summary>
    private const float Midway = .6f, Besieged = -2.4f;

    private const int Several = 2;
    private const float HopHeight = 2.2f, HopSeconds = .6f;

    /// <summary>Beside the lane, from his tower: where the captain follows the attack from.</summary>
    private static readonly Vector3 Below = new(-.4f, 0, 5);

    private Vector3 start;
    private float shift, goal, since;

    public required SquadDropEngine Engine { get; init; }
    public required Transform Shot { get; init; }

    /// <summary>Of the tower on which the captain stands.</summary>
    public required float Height { get; init; }

    protected override void OnStarted() => start = Shot.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (!Engine.GameActive) return;
        if (Clock.Time > since + Longest && Wanted() is var wanted && wanted != goal) Go(wanted);
        shift = shift.Nearing(goal, PerSecond);
        Shot.LocalPosition = start + new Vector3(0, 0, shift);
    }

    private float Wanted()
    {
        int attackers = 0;
        float nearest = Field.EnemyGate;
        foreach (var unit in Engine.Units)
        {
            if (unit.IsRooted) continue;
            float place = unit.Transform.Position.Z;
            if (!unit.PlayerTeam) nearest = MathF.Min(nearest, place);
            else if (place > Midway) attackers++;
        }

        return nearest < Besieged ? Backward : attackers >= Several && nearest > -Midway ? Forward : 0;
    }

    private void Go(float wanted)
    {
        if (wanted > 0 != goal > 0) Transform.TweenJump(wanted > 0 ? Below with { Y = -Height } : default, HopHeight, HopSeconds);
        (goal, since) = (wanted, Clock.Time);
    }
}

namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Follows the fight: near the enemy's castle while the captain is out with his people, from above both castles while foes come, and a step back
/// when the player's is besieged, to see it whole.
/// </summary>
internal sealed class FrontView : Component
{
    private const float Backward = -1.1f, PerSecond = 1.6f, Longest = 2.2f;

    /// <summary>Nearer to the player's gate than this a foe besieges it.</summary>
    private const float Besieged = -2.4f;

    /// <summary>
    /// Where we go while the captain is out: lower and nearer, so that the fight before the enemy's castle fills the middle, and those who leave the
    /// player's gate still show their faces above the cards.
    /// </summary>
    private static readonly Vector3 Near = new(1.65f, 7.75f, -13.75f);
    private static readonly Quaternion NearTurn = Angles3.ToRotation(25, -6, 0);
    private const float NearerPerSecond = 1.7f;

    private Vector3 start;
    private Quaternion first;
    private float shift, goal, since, share;

    public required SquadDropEngine Engine { get; init; }
    public required Transform Shot { get; init; }
    public required Captain Captain { get; init; }

    protected override void OnStarted() => (start, first) = (Shot.LocalPosition, Shot.LocalRotation);

    protected override void OnLateUpdate()
    {
        if (!Engine.GameActive) return;
        if (Clock.Time > since + Longest && Wanted() is var wanted && wanted != goal) (goal, since) = (wanted, Clock.Time);
        shift = shift.Nearing(goal, PerSecond);
        share = share.Nearing(Captain.IsOut ? 1 : 0, NearerPerSecond);
        Shot.LocalPosition = Vector3.Lerp(start + new Vector3(0, 0, shift), Near, share);
        Shot.LocalRotation = Quaternion.Slerp(first, NearTurn, share);
    }

    private float Wanted()
    {
        foreach (var unit in Engine.Units)
            if (!unit.PlayerTeam && !unit.IsRooted && unit.Transform.Position.Z < Besieged) return Backward;
        return 0;
    }
}

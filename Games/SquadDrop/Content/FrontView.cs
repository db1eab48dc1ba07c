namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Both castles are in the picture as long as both can be struck. While the captain is out with his people we come nearer to them and to the enemy's
/// castle; when the player's is besieged, we step back to see it whole.
/// </summary>
internal sealed class FrontView : Component
{
    private const float Backward = -1.1f, PerSecond = 1.6f, Longest = 2.2f;

    /// <summary>Nearer to the player's gate than this a foe besieges it.</summary>
    private const float Besieged = -2.4f;

    /// <summary>
    /// As high as the enemy's keep, whose top keeps its place in the picture, and so far to the right that nobody is cut there. And the share of the
    /// way to it that we come nearer.
    /// </summary>
    private static readonly Vector3 Fixed = new(3.5f, 2.8f, Field.EnemyGate + 1);
    private const float Nearer = .1f;

    private Vector3 start;
    private float shift, goal, since, share;

    public required SquadDropEngine Engine { get; init; }
    public required Transform Shot { get; init; }
    public required Captain Captain { get; init; }

    protected override void OnStarted() => start = Shot.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (!Engine.GameActive) return;
        if (Clock.Time > since + Longest && Wanted() is var wanted && wanted != goal) (goal, since) = (wanted, Clock.Time);
        shift = shift.Nearing(goal, PerSecond);
        share = share.Nearing(Captain.IsOut ? Nearer : 0, PerSecond);
        Shot.LocalPosition = Vector3.Lerp(start + new Vector3(0, 0, shift), Fixed, share);
    }

    private float Wanted()
    {
        foreach (var unit in Engine.Units)
            if (!unit.PlayerTeam && !unit.IsRooted && unit.Transform.Position.Z < Besieged) return Backward;
        return 0;
    }
}

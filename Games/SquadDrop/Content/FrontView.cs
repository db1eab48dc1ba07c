namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Both castles are in the picture during the whole battle. When the player's is besieged, we step back to see it whole.</summary>
internal sealed class FrontView : Component
{
    private const float Backward = -1.1f, PerSecond = 1.6f, Longest = 2.2f;

    /// <summary>Nearer to the player's gate than this a foe besieges it.</summary>
    private const float Besieged = -2.4f;

    private Vector3 start;
    private float shift, goal, since;

    public required SquadDropEngine Engine { get; init; }
    public required Transform Shot { get; init; }

    protected override void OnStarted() => start = Shot.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (!Engine.GameActive) return;
        if (Clock.Time > since + Longest && Wanted() is var wanted && wanted != goal) (goal, since) = (wanted, Clock.Time);
        shift = shift.Nearing(goal, PerSecond);
        Shot.LocalPosition = start + new Vector3(0, 0, shift);
    }

    private float Wanted()
    {
        foreach (var unit in Engine.Units)
            if (!unit.PlayerTeam && !unit.IsRooted && unit.Transform.Position.Z < Besieged) return Backward;
        return 0;
    }
}

namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>
/// People go ashore as their raft comes in. Whoever lay there already when he sank the last enemy, or took the last one aboard, is told so.
/// </summary>
internal sealed class Berthing
{
    /// <summary>By then all would have gone ashore.</summary>
    private const float Patience = 2;

    private float since;

    /// <summary>There are enough people aboard.</summary>
    public static bool IsCalledHome
    {
        get
        {
            var home = Scenes.Find<HomeIsland>();
            return home != null && home._waypointGuideTarget.IsActive.CurrentValue;
        }
    }

    public string Advise()
    {
        if (!IsWaiting()) since = Clock.Time;
        return Clock.Time - since > Patience ? "Sail out a little, and in again!" : "";
    }

    private static bool IsWaiting()
    {
        if (!IsCalledHome || Scenes.Find<HomeIsland>()!.Object.Require<Welcoming>().HasLanded) return false;
        var raft = Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);
        return raft != null && raft.IsInHomeIslandZone.CurrentValue && !raft.CurrentPrimaryTargetsOfAllCannons.Any();
    }
}

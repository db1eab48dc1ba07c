namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Tells a player whose last cannon has been shot away what makes another one, if somebody there still has some.</summary>
internal sealed class Disarmed
{
    private const float Every = .5f, Said = 7;

    private float next, since;
    private string advice = "";

    public string Advise()
    {
        if (Clock.Time < next) return advice;
        next = Clock.Time + Every;
        bool isThreatened = false, isDisarmed = false;
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (raft.IsPlayerRaft) isDisarmed = raft.CannonCount == 0 && raft.CurrentSize > 0;
            else isThreatened |= raft.CannonCount > 0;
        if (!isThreatened || !isDisarmed) since = Clock.Time;
        return advice = Clock.Time - since is > 0 and < Said ? "Metal makes a new cannon!" : "";
    }
}

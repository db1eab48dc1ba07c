namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Tells a player whose last cannon has been shot away what makes another one, as long as somebody there still has some.</summary>
internal sealed class Disarmed
{
    private const float Every = .5f;

    private float next;
    private string advice = "";

    public string Advise()
    {
        if (Clock.Time < next) return advice;
        next = Clock.Time + Every;
        bool isThreatened = false, isDisarmed = false;
        foreach (var raft in Scenes.FindAll<RaftBehaviour>())
            if (raft.IsPlayerRaft) isDisarmed = raft.CannonCount == 0 && raft.CurrentSize > 0;
            else isThreatened |= raft.CannonCount > 0;
        return advice = isThreatened && isDisarmed ? "Metal makes a new cannon!" : "";
    }
}

namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>A race is one as long as nobody is far ahead: a rival with as many steps as the player dawdles, one who is far behind hurries.</summary>
public sealed class KeepsPace : Component
{
    private const float Dawdles = .6f, Hurries = 1.2f;

    private WalkAgent agent = null!;

    /// <summary>By who builds them.</summary>
    private Dictionary<int, List<BuildSlot>> steps = [];

    public required float Pace { get; init; }
    public required BrickDerbyCharacter Player { get; init; }

    protected override void OnStarted() => (agent, steps) = (Object.Require<WalkAgent>(),
        Scenes.FindAll<BuildZone>().ToDictionary(static zone => zone.IdIndex, static zone => zone.Object.GetAllInChildren<BuildSlot>()));

    protected override void OnUpdate()
    {
        int lead = CountSteps(Object.Require<BrickDerbyCharacter>()._idIndex) - CountSteps(Player._idIndex);
        agent.Speed = Pace * (lead > -1 ? Dawdles : lead < -3 ? Hurries : 1);
    }

    private int CountSteps(int id)
    {
        int count = 0;
        foreach (var slot in steps[id])
            if (slot.IsBuilt) count++;
        return count;
    }
}

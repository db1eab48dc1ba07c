namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>
/// A race is one as long as one sees the others: a rival hurries once he falls behind the player, and takes his time ahead of him, all the more when
/// he has hardly more pins left: those that he has not touched yet stand firmer then.
/// </summary>
public sealed class KeepsUp : Component
{
    private const float Ahead = .8f, Hurry = 3, Ease = .35f, Slowest = .5f, Fastest = 11, Leading = .3f;

    /// <summary>Nobody waits longer than so for a player who does nothing.</summary>
    private const float Patience = 6;

    /// <summary>So many pins behind the player he is content.</summary>
    private const int Margin = 3;

    /// <summary>Until the player has so few pins left the others keep up with him, or one would race alone.</summary>
    private const int Last = 6;

    private const int Firm = 2;

    private WalkAgent agent = null!;
    private List<ShootZone> zones = [];

    /// <summary>The player's pins, and how long it has been since the last one fell.</summary>
    private int before;
    private float idle;

    /// <summary>Beside the player.</summary>
    public required float Pace { get; init; }

    public required int Lane { get; init; }

    protected override void OnStarted() => (agent, zones) = (Object.Require<WalkAgent>(), Scenes.FindAll<ShootZone>());

    protected override void OnUpdate()
    {
        if (!PlayerController.Exists(out var player)) return;
        float behind = player.Transform.Position.Z + Ahead - Transform.Position.Z;
        int left = CountPins(Lanes.Own);
        if (left != before) (before, idle) = (left, 0);
        bool leads = (idle += Clock.Delta) < Patience && CountPins(Lane) < left + (left > Last ? 0 : Margin);
        float pace = leads ? Pace * Leading : Pace;
        foreach (var zone in zones)
            if (zone.IdIndex == Lane) Brace(zone, leads);
        agent.Speed = behind > 0 ? MathF.Min(pace + behind * Hurry, Fastest) : pace * MathF.Max(1 + behind * Ease, Slowest);
    }

    private static void Brace(ShootZone zone, bool isFirm)
    {
        foreach (var pin in zone.Targets)
            if (pin.HitBy == null) pin.Health = isFirm ? Firm : 1;
    }

    private int CountPins(int lane)
    {
        int count = 0;
        foreach (var zone in zones)
            if (zone.IdIndex == lane) count += zone.Targets.Count;
        return count;
    }
}

namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Gingerbread people can't help looking: whoever is far from the eater comes as near as he dares, on the side from which one sees his face.
/// </summary>
internal sealed class Gawking : Component
{
    private const float LookSeconds = .9f, Curious = 3.2f, Daring = .8f, Behind = .35f;

    private float next;

    public required SlicerNPC Citizen { get; init; }

    protected override void OnStarted() => next = Clock.Time + Dice.Value * LookSeconds;

    protected override void OnUpdate()
    {
        if (Clock.Time < next || Citizen._disabled) return;
        next = Clock.Time + LookSeconds;
        var way = (Transform.Position - Citizen.player.Position) with { Y = 0 };
        if (way.Length() < Citizen.avoidDistance + Curious) return;
        way = Vector3.Normalize(way);
        way = Vector3.Normalize(way with { Z = MathF.Max(way.Z, Behind) });
        Citizen.agent.Destination = Citizen.player.Position with { Y = Transform.Position.Y } + way * (Citizen.avoidDistance + Daring);
    }
}

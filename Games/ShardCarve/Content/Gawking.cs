namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Gingerbread people can't help looking: each has a place of his own in the crowd beyond the eater, as near as he dares, where we see his face. It
/// goes along with the eater, and they hurry after it; whoever flees has to do so on his own short legs.
/// </summary>
internal sealed class Gawking : Component
{
    private const float LookSeconds = .45f, Daring = .45f, Row = 1.25f, HalfWide = 1.75f, There = .7f, Hurry = 2.2f;
    private const int Abreast = 3, Rows = 4;

    /// <summary>So far from the middle of the cake nobody stands.</summary>
    private const float Farthest = Pastry.Radius - 2;

    private float next, pace;

    public required SlicerNPC Citizen { get; init; }

    /// <summary>Whose place is whose.</summary>
    public required int Number { get; init; }

    protected override void OnStarted() => (next, pace) = (Clock.Time + Dice.Value * LookSeconds, Citizen.agent.Speed);

    protected override void OnUpdate()
    {
        if (Clock.Time < next || Citizen._disabled) return;
        next = Clock.Time + LookSeconds;
        Vector3 eater = Citizen.player.Position, place = Transform.Position;
        bool flees = Vector3.Distance(place, eater) < Citizen.avoidDistance;
        var seat = FindSeat(eater) with { Y = place.Y };
        bool isThere = Vector3.Distance(place, seat) < There;
        Citizen.agent.Speed = flees || isThere ? pace : pace * Hurry;
        if (!flees && !isThere) Citizen.agent.Destination = seat;
    }

    /// <summary>Where the cake ends behind the eater, the crowd stands beside him.</summary>
    private Vector3 FindSeat(Vector3 eater)
    {
        float size = Citizen.player.LocalScale.X, away = Citizen.avoidDistance + Daring + Number / Abreast % Rows * Row;
        float aside = ((Number % Abreast + Number / Abreast % 2 * .5f) / (Abreast - .5f) * 2 - 1) * HalfWide * size;
        var seat = eater + new Vector3(aside, 0, MathF.Sqrt(MathF.Max(away * away - aside * aside, 0)));
        if (seat.Length() < Farthest) return seat;
        float side = aside < 0 ? -away : away;
        if (MathF.Abs(eater.X + side) > Farthest) side = -side;
        return eater + new Vector3(side, 0, aside < 0 ? -aside : aside);
    }
}

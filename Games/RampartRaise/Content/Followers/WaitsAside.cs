namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Who has nothing to do looks for a place of his own before the shredder, where nobody hides him, and cheers on those who carry. When he follows
/// somebody, the <see cref="Ranks"/> have a place for him.
/// </summary>
internal sealed class WaitsAside : Component
{
    private const float Idles = .3f, There = .15f, Enough = .95f, Tries = 14, Lying = 1.3f, Cheers = .8f;

    /// <summary>The front of the desk, which the picture narrows; before it one reads what is to be done.</summary>
    private const float Near = -5, Far = .3f, HalfNear = 2.25f, HalfFar = 3.1f;

    private float idleFor;
    private bool hasCheered, hasPlace;

    public required Follower Who { get; init; }

    protected override void OnUpdate()
    {
        if (!FollowersEngine.Exists(out var engine)) return;
        if (Who.Busy) hasPlace = false;
        bool isFree = !Who.Busy && !Who._animator.IsOn("moving");
        idleFor = isFree ? idleFor + Clock.Delta : 0;
        if (!isFree) hasCheered = false;
        if (idleFor > Cheers && !hasCheered)
        {
            (hasCheered, idleFor) = (!Crowd.IsTidy(engine), 0);        // there is no end of it when all is done
            Who._animator.Trigger("Cheer");
        }

        if (engine.JoystickMode || idleFor < Idles || hasPlace) return;
        hasPlace = true;
        if (IsInFront(Transform.Position) && RoomAt(engine, Transform.Position) >= Enough) return;
        idleFor = 0;
        var best = Transform.Position;
        float most = 0;
        for (int i = 0; i < Tries; i++)
        {
            float depth = Dice.Value, half = float.Lerp(HalfNear, HalfFar, depth);
            var place = new Vector3(Dice.Range(-half, half), 0, float.Lerp(Near, Far, depth));
            float room = RoomAt(engine, place);
            if (room > most) (most, best) = (room, place);
        }

        (Who._agent.StoppingDistance, Who._agent.Destination) = (There, best);
    }

    private static bool IsInFront(Vector3 place) => place.Z is > Near - .5f and < Far + .5f;

    /// <summary>How far the next one stands, or will; what lies about counts as if it were nearer.</summary>
    private float RoomAt(FollowersEngine engine, Vector3 place)
    {
        float room = float.MaxValue;
        foreach (var other in engine._availableFollowers)
            if (other != Who) room = MathF.Min(room, Vector3.Distance(place, other._agent.Destination ?? other.Transform.Position));
        foreach (var thing in engine.Liftables)
        {
            if (thing.ConstructionPart) continue;
            var middle = thing.Transform.Position;
            float size = MathF.Max(Lying, Vector3.Distance(thing.LiftSlots[0].Position, middle));
            room = MathF.Min(room, Vector3.Distance(place, middle) / size);
        }

        return room;
    }
}

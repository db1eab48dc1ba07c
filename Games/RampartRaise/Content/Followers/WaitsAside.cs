namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Who has nothing to do looks for a place of his own before the shredder, where nobody hides him, and cheers on those who carry. When he follows
/// somebody, he cheers wherever he comes to stand.
/// </summary>
internal sealed class WaitsAside : Component
{
    private const float Idles = .3f, There = .15f, Enough = .95f, Tries = 14, Lying = 1.3f, Cheers = .8f;

    /// <summary>The front of the desk, which the picture narrows; before it one reads what is to be done.</summary>
    private const float Near = -5, Far = .3f, HalfNear = 2.25f, HalfFar = 3.1f;

    /// <summary>Behind him whom they follow, and beside him: so many degrees, in rings, and none between him and us.</summary>
    private const float FirstRing = 1.35f, NextRing = .95f, Apart = 1, Arc = 236, FarthestAside = 3.1f, FarthestBack = 1.7f;

    /// <summary>Whom the desk leaves no room behind him comes before him, so far that he hides nothing but the floor.</summary>
    private const float Front = 2.1f, BeforeShredder = .3f, BehindShredder = 3.1f;

    /// <summary>Who comes nearer than this to another steps aside, so far at most.</summary>
    private const float Elbow = .72f, MostSteps = 1.8f;

    /// <summary>
    /// Some go ahead, as long as there is a place for him: in rows along the lower edge of the picture, which would cut off whoever comes nearer.
    /// </summary>
    private const int Ahead = 4, First = 1, InRow = 4, Rows = 2;
    private const float Row = 12.1f, BetweenRows = 1, Beside = 1.02f, LeftOfMiddle = -1.65f, Half = .45f, BeforeHim = 1.9f;

    private Transform? company;
    private Vector3 seat;
    private Jostling dodging = new(step: 3 / Elbow, back: .6f, MostSteps);
    private int number;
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
            hasCheered = true;
            Who._animator.Trigger("Cheer");
        }

        if (engine.JoystickMode)
        {
            KeepCompany(engine);
            return;
        }

        if (idleFor < Idles || hasPlace) return;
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

    private void KeepCompany(FollowersEngine engine)
    {
        if (engine.PlayerTransform is not { } leader || Who._playerTransform is null) return;      // he has not joined them yet
        if (company is null)
        {
            var place = new SceneObject("Place beside Him");
            Object.Add(place);
            number = engine._followers.IndexOf(Who);
            (company, seat) = (place.Transform, SeatOf(number));
            (Who._playerTransform, Who._defaultStoppingDistance, Who._agent.StoppingDistance) = (company, There, There);
        }

        Dodge(engine);
        var wanted = leader.Position + seat;
        if (wanted.Z > FarthestBack) wanted.Z = leader.Position.Z - Front - MathF.Max(seat.Z, 0);
        wanted.X = Math.Clamp(wanted.X, -FarthestAside, FarthestAside);
        if (Shredder.Covers(wanted.X, wanted.Z)) wanted.Z = leader.Position.Z > BehindShredder ? BehindShredder : BeforeShredder;
        var at = (IsAhead(leader.Position, out var ahead) ? ahead : wanted) + dodging.Aside;
        company.Position = at with { Z = MathF.Max(at.Z, Stage.Current.Camera.Position.Z + Row) };
    }

    /// <summary>Where the picture would be bare before him whom they follow.</summary>
    private bool IsAhead(Vector3 leader, out Vector3 place)
    {
        var (row, column) = Math.DivRem(number / Ahead, InRow);
        var eye = Stage.Current.Camera.Position;
        place = new(eye.X + LeftOfMiddle + (column + row % 2 * Half) * Beside, 0, MathF.Max(eye.Z + Row, Near) + row * BetweenRows);
        return number % Ahead == First && row < Rows && place.Z < leader.Z - BeforeHim;
    }

    /// <summary>Where the desk ends, and beside what is carried, several are sent to one place.</summary>
    private void Dodge(FollowersEngine engine)
    {
        var (here, push) = (Transform.Position, Vector3.Zero);
        if (!Who.Busy)
            foreach (var other in engine._followers)
                if (other != Who) push += Jostling.Push(here, other.Transform.Position, Elbow);

        dodging.GiveWay(push);
    }

    private static Vector3 SeatOf(int number)
    {
        const float arc = Arc * MathF.PI / 180;
        float radius = FirstRing;
        for (int room = (int)(radius * arc / Apart); number >= room; room = (int)(radius * arc / Apart))
        {
            number -= room;
            radius += NextRing;
        }

        var (sin, cos) = MathF.SinCos((number + .5f) / (int)(radius * arc / Apart) * arc - arc / 2);
        return new(sin * radius, 0, cos * radius);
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

namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets each be seen. They fight as on a stage before the player, side on to us, pet against boar, and nobody stands in anybody else. In peace no pet
/// hides him or another one: they keep him company at his sides and before him, and look at us.
/// </summary>
internal sealed class Formation : Component
{
    private const float Shortest = 1.85f, Gap = 1.35f;

    /// <summary>How far aside a pet keeps from the player and from the others, and from how far before or behind them.</summary>
    private const float Elbow = .98f, BetweenPets = .85f, Line = 2.2f, StepsAside = 4.5f;

    /// <summary>So far from the middle of the field a fight drifts back towards it, whoever stands there: nobody is chased off the field.</summary>
    private const float Outskirts = 5;

    /// <summary>From the player to the middle of the stage; to its next row; and how much farther aside a boar fights that would hide him.</summary>
    private static readonly Vector3 Stage = new(-.3f, 0, -2.4f), Row = new(0, 0, -2.55f), ForLarge = new(1.1f, 0, -.2f);

    /// <summary>Every other row stands so much farther aside, and one sees all of those behind it.</summary>
    private static readonly Vector3 Zigzag = new(.45f, 0, 0);

    /// <summary>So near to where it began the player has come to the fight, and the stage keeps before him while he still walks; how fast.</summary>
    private const float Joins = 3.4f, Following = 7;

    private const float Company = 6.5f, Pace = 6.4f, Still = .4f, Large = .8f, FarOff = 1.4f, Dash = 11;
    private const float Leash = 3.6f, LongLeash = 6, Clear = 2.3f, Room = 2.3f, Near = .5f;
    private const int MostSteps = 12;

    /// <summary>How far aside of the player they keep him company in peace; how fast they go there, from how far they run,
    /// and how near is near enough to stand.</summary>
    private const float Beside = 1.15f, Strolling = 5.6f, Lagging = 3.2f, Walks = .4f;

    /// <summary>Where one stands in peace who has no side of the player left: before him, with room for a boar that has had enough.</summary>
    private static readonly Vector3 Before = new(-.5f, 0, -3);

    /// <summary>So long they stay where they have won, and look whether we have seen it.</summary>
    private const float Cheers = 1.3f;

    /// <summary>Where they look in peace, from where they stand.</summary>
    private static readonly Vector3 ToUs = new(.6f, 0, -3);

    /// <summary>
    /// Where others help in a fight: nearer to us than the boar and below its face, so that all of them fill an upright picture. They look at each
    /// other across it, and so far apart neither head covers the other.
    /// </summary>
    private static readonly Vector3[] Helpers = [new(-1.2f, 0, -1.48f), new(1.05f, 0, -1.58f)];

    /// <summary>Where a boar without an adversary of its own stands, seen from whom it fights: nearest to us, and behind its back.</summary>
    private static readonly Vector3 Odd = new(-1.1f, 0, -1.5f);

    /// <summary>How much nearer to us than its adversary a boar fights: neither lies behind the other.</summary>
    private const float Slant = .5f;

    /// <summary>Of two bodies that touch, how much farther apart they stand; never so far that no blow lands. How fast they part.</summary>
    private const float Elbowroom = 1.22f, BetweenFriends = 1.42f, MostApart = 1.75f, Parting = 5;

    /// <summary>So far pets keep from a boar that has had enough.</summary>
    private const float RoomForBeaten = 1.5f;

    /// <summary>The most that somebody stands from whom he fights.</summary>
    private const float LongestArm = 1.9f;

    private readonly List<PetBehavior> _all = [], _pets = [], _boars = [];
    private Vector3 _before, _stage, _home;
    private float _cheersUntil;
    private WalkGround _ground = null!;
    private bool _fought;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Nobody stands before one who has had enough.</summary>
    public required Lurkers Beaten { get; init; }

    protected override void OnStarted() => _ground = Scenes.Find<WalkGround>()!;

    protected override void OnUpdate()
    {
        Perform();
        if (_fought && Field.Boars.Count == 0) _cheersUntil = Clock.Time + Cheers;
        _fought = Field.Boars.Count > 0;
        if (_boars.Count == 0)
        {
            Gather();
            Part();
            return;
        }

        for (int i = 0; i < Field.Pets.Count; i++)
        {
            var pet = Field.Pets[i];
            if (pet.AttackTarget != null) continue;
            KeepClear(pet, Walker.Position, Elbow, Line, StepsAside, i);
            for (int other = 0; other < i; other++) KeepClear(pet, Field.Pets[other].Transform.Position, BetweenPets, Line, StepsAside, i);
        }

        Part();
    }

    /// <summary>Whoever fights stands in nobody else: in a heap of backs there is nothing to see.</summary>
    private void Part()
    {
        _all.Clear();
        _all.AddRange(Field.Pets);
        _all.AddRange(Field.Boars);
        if (Beaten.Shown is { } place)
            foreach (var pet in Field.Pets) LeaveRoom(pet, place);
        for (int i = 0; i < _all.Count; i++)
            for (int other = 0; other < i; other++)
            {
                PetBehavior one = _all[i], two = _all[other];
                var way = (one.Transform.Position - two.Transform.Position) with { Y = 0 };
                float touch = one._agent.Radius + two._agent.Radius, apart = way.Length();
                float room = one.MyTeam == two.MyTeam ? touch * BetweenFriends : MathF.Min(touch * Elbowroom, MostApart);
                if (apart >= room) continue;
                var push = (apart > .01f ? way / apart : Vector3.UnitX) * ((room - apart) / 2 * Clock.Share(Parting));
                Push(one, push);
                Push(two, -push);
            }
    }

    private void LeaveRoom(PetBehavior pet, Vector3 place)
    {
        var way = (pet.Transform.Position - place) with { Y = 0 };
        float apart = way.Length();
        if (apart < RoomForBeaten) Push(pet, (apart > .01f ? way / apart : -Vector3.UnitX) * ((RoomForBeaten - apart) * Clock.Share(Parting)));
    }

    /// <summary>Nobody is pushed into the sea, and whoever lies there is left alone.</summary>
    private static void Push(PetBehavior pet, Vector3 by)
    {
        if (pet._agent.IsRunning) pet._agent.Push(by);
    }

    private static void KeepClear(PetBehavior pet, Vector3 from, float elbow, float line, float pace, int number)
    {
        const float undecided = .1f;
        var way = pet.Transform.Position - from;
        if (MathF.Abs(way.X) >= elbow || MathF.Abs(way.Z) > line) return;
        float side = MathF.Abs(pet.Transform.Position.X) > Outskirts ? -MathF.Sign(pet.Transform.Position.X)
            : MathF.Abs(way.X) > undecided ? MathF.Sign(way.X) : number % 2 * 2 - 1;
        Push(pet, new(side * pace * Clock.Delta, 0, 0));
    }

    /// <summary>Each pet has its boar, the largest farthest from us. Who has none helps the first; the stage follows a player who stands.</summary>
    private void Perform()
    {
        bool stands = Vector3.Distance(_before, Walker.Position) < Still * Clock.Delta;
        _before = Walker.Position;
        foreach (var pet in Field.Pets) pet._animator.Set(Critters.Won, pet.AttackTarget != null && !Pack.IsFighting(pet));
        bool wasEmpty = _boars.Count == 0;
        Gather(_pets, Field.Pets);
        Gather(_boars, Field.Boars);
        if (_pets.Count == 0 || _boars.Count == 0)
        {
            _boars.Clear();
            for (int i = 0; i < Field.Boars.Count; i++)
                KeepClear(Field.Boars[i], Walker.Position, Elbow + Field.Boars[i]._agent.Radius, Line, StepsAside, i);
            return;
        }

        _boars.Sort(static (a, b) => b._agent.Radius.CompareTo(a._agent.Radius));
        if (wasEmpty) _home = _boars[0].Transform.Position;
        if (wasEmpty) _stage = SetStage(Leash);
        else if (stands || Vector3.Distance(Walker.Position, _home) < Joins) _stage = _stage.Nearing(SetStage(stands ? LongLeash : Leash), Following);
        for (int i = 0; i < _boars.Count; i++)
        {
            var pet = _pets[Math.Min(i, _pets.Count - 1)];
            float apart = Math.Clamp((pet._agent.Radius + _boars[i]._agent.Radius) * Gap, Shortest, LongestArm);
            var half = new Vector3(MathF.Sqrt(apart * apart - Slant * Slant), 0, -Slant) / 2;
            _boars[i].AttackTarget = pet.Object.Get<Entity>();
            if (i < _pets.Count) Go(pet, RowOf(i) - half);
            Go(_boars[i], i < _pets.Count ? RowOf(i) + half : pet.Transform.Position + Odd);
        }

        for (int i = 0; i < _pets.Count; i++)
        {
            var boar = _boars[Math.Min(i, _boars.Count - 1)];
            _pets[i].AttackTarget = boar.Object.Get<Entity>();
            if (i < _boars.Count) continue;
            Go(_pets[i], boar.Transform.Position + Helpers[(i - _boars.Count) % Helpers.Length]);
        }
    }

    private Vector3 RowOf(int pair) => _stage + Row * pair + Zigzag * (pair % 2);

    /// <summary>
    /// Never far from where it began while he walks, or it would run away from whoever walks up to it, and never beyond
    /// the end of the field; it makes room for him aside.
    /// </summary>
    private Vector3 SetStage(float leash)
    {
        bool isGiant = _boars[0]._agent.Radius > Large;
        var wanted = Walker.Position + Stage + (isGiant ? ForLarge : default);
        var way = wanted - _home;
        if (way.Length() > leash && !isGiant) wanted = _home + way * (leash / way.Length());     // beside him a giant would not fit into the picture
        var lastRow = Row * (Math.Min(_boars.Count, _pets.Count) - 1);
        bool isOutside = false;
        for (int i = 0; i < MostSteps && !_ground.FindNearest(wanted + lastRow, Near, out _); i++)
        {
            wanted.Z += Near;
            isOutside = true;
        }

        var off = wanted - Walker.Position;
        if ((isGiant && !isOutside) || off.Z is < -Clear or > Line || MathF.Abs(off.X) >= Room) return wanted;
        return wanted with { X = Walker.Position.X + ((isOutside ? 0 : _home.X) < Walker.Position.X ? -Room : Room) };
    }

    /// <summary>Whoever stands farthest to a side stays on that side, so that nobody crosses another one's way.</summary>
    private void Gather()
    {
        _pets.Clear();
        foreach (var pet in Field.Pets)
            if (!Pack.IsFighting(pet) && Vector3.Distance(pet.Transform.Position, Walker.Position) < Company) _pets.Add(pet);
        _pets.Sort(static (a, b) => a.Transform.Position.X.CompareTo(b.Transform.Position.X));
        for (int i = 0; i < _pets.Count; i++)
        {
            var pet = _pets[i];
            bool isOutermost = i == 0 || i == _pets.Count - 1;
            float share = _pets.Count > 1 ? 2f * i / (_pets.Count - 1) - 1 : -1;
            var place = Walker.Position + (isOutermost ? new(share * Beside, 0, 0) : Before);
            if (pet.AttackTarget != null) pet.AttackTarget = null;      // beaten, and no longer worth a look
            if (Clock.Time < _cheersUntil)
            {
                pet._agent.Destination = null;
                pet.FaceTarget(pet.Transform.Position + ToUs);
                continue;
            }

            if (isOutermost) KeepClear(pet, Walker.Position, Elbow, Line, StepsAside, i);
            float far = Vector3.Distance(pet.Transform.Position, place);
            string move = far > Walks ? "Move" : "Idle";
            if (pet._animator.StateOf() is "Move" or "Idle" && pet._animator.StateOf() != move) pet._animator.Trigger(move);
            if (far > Lagging)
            {
                pet.MoveToTarget(place, Near);
                continue;
            }

            Go(pet, place, Strolling);
            pet._agent.Destination = null;
            pet.FaceTarget(pet.Transform.Position + ToUs);
        }
    }

    private void Gather(List<PetBehavior> list, List<PetBehavior> side)
    {
        list.Clear();
        foreach (var one in side)
            if (Pack.IsFighting(one) && Vector3.Distance(one.Transform.Position, Walker.Position) < Company) list.Add(one);
    }

    private static void Go(PetBehavior one, Vector3 place, float pace = Pace)
    {
        var way = (place - one.Transform.Position) with { Y = 0 };
        float length = way.Length(), step = (length > FarOff ? Dash : pace) * Clock.Delta;
        Push(one, length > step ? way * (step / length) : way);
    }
}

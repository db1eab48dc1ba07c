namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets each be seen. They fight as on a stage before the player: his pets on the left, the boars on the right, one pair nearer to us than the
/// other. In peace the pets keep close to him, one at each side and one before him.
/// </summary>
internal sealed class Formation : Component
{
    /// <summary>From the middle of a pair to its boar; its pet stands as far on the other side, and a little farther from us.</summary>
    private static readonly Vector3 Half = new(.91f, 0, -.2f);

    /// <summary>From the player to the middle of the first pair, and from there to the next one.</summary>
    private static readonly Vector3 First = new(0, 0, -2.1f), Row = new(0, 0, -2.65f);

    /// <summary>How much farther aside a boar fights that would hide him.</summary>
    private static readonly Vector3 ForLarge = new(.9f, 0, -.4f);

    /// <summary>Where others help against a boar: nearer to us and below its face.</summary>
    private static readonly Vector3[] Helpers = [new(-1.25f, 0, -1.48f), new(1, 0, -1.62f)];

    /// <summary>
    /// Where boars without an adversary of their own stand, seen from whom they fight: nearest to us and still on their own side, and behind it.
    /// </summary>
    private static readonly Vector3[] Odd = [new(.95f, 0, -1.65f), new(-1.8f, 0, -.4f)];

    /// <summary>How far aside a pet keeps from the player and from the others, and from how far before or behind them.</summary>
    private const float Elbow = .98f, BetweenPets = .85f, Line = 2.2f, StepsAside = 4.5f;

    /// <summary>So far from the middle of the field a fight drifts back towards it, whoever stands there: nobody is chased off the field.</summary>
    private const float Outskirts = 5;

    /// <summary>So near to where it began the player has come to the fight, and the stage keeps before him while he still walks; how fast.</summary>
    private const float Joins = 3.4f, Following = 7;

    private const float Company = 8.4f, Sight = 6, Pace = 6.4f, Still = .4f, Large = .8f, FarOff = 1.4f, Dash = 15;
    private const float Leash = 3.6f, LongLeash = 9, Clear = 1.5f, Room = 2.3f, Near = .5f;
    private const int MostSteps = 12;

    /// <summary>How fast they go to their places in peace, from how far they run, and how near is near enough to stand.</summary>
    private const float Strolling = 5.6f, Lagging = 3.2f, Walks = .4f;

    /// <summary>In peace, from the player: at his right, and before him. Those at his sides look past him by so much.</summary>
    private static readonly Vector3 Beside = new(1.22f, 0, 0), Before = new(-.2f, 0, -1.95f), Inwards = new(1.2f, 0, 0);

    /// <summary>Of two of the same side that touch, how much farther apart they stand; how far apart foes do; how fast they part.</summary>
    private const float BetweenFriends = 1.42f, BetweenFoes = 1.75f, Parting = 5;

    private readonly List<PetBehavior> _all = [], _pets = [], _boars = [];
    private Vector3 _before, _stage, _home;
    private WalkGround _ground = null!;
    private bool _stands;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Who is near the player, and where they will stand in a moment: the picture doesn't run after those who come rushing.</summary>
    public List<(PetBehavior Who, Vector3 Place)> Cast { get; } = [];

    public bool IsFighting => _boars.Count > 0;

    /// <summary>Where the first pair fights.</summary>
    public Vector3 Stage => _stage;

    protected override void OnStarted() => _ground = Scenes.Find<WalkGround>()!;

    protected override void OnUpdate()
    {
        Perform();
        if (!IsFighting) KeepCompany();
        else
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
        for (int i = 0; i < _all.Count; i++)
            for (int other = 0; other < i; other++)
            {
                PetBehavior one = _all[i], two = _all[other];
                var way = (one.Transform.Position - two.Transform.Position) with { Y = 0 };
                float room = one.MyTeam == two.MyTeam ? (one._agent.Radius + two._agent.Radius) * BetweenFriends : BetweenFoes, apart = way.Length();
                if (apart >= room) continue;
                var push = (apart > .01f ? way / apart : Vector3.UnitX) * ((room - apart) / 2 * Clock.Share(Parting));
                Push(one, push);
                Push(two, -push);
            }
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

    /// <summary>Each pet has its boar, the largest farthest from us. Who has none helps the last; the stage follows a player who stands.</summary>
    private void Perform()
    {
        _stands = Vector3.Distance(_before, Walker.Position) < Still * Clock.Delta;
        _before = Walker.Position;
        Cast.Clear();
        foreach (var pet in Field.Pets) pet._animator.Set(Critters.Won, pet.AttackTarget != null && !Pack.IsFighting(pet));
        bool wasEmpty = _boars.Count == 0;
        Gather();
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
        else if (_stands || Vector3.Distance(Walker.Position, _home) < Joins)
            _stage = _stage.Nearing(SetStage(_stands ? LongLeash : Leash), Following);
        int pairs = Math.Min(_pets.Count, _boars.Count);
        for (int i = 0; i < _boars.Count; i++)
        {
            var pet = _pets[Math.Min(i, pairs - 1)];
            _boars[i].AttackTarget = pet.Object.Get<Entity>();
            Enter(_boars[i], i < pairs ? _stage + Row * i + Half : _stage + Row * (pairs - 1) - Half + Odd[(i - pairs) % Odd.Length]);
        }

        for (int i = 0; i < _pets.Count; i++)
        {
            _pets[i].AttackTarget = _boars[Math.Min(i, pairs - 1)].Object.Get<Entity>();
            Enter(_pets[i], i < pairs ? _stage + Row * i - Half : _stage + Row * (pairs - 1) + Half + Helpers[(i - pairs) % Helpers.Length]);
        }
    }

    private void Enter(PetBehavior fighter, Vector3 place)
    {
        Cast.Add((fighter, place));
        Go(fighter, place);
    }

    /// <summary>
    /// Never far from where it began while he walks, or it would run away from whoever walks up to it, and never beyond
    /// the end of the field; it makes room for him aside.
    /// </summary>
    private Vector3 SetStage(float leash)
    {
        bool isGiant = _boars[0]._agent.Radius > Large;
        var wanted = Walker.Position + First + (isGiant ? ForLarge : default);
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
    private void KeepCompany()
    {
        _pets.Clear();
        foreach (var pet in Field.Pets)
            if (!Pack.IsFighting(pet) && IsNear(pet)) _pets.Add(pet);
        _pets.Sort(static (a, b) => a.Transform.Position.X.CompareTo(b.Transform.Position.X));
        for (int i = 0; i < _pets.Count; i++)
        {
            var pet = _pets[i];
            int side = i == 0 ? -1 : i == _pets.Count - 1 ? 1 : 0;
            var place = Walker.Position + (side == 0 ? Before : Beside * side);
            Cast.Add((pet, place));
            if (pet.AttackTarget != null) pet.AttackTarget = null;      // beaten, and no longer worth a look
            if (side != 0) KeepClear(pet, Walker.Position, Elbow, Line, StepsAside, i);
            float far = Vector3.Distance(pet.Transform.Position, place);
            string move = far > Walks ? "Move" : side == 0 ? Critters.Eat : "Idle";
            if (pet._animator.StateOf() is "Move" or "Idle" or Critters.Eat && pet._animator.StateOf() != move) pet._animator.Trigger(move);
            if (far > Lagging)
            {
                pet.MoveToTarget(place, Near);
                continue;
            }

            Go(pet, place, Strolling);
            pet._agent.Destination = null;
            pet.FaceTarget(pet.Transform.Position - Vector3.UnitZ * Lagging - Inwards * side);
        }

        if (!_stands || _pets.Count == 0) ShowBoarsAhead();
    }

    /// <summary>One sees to whom he is on his way.</summary>
    private void ShowBoarsAhead()
    {
        foreach (var boar in Field.Boars)
            if (Vector3.Distance(boar.Transform.Position, Walker.Position) < Sight) Cast.Add((boar, boar.Transform.Position));
    }

    private void Gather()
    {
        _pets.Clear();
        _boars.Clear();
        foreach (var pet in Field.Pets)
            if (Pack.IsFighting(pet) && IsNear(pet)) _pets.Add(pet);
        if (_pets.Count == 0) return;
        foreach (var boar in Field.Boars)
            if (Pack.IsFighting(boar) && IsNear(boar)) _boars.Add(boar);
    }

    private bool IsNear(PetBehavior one) => Vector3.Distance(one.Transform.Position, Walker.Position) < Company;

    private static void Go(PetBehavior one, Vector3 place, float pace = Pace)
    {
        var way = (place - one.Transform.Position) with { Y = 0 };
        float length = way.Length(), step = (length > FarOff ? Dash : pace) * Clock.Delta;
        Push(one, length > step ? way * (step / length) : way);
    }
}

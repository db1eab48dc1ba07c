namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Who lives in the field: those who came along, the wild ones, and one who wants to be left alone.</summary>
public static class Critters
{
    /// <summary>Makes a pet leap for joy.</summary>
    public const string Cheer = "Cheer";

    /// <summary>How far each one feels around itself; so little that whoever strolls beside a boar soon touches it anew.</summary>
    private const float Notices = .9f;

    private const float Apart = 1.1f, Anger = .32f;

    /// <summary>Degrees by which a boar holds its head up: we look at it from above, and want to see its face.</summary>
    private const float Defiance = 24;

    /// <summary>Boars look more like this size than they are: even the smallest one has to be a match for three, and none hides the others.</summary>
    private const float Bulk = 2, ShareOfBulk = .25f;

    /// <summary>The line around whoever is wild.</summary>
    private const float Outline = 5;

    private static readonly Rgba Ink = 0x4A1026;

    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", PetClips.Idle)
        .Add("Move", PetClips.Run)
        .Add("Dig", PetClips.Dig)
        .Add("Attack", PetClips.Pounce)
        .Add("Take Damage", PetClips.Hurt, next: "Idle")
        .Add("Die", PetClips.Faint)
        .Add(Cheer, PetClips.Joy, next: "Idle")
        .Go("Attack", "Attack", When.Done, When.On("Attacking")).Go("Attack", "Idle", When.Off("Attacking"))
        .Go("Idle", "Attack", When.On("Attacking")).Go("Move", "Attack", When.On("Attacking"))
        .GoFromAny("Die", When.Trigger("Die"))
        .GoFromAny("Take Damage", When.Trigger("Take Damage"), When.Off("Attacking"))       // who strikes back has no time to flinch
        .GoFromAny("Dig", When.Trigger("Dig")).GoFromAny("Move", When.Trigger("Move")).GoFromAny("Idle", When.Trigger("Idle"))
        .GoFromAny(Cheer, When.Trigger(Cheer));

    private static readonly StateTable Blows = new StateTable().Add("Peace")
        .AddWhile("Attacking", new Clip("Blow", PetClips.Pounce.Length, loops: true)
            .Call<PetAnimationEvents>(PetClips.PounceHits, static pet => pet.Attack()));

    /// <summary>Red as nothing else in the field: one look tells friend from foe.</summary>
    internal static readonly PetKind Boar = Pets.Boar with { Coat = 0xD6404E, Second = 0xF7A392 };

    internal static readonly PetKind HurtBoar = Boar with { Eyes = Pets.HurtBoar.Eyes };

    /// <summary>Brave, and never far away.</summary>
    private static readonly Temper Defender = new(Pets.Dog, PetBehavior.Team.Player, 1.65f, 100) { Damage = 4, Pace = 7, Strolls = 1.9f };

    /// <summary>Digs as soon as there is nothing better to do.</summary>
    private static readonly Temper Digger = new(Pets.Bunny, PetBehavior.Team.Player, 1.45f, 80)
    {
        Damage = 2, Digs = .08f, Pace = 6.6f, Strolls = 2.1f,
    };

    /// <summary>Keeps its distance, but not in a fight.</summary>
    private static readonly Temper Sulker = new(Pets.Cat, PetBehavior.Team.Player, 1.5f, 90) { Damage = 3, Pace = 6.2f, Strolls = 2.3f };

    /// <summary>Bristles first, thinks later.</summary>
    private static readonly Temper Brute = new(Boar, PetBehavior.Team.Wild, 1.8f, 34) { Damage = 4, Pace = 2.8f, Strolls = 1.6f };

    /// <summary>Tears at the lavender in full view, and notices nobody.</summary>
    private static readonly Temper Glutton = new(Boar, PetBehavior.Team.Wild, 1.6f, 24) { Damage = 2, Pace = 1.6f, Strolls = .8f, Digs = .75f };

    /// <summary>Small, and twice as angry.</summary>
    private static readonly Temper Piglet = new(Boar, PetBehavior.Team.Wild, 1.2f, 15) { Damage = 2, Pace = 3.8f, Strolls = 2.2f };

    /// <summary>The father of them all.</summary>
    private static readonly Temper Tusker = new(Boar, PetBehavior.Team.Wild, 2.6f, 230) { Damage = 5, Pace = 2.2f, Strolls = 1 };

    /// <summary>Belongs to nobody, and bites whoever forgets it.</summary>
    private static readonly Temper Hermit = new(Pets.Turtle, PetBehavior.Team.Neutral, 1.5f, 16) { Damage = 1, Pace = .6f, Strolls = 2, Digs = .1f };

    private static readonly (Temper Temper, Vector3 Place)[] Friends =
        [(Defender, new(1.5f, 0, -.4f)), (Digger, new(-1.5f, 0, .7f)), (Sulker, new(-2.2f, 0, -1.3f))];

    /// <summary>
    /// Who comes together, and where they tear at the lavender: each so far from the last fight that no pet runs into them before it is led there.
    /// </summary>
    private static readonly (Vector3 Place, Temper[] Members)[] Wild =
    [
        (new(1.5f, 0, 4.9f), [Glutton]), (new(-7.4f, 0, 4.2f), [Brute, Piglet]), (new(4.6f, 0, 8), [Piglet, Piglet]),
        (new(-5.2f, 0, 8), [Brute, Brute]), (new(6.8f, 0, 2), [Brute, Piglet, Piglet]), (new(-1.4f, 0, 11.2f), [Brute, Brute]),
        (new(0, 0, 0), [Brute, Brute]), (new(4.6f, 0, 8.4f), [Brute, Brute, Piglet]),
        (new(-7.2f, 0, 4), [Piglet, Piglet, Piglet]), (new(6.8f, 0, 2), [Brute, Brute]),
        (new(-1.4f, 0, 11.2f), [Brute, Brute, Piglet]), (new(0, 0, 0), [Piglet, Brute, Piglet]),
        (new(-5.2f, 0, 8.4f), [Brute, Brute, Brute]), (new(.8f, 0, 16), [Piglet, Tusker, Piglet]),
    ];

    public static IEnumerable<SceneObject> BuildFriends() => Friends.Select(static friend => Create(friend.Temper, friend.Place, 0));

    /// <summary>At the far end of the field, where it stands before nobody.</summary>
    public static SceneObject BuildHermit() => Create(Hermit, new(-7.5f, 0, 13.5f), 0);

    /// <summary>All that will ever come, each herd by itself. They keep away until it is their turn.</summary>
    public static SceneObject[] BuildHerds() => [.. Wild.Select(static (herd, i) =>
    {
        var whole = new SceneObject($"Herd {i + 1}", active: false);
        for (int member = 0; member < herd.Members.Length; member++)
        {
            var (sin, cos) = MathF.SinCos(member * MathF.Tau / herd.Members.Length);
            var place = herd.Place + new Vector3(cos, 0, sin) * (herd.Members.Length > 1 ? Apart : 0);
            whole.Add(Create(herd.Members[member].Angrier(i), place, 180 + member * 40));
        }

        return whole;
    })];

    /// <summary>One of the player's own again, who has had a rest.</summary>
    public static SceneObject BuildFriend(string name, Vector3 place) =>
        Create(Friends.First(friend => friend.Temper.Kind.Name == name).Temper, place, 0);

    private static SceneObject Create(Temper temper, Vector3 place, float heading)
    {
        var look = Pet.Create(temper.Kind, name: "Look");
        look.Transform.LocalScale = new(temper.Side == PetBehavior.Team.Wild ? float.Lerp(temper.Size, Bulk, ShareOfBulk) : temper.Size);
        var head = look.Find("Rig/Body/Head")!;
        var goal = new SceneObject("Look Target");
        var (coat, moves, events) = (new Coat(), new Animator(Moves, Blows), new PetAnimationEvents());
        var agent = new WalkAgent { Radius = .33f * temper.Size, BrakesAtEnd = true, MakesRoom = true };
        var behaviour = new PetBehavior
        {
            MyTeam = temper.Side, _agent = agent, _animator = moves, Mesh = coat, _attackDamage = temper.Damage, _moveSpeed = temper.Pace,
            _holeDigChance = temper.Digs,
            _followPlayer = temper.Follows, _wanderRadius = temper.Strolls, _maxDistanceFromPlayer = temper.Leash, _lookTarget = goal.Transform,
        };
        events.MyPet = behaviour;
        if (temper.Side == PetBehavior.Team.Wild) (coat.OutlineWidth, coat.OutlineColour) = (Outline, Ink);
        look.Add(coat);
        look.Add(moves);
        look.Add(events);
        look.Add(new Glance { Head = head.Transform, Goal = goal.Transform, Lift = temper.Side == PetBehavior.Team.Wild ? Defiance : 0 });
        var entity = new Entity { _health = temper.Health };
        SceneObject critter = new(temper.Kind.Name, place, new(0, heading, 0))
        {
            behaviour, entity, new BlowFeel { Voice = temper.Voice, Look = look.Transform }, new SoundSource(), agent,
            new SphereCollider { Radius = Notices, IsTrigger = true }, new ContactShade { Radius = .3f * temper.Size },
            goal, look,
        };
        if (temper.Side == PetBehavior.Team.Player)
        {
            look.Add(new RestingPose { Pet = behaviour });
            critter.Add(new CaredFor { Entity = entity });
        }
        if (temper.Side == PetBehavior.Team.Wild)
        {
            look.Add(new BoldFace { Head = head.Transform });
            critter.Add(new Wincing { Entity = entity, Head = head });
        }

        return critter;
    }

    private sealed record Temper(PetKind Kind, PetBehavior.Team Side, float Size, float Health)
    {
        public SoundClip Voice => Side == PetBehavior.Team.Wild ? SoundBook.Roar : Kind == Pets.Cat ? SoundBook.Meow : SoundBook.Bark;
        public float Damage { get; init; } = 2;
        public float Pace { get; init; } = 2;
        public float Digs { get; init; }
        public bool Follows { get; init; } = Side == PetBehavior.Team.Player;
        public float Strolls { get; init; } = 4;

        /// <summary>Each herd hits harder than the one before.</summary>
        public Temper Angrier(int herd) => this with { Damage = Damage * (1 + herd * Anger) };

        /// <summary>How far away it lets the player go.</summary>
        public float Leash { get; init; } = 3.4f;
    }
}

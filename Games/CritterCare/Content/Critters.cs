namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who lives in the field: those who came along, the wild ones, and one who wants to be left alone.</summary>
public static class Critters
{
    /// <summary>Makes a pet leap for joy.</summary>
    public const string Cheer = "Cheer";

    /// <summary>How far each one feels around itself; who came along goes for what the player walks up to.</summary>
    private const float Notices = 1.25f, PetNotices = 2.6f;

    private const float Blow = .5f;

    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", PetClips.Idle)
        .Add("Move", PetClips.Run)
        .Add("Dig", PetClips.Dig)
        .Add("Attack", PetClips.Attack)
        .Add("Take Damage", PetClips.Hurt, next: "Idle")
        .Add("Die", PetClips.Faint)
        .Add(Cheer, PetClips.Joy, next: "Idle")
        .Go("Attack", "Attack", When.Done, When.On("Attacking")).Go("Attack", "Idle", When.Off("Attacking"))
        .Go("Idle", "Attack", When.On("Attacking")).Go("Move", "Attack", When.On("Attacking"))
        .GoFromAny("Die", When.Trigger("Die")).GoFromAny("Take Damage", When.Trigger("Take Damage"))
        .GoFromAny("Dig", When.Trigger("Dig")).GoFromAny("Move", When.Trigger("Move")).GoFromAny("Idle", When.Trigger("Idle"))
        .GoFromAny(Cheer, When.Trigger(Cheer));

    private static readonly StateTable Blows = new StateTable().Add("Peace")
        .AddWhile("Attacking", new Clip("Blow", PetClips.Attack.Length, loops: true).Call<PetAnimationEvents>(Blow, static pet => pet.Attack()));

    /// <summary>Brave, and never far away.</summary>
    private static readonly Temper Defender = new(Pets.Dog, PetBehavior.Team.Player, 1.65f, 100) { Damage = 3, Pace = 5.8f };

    /// <summary>Digs, whatever else happens.</summary>
    private static readonly Temper Digger = new(Pets.Bunny, PetBehavior.Team.Player, 1.45f, 60) { Damage = 1, Digs = .3f, Pace = 5.4f };

    /// <summary>Sulks: lets itself be asked, and comes along late.</summary>
    private static readonly Temper Sulker = new(Pets.Cat, PetBehavior.Team.Player, 1.5f,
        65) { Damage = 2, Pace = 3.6f, Strolls = 1.5f, Leash = 6.5f };

    /// <summary>Bristles first, thinks later.</summary>
    private static readonly Temper Brute = new(Pets.Boar, PetBehavior.Team.Wild, 1.7f, 10) { Damage = 2, Pace = 2.4f };

    /// <summary>Tears at the lavender in full view, and notices nobody.</summary>
    private static readonly Temper Glutton = new(Pets.Boar, PetBehavior.Team.Wild, 1.55f, 8) { Damage = 1, Pace = 1.6f, Strolls = .8f, Digs = .75f };

    /// <summary>Small, and twice as angry.</summary>
    private static readonly Temper Piglet = new(Pets.Boar, PetBehavior.Team.Wild, 1.15f, 5) { Damage = 1, Pace = 3.4f, Strolls = 6 };

    /// <summary>Belongs to nobody, and bites whoever forgets it.</summary>
    private static readonly Temper Hermit = new(Pets.Turtle, PetBehavior.Team.Neutral, 1.5f, 16) { Damage = 1, Pace = .6f, Strolls = 2, Digs = .1f };

    private static readonly (Temper Temper, float X, float Z)[] All =
    [
        (Defender, 1.2f, -.4f), (Digger, -1.4f, .5f), (Sulker, -1.9f, -1.6f), (Glutton, 1.5f, 4.7f), (Brute, 4.6f, 8.2f), (Piglet, -4.8f, 9),
        (Brute, -7.4f, 3.4f), (Piglet, 7.6f, 2.2f),
        (Brute, 7, 13), (Piglet, -1.6f, 14), (Brute, -7.5f, 14.5f), (Hermit, 5.5f, -4.6f),
    ];

    public static IEnumerable<SceneObject> Build() => All.Select(static (critter, i) => Create(critter.Temper, new(critter.X, 0, critter.Z), i * 77));

    private static SceneObject Create(Temper temper, Vector3 place, float heading)
    {
        var look = Pet.Create(temper.Kind, name: "Look");
        look.Transform.LocalScale = new(temper.Size);
        var head = look.Find("Rig/Body/Head")!;
        var goal = new SceneObject("Look Target");
        var (coat, moves, events, agent) =
            (new Coat(), new Animator(Moves, Blows), new PetAnimationEvents(), new WalkAgent { Radius = .4f, BrakesAtEnd = true, MakesRoom = true });
        var behaviour = new PetBehavior
        {
            MyTeam = temper.Side, _agent = agent, _animator = moves, Mesh = coat, _attackDamage = temper.Damage, _moveSpeed = temper.Pace,
            _holeDigChance = temper.Digs,
            _followPlayer = temper.Follows, _wanderRadius = temper.Strolls, _maxDistanceFromPlayer = temper.Leash, _lookTarget = goal.Transform,
        };
        events.MyPet = behaviour;
        look.Add(coat);
        look.Add(moves);
        look.Add(events);
        look.Add(new Glance { Head = head.Transform, Goal = goal.Transform });
        if (temper.Side == PetBehavior.Team.Player) look.Add(new RestingPose { Pet = behaviour });
        return new(temper.Kind.Name, place, new(0, heading, 0))
        {
            behaviour, new Entity { _health = temper.Health }, new BlowFeel { Voice = temper.Voice }, new SoundSource(), agent,
            new SphereCollider { Radius = temper.Side == PetBehavior.Team.Player ? PetNotices : Notices, IsTrigger = true },
            new ContactShade { Radius = .3f * temper.Size }, goal,
            look,
        };
    }

    private sealed record Temper(PetKind Kind, PetBehavior.Team Side, float Size, float Health)
    {
        public SoundClip Voice => Side == PetBehavior.Team.Wild ? SoundBook.Roar : Kind == Pets.Cat ? SoundBook.Meow : SoundBook.Bark;
        public float Damage { get; init; } = 2;
        public float Pace { get; init; } = 2;
        public float Digs { get; init; }
        public bool Follows { get; init; } = Side == PetBehavior.Team.Player;
        public float Strolls { get; init; } = 4;

        /// <summary>How far away it lets the player go.</summary>
        public float Leash { get; init; } = 3.4f;
    }
}

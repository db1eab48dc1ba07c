/*
 * Puts together what the home's pets are made of. Build returns the engine with its walking ground
 * and gives it Equip, which fits a pet with animator, agent, colliders and behaviour, according to
 * the Way found under its id. The hole and the heart reach the pet's behaviour through Equip, the
 * two puffs for coming and going reach the engine through Build, and Treat is there for others to
 * create. Recipes, styles, clips and ways are static and shared, while the builders make new
 * objects at each call.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Art;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Utils;

/// <summary>The pets of the home, each with its own way to get along, and what they leave behind: hearts, holes and crumbs.</summary>
internal static class PetParts
{
    /// <summary>
    /// Equals .28 + .07, the two radii of the rim's torus, so that the trigger ends where the rim
    /// does: change them together.
    /// </summary>
    public const float HoleRadius = .35f;

    /// <summary>So far away it still comes after its player, who is faster.</summary>
    private const float Loyalty = 10;

    /// <summary>How one kind lives.</summary>
    private sealed record Way(float Speed, Clip Move, float Digs = 0, float Roams = 4, float Keeps = 2, Clip? Rests = null, Clip? Greets = null)
    {
        /// <summary>
        /// Made once for each Way and so shared by all pets of that kind; what differs from pet to
        /// pet belongs in its Animator. A kind without Rests or Greets gets the usual clips. "Take
        /// Damage" plays a greeting here, whatever its name says, and leads back to "Idle". The
        /// names of states and triggers are plain strings, so renaming one means finding whoever
        /// sets it.
        /// </summary>
        public StateTable Moves { get; } = new StateTable()
            .Add("Idle", Rests ?? PetClips.Idle)
            .Add("Nap", PetClips.Sleep)
            .Go("Idle", "Nap", When.On(Dozing.Sign))
            .Go("Nap", "Idle", When.Off(Dozing.Sign))
            .Add("Move", Move, speedBy: "Pace")
            .AddTriggered("Take Damage", Greets ?? PetClips.Joy, next: "Idle")
            .AddTriggered("Dig", PetClips.Dig)
            .GoFromAny("Move", When.Trigger("Move"))
            .GoFromAny("Idle", When.Trigger("Idle"));

        /// <summary>Those on paws set them down where they belong; the others need no ground.</summary>
        public float Pace => Move == PetClips.Walk ? Speed / PetClips.WalkSpeed : Move == PetClips.Run ? Speed / PetClips.RunSpeed : 1;
    }

    /// <summary>
    /// For ids without an entry below: it never digs, since Digs stays 0, and has the record's own
    /// 4 for Roams and 2 for Keeps.
    /// </summary>
    private static readonly Way Usual = new(3, PetClips.Run);

    /// <summary>
    /// Keys must match the config's id exactly, upper and lower case included. What an entry leaves
    /// out comes from the record's defaults: the Penguin has Digs 0 and Keeps 2.
    /// </summary>
    private static readonly Dictionary<string, Way> Ways = new()
    {
        ["Dog"] = new(3.8f, PetClips.Run, Digs: .45f, Roams: 1.8f),
        ["Cat"] = new(3.4f, PetClips.Run, Roams: 2, Keeps: 3, Rests: PetClips.Sleep, Greets: PetClips.RollOver),
        ["Penguin"] = new(2.6f, PetClips.Waddle, Roams: 2),
        ["Dragon"] = new(3.8f, PetClips.Flutter, Roams: 2, Keeps: 2.5f),
        ["Unicorn"] = new(3.6f, PetClips.Prance, Roams: 2),
        ["Fox"] = new(4, PetClips.Run, Digs: .3f, Roams: 2, Keeps: 2.8f),
        ["Panda"] = new(2.6f, PetClips.Run, Roams: 2, Rests: PetClips.Sleep, Greets: PetClips.RollOver),
        ["Bunny"] = new(3.4f, PetClips.Hop, Digs: .6f, Roams: 2),
        ["Turtle"] = new(1.8f, PetClips.Walk, Roams: 2, Keeps: 3.2f),
        ["Owl"] = new(3.6f, PetClips.Flutter, Roams: 2, Keeps: 3, Rests: PetClips.Sleep),
    };

    private static readonly MeshRecipe HoleRim = new("Pet Hole", 900, static () =>
    {
        // The dark disc reaches to .27, well under a ring whose middle line is at .28, so no gap
        // shows between them.
        var hole = new Shape(Kit.Torus(.28f, .07f, 22, 2).Scale(1, .7f, 1).Paint(0x9A6240, 0xC08552),
            Kit.Cylinder(.27f, .02f, .004f, 22).At(0, .02f, 0).Paint(0x5A3826));
        // These clods lie .41 to .43 from the middle, outside the rim and the trigger, both of
        // which end at .35.
        foreach (var (x, z, size) in ((float, float, float)[])[(.42f, -.06f, .07f), (-.40f, .10f, .06f), (.30f, .28f, .05f),
            (-.16f, -.40f, .08f)])
            hole.Add(Kit.Ball(size, 1).At(x, size * .4f, z).Paint(0xB47A4B));
        return hole.Ground();
    });

    private static readonly MeshRecipe Biscuit = new("Pet Biscuit", 1100, static () =>
    {
        // Laid along x and shifted by half its length of .30, the bar is centred between the knobs
        // at -.16 and .16.
        var bone = Kit.Capsule(.055f, .30f, 12).TurnZ(90).At(.15f, .06f, 0);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) bone.Add(Kit.Ball(.075f, 2).At(x * .16f, .07f, z * .055f));
        return bone.Paint(0xE0A25C, 0xFFD79A).Ground();
    });

    /// <summary>
    /// Stars are for a pet that appears, Clouds for one that leaves, Crumbs for an eaten treat. The
    /// negative Gravity lets the clouds drift upwards.
    /// </summary>
    private static readonly ParticleStyle
        Stars = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.PinkLight], Glow = .7f, Size = .3f, Speed = 2.6f,
            Spread = 85, Gravity = 2, Drag = .7f, Life = .7f,
        },
        Clouds = new()
        {
            Mesh = Play.PlainBall, Colours = [Palette.White, Palette.Cream], Glow = .4f, Size = .34f, Speed = 1.1f, Spread = 100,
            Radius = .3f, Gravity = -.5f, Drag = .8f, Life = .6f
        },
        Crumbs = new() { Mesh = Play.PlainBall, Colours = [Palette.WoodLight, Palette.Cream], Size = .07f, Speed = 1.6f, Spread = 70, Life = .5f };

    /// <summary>Rises over a head and is gone.</summary>
    private static readonly Clip Rising = new Clip("Heart", 1.3f)
        .Move("Heart", [(0, new(0, .85f, 0)), (1, new(0, 1.55f, 0))], Ease.OutCubic)
        .Scale("Heart", [(0, 0f), (.2f, 1.15f), (.3f, 1f), (.75f, 1f), (1, 0f)])
        .Turn("Heart", [(0, new(0, -40, 0)), (1, new(0, 140, 0))], Ease.OutQuad)
        .Call<ClipPlayer>(1, static heart => heart.Object.Destroy());

    /// <summary>
    /// Rising animates the child named "Heart" and overwrites its scale, so the lasting .55 sits on
    /// "Shape" beneath it. The clip's last call destroys the object with the ClipPlayer, and the
    /// whole emote with it.
    /// </summary>
    private static readonly Template
        Heart = new(static () => new("Heart Emote") { new ClipPlayer(Rising) { PlaysAtOnce = true },
            new SceneObject("Heart", scale: 0) { new SceneObject("Shape", scale: .55f) { Treasure.Heart.Drawn() } } }),
        Hole = new(BuildHole),
        Appearing = new(static () => new("Appearing", position: new(0, .3f, 0)) { new Particles { Style = Stars, Burst = 16, IsPassing = true } }),
        Leaving = new(static () => new("Leaving", position: new(0, .3f, 0)) { new Particles { Style = Clouds, Burst = 12, IsPassing = true } });

    /// <summary>A biscuit for the toy machine to throw.</summary>
    public static readonly Template Treat = new(static () =>
    {
        // Inactive, so that the burst isn't spent when the treat is created. The same object is
        // both a child of the treat and the effect that PetFood holds.
        var crumbs = new SceneObject("Crumbs", position: new(0, .1f, 0), active: false)
        {
            new Particles { Style = Crumbs, Burst = 14, IsPassing = true }
        };
        return new("Treat", layer: Layers.IgnorePicks)
        {
            Biscuit.Drawn(), new SphereCollider { Radius = .55f, IsTrigger = true }, new PetFood { _eatEffect = crumbs },
            new ContactShade { Radius = .2f, Floor = 0 }, crumbs,
        };
    });

    /// <summary>The engine with the ground that pets walk on: all open floor, around whatever stands there.</summary>
    /// <param name="items">Whose children stand in the way.</param>
    public static SceneObject Build(SceneObject items)
    {
        // One and the same ground goes to the engine, into the scene and to the FurnitureWatch;
        // separate ones would leave pets walking on a ground that nobody watches.
        var ground = new WalkGround { Size = new(42, 30), Margin = .22f, ObstacleLayers = Layers.Pickable | Layers.Mask(Layers.IgnorePicks) };
        var fallback = new SceneObject("Pet's Place", position: new(.8f, 0, -.6f));
        return new SceneObject("Pets")
        {
            new PetsEngine { _navMesh = ground, _petSpawnLocation = fallback.Transform, _petAppearEffect = Appearing, _petDestroyEffect = Leaving,
                _equip = Equip },
            new SceneObject("Walking Ground", position: new(0, 0, 10)) { ground, new FurnitureWatch { Ground = ground, Items = items } }, fallback,
        };
    }

    /// <summary>
    /// Expects a pet that already has an Animator, PetVisuals and a child "Rig"; without the rig it
    /// fails on a null reference.
    /// </summary>
    private static void Equip(SceneObject pet, IPetConfig config)
    {
        var way = Ways.GetValueOrDefault(config.Id.Value.GetOrElse(""), Usual);
        // Has to come before the new Animator is added: until then the pet's own is the one to be
        // found.
        pet.Require<Animator>().Enabled = false;       // the one for screens
        var moves = new Animator(way.Moves);
        var agent = new WalkAgent { Enabled = false, Radius = .25f, BrakesAtEnd = true, MakesRoom = true };
        // Set for each pet, as the table only names the value. The Turtle gets 1.8 / WalkSpeed,
        // the hopping Bunny simply 1.
        moves.Set("Pace", way.Pace);
        pet.Add(moves);
        pet.Add(agent);
        pet.Add(new ContactShade { Radius = .3f, Floor = 0 });
        pet.Add(new SphereCollider { Radius = .42f, Centre = new(0, .35f, 0), IsTrigger = true });
        var life = new PetBehaviour
        {
            _visuals = pet.Require<PetVisuals>(), _agent = agent, _animator = moves, _moveSpeed = way.Speed, _holeDigChance = way.Digs,
            _wanderRadius = way.Roams,
            _maxDistanceFromPlayer = way.Keeps, _disengageDistance = Loyalty, _holeTemplate = Hole, _heartEmoteTemplate = Heart,
        };
        pet.Add(life);
        pet.Find("Rig")!.Add(new PlaysToUs { TurnsAtRestOnly = true });
        // Needs the very Animator built above, whose table goes between "Idle" and "Nap" by
        // Dozing.Sign.
        pet.Add(new Dozing { Pet = life, Moves = moves });
    }

    private static SceneObject BuildHole()
    {
        // HoleReady is called only at the end of the first clip, when the rim has its full size.
        // Both clips move the child "Rim" by name, and it starts at scale 0 so that nothing shows
        // before.
        var clips = new ClipPlayer(
            new Clip(PetHole.APPEAR, .45f).Scale("Rim", [(0, 0f), (1, 1f)], Ease.OutBack).Call<PetHole>(1, static hole => hole.HoleReady()),
            new Clip(PetHole.DISAPPEAR, .6f).Scale("Rim", [(0, 1f), (1, 0f)], Ease.InBack));
        return new("Hole", layer: Layers.IgnorePicks)
        {
            clips, new PetHole { anim = clips }, new SphereCollider { Radius = HoleRadius, IsTrigger = true },
            new SceneObject("Rim", scale: 0) { SectionParts.Airy(HoleRim) },
        };
    }
}

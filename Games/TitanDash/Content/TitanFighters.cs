/*
 * Builds the runner, the titan and three likenesses of them (raging, fleeing, dizzy) from
 * Figure.Create. Build makes what both fighters share; Runner and Titan then tune the body and
 * capsule it hands out, and tie animator, level plate and effects together by passing the same
 * instances to several components. The likenesses go round Build and have no physics from here,
 * only looks and a single animation. Limbs are found by name, such as "Hips" or "Arm.L", and no
 * missing one is handled, so the names in the figure's rig must stay as they are.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The runner and the titan: puppets of one build, with strong arms, who grow with their level.</summary>
internal static class TitanFighters
{
    /// <summary>
    /// TitanBuild scales the titan's rig and also the height of his plate. OverCap serves the
    /// runner twice, as the height of his plate above the figure and as its Nearness.
    /// </summary>
    private const float ShoulderWide = .36f, RunPace = 1.45f, TitanBuild = 1.05f, OverHat = .8f, OverCap = .3f;

    /// <summary>How wide the runner touches the road, whatever his size: it is divided by the length of his scale.</summary>
    private const float Reach = .36f * 1.7320508f;

    /// <summary>Behind the shoulders, and between moustache and chin.</summary>
    private static readonly Vector3 Collar = new(0, .42f, -.27f), InBeard = new(0, Figure.HeadMiddle - .07f, .12f);

    /// <summary>
    /// The centre of the capsule for runner and titan alike.
    /// </summary>
    private static readonly Vector3 Middle = new(0, Figure.Hip + .2f, 0);

    /// <summary>Nobody on the road has this colour: while it lasts, each one counts.</summary>
    private static readonly Material Rage = new("Rage") { Colour = Palette.Violet, Cover = Palette.Pink.Fade(.28f) };

    /// <summary>
    /// Made afresh at each reading, as a copy that leaves Outfit.Player untouched. Runner and
    /// Raging both start from it, so the two stay dressed alike.
    /// </summary>
    private static Outfit RunnerOutfit =>
        Outfit.Player with { Clothes = FighterMeshes.Champion, Trousers = Palette.BlueDark, Shoes = Palette.Red, Scarf = null };

    /// <summary>
    /// Returns the component, not the object: the whole runner hangs together under an outer object
    /// that is reached through it.
    /// </summary>
    public static TitanDashCharacterVisuals Runner()
    {
        var fighter = Build("Fighter", RunnerOutfit, out var body, out var capsule);
        var moves = FighterClips.Runner();
        moves.Set("Pace", RunPace);
        var feet = new FootstepAnimationEventBehaviour();
        body.Locked = Axes.Turn;        // who falls lies still
        body.Friction = 1;
        // Stored with the length of the scale (1, 1, 1) multiplied in, about .624. Divided by the
        // length at scale 1, 1.732, it gives .36; at scale 2 it is .624 / 3.464 = .18, which the
        // doubled size brings back to .36 on the road.
        capsule.Radius = Reach;
        // Jolt puts its source on the fighter while this initialiser runs. The limbs are looked up
        // here too, so the figure must be complete by now.
        var fight = new TitanDashFightAnimator
        {
            _player = true, _mainRigidBody = body, _mainCollider = capsule, _animator = moves, _impulseSource = Jolt(fighter),
            _flyHeight = 1.1f, _flySpeedPerUnit = 48, _flyEndForce = new(0, 3.5f, 9), _flyEndTorque = new(1, 0, 0), _rbMaxXMovement = 1.6f,
            FigureRoot = fighter.FindDeep("Hips")!.Transform, FigureHead = fighter.FindDeep("Head")!.Transform,
        };

        var level = new Label("", Theme.Floating(36, Theme.Way));
        var plate = WorldPanel.WithText("Level", level, new(0, Figure.Height + OverCap, 0));
        plate.Require<WorldPanel>().Nearness = OverCap;     // there are higher hats than the cap
        plate.Add(new Modest());
        var flames = new Particles { Style = TitanEffects.Flames };
        // The boots hang on the legs from the start; the visuals get them as slots below.
        SceneObject right = Shoe(fighter, "Leg.R"), left = Shoe(fighter, "Leg.L");
        var coat = new Coat();
        // Cloth, Collected and GateEntered all run in the order of the Color values, so one
        // colour's number picks the matching entry from each. A new colour needs its place in all
        // of them.
        var visuals = new TitanDashCharacterVisuals
        {
            _animator = moves, _fightAnimator = fight, _footstepAnimationBehaviour = feet, _meshRenderer = coat,
            _movementUpdateResponsiveness = 11, _movementSensitivity = 1.3f, _forwardMovementSpeed = 9.5f, _startAcceleration = 3.2f,
            _turnAnimationSensitivity = .55f, _sizeLevelText = level, _sizeLevelObject = plate,
            _rageModeMaterial = Rage,
            _colorMaterials = Teams.Cloth, _characterCollectedEffectTemplate = TitanEffects.Collected,
            _colorGateEnteredEffectTemplate = TitanEffects.GateEntered,
            _coinCollectedEffectTemplate = TitanEffects.CoinCollected, _sizePlusOneEffect = TitanEffects.PlusOne,
            _sizeMinusOneEffect = TitanEffects.MinusOne,
            _rageModeParticles = [flames], _rageModeTransitionEffectTemplate = TitanEffects.Transition, _shoeSlotRight = right, _shoeSlotLeft = left,
        };
        fighter.Add(moves);
        // One instance for both uses: Glancing gets the very component that sits on the fighter.
        var back = new GlancesBack { Away = 0, HoldsHeadUp = .4f };
        fighter.Add(new Glancing { Moves = moves, Neck = fighter.FindDeep("Neck")!.Transform, Back = back });
        fighter.Add(back);
        // Asks the animator anew at each call, so the stars follow the state Down and need no
        // signal when it begins or ends.
        fighter.Add(new SeesStars { IsHit = () => moves.StateOf() == FighterClips.Down });
        fighter.Add(feet);
        WearCape(fighter);
        fighter.Add(fight);
        fighter.Add(new CharacterCollider { _characterVisuals = visuals });
        var dust = RunnerDust.Build();
        dust.Add(new Modest());
        // Level, flames and dust stand beside the fighter, not under him, so what moves or turns
        // him alone does not carry them along. The new object needs no variable, as the visuals
        // inside it lead back to it.
        _ = new SceneObject("Runner", layer: Layers.Player)
        {
            visuals, coat, fighter, plate,
            new SceneObject("Flames", position: new(0, .12f, -.35f)) { flames, new Modest(), new BacksRunner() }, dust,
        };
        return visuals;
    }

    /// <summary>How he will look who runs in rage.</summary>
    public static SceneObject Raging()
    {
        var likeness = Figure.Create(RunnerOutfit, "Raging");
        StrengthenArms(likeness, RunnerOutfit);
        WearCape(likeness);
        // Looked for among inactive objects too, since the rack may be switched off in a new
        // figure.
        var rack = likeness.GetInChildren<HatRack>(includeInactive: true)!;
        (rack.IsPlayers, rack.IsOnScreen) = (true, true);
        // Taken from the same material that Runner passes on for rage, so a change to Rage shows
        // in both.
        likeness.Add(new Coat { Colour = Rage.Colour, Cover = Rage.Cover });
        likeness.Add(new Animator(new StateTable().Add("Run", FigureClips.Run)));
        return likeness;
    }

    /// <summary>A titan who has seen him coming.</summary>
    public static SceneObject Fleeing(Outfit outfit)
    {
        var likeness = Figure.Create(outfit, "Fleeing");
        StrengthenArms(likeness, outfit);
        likeness.Add(new Animator(new StateTable().Add("Run", FigureClips.Run)));
        return likeness;
    }

    /// <summary>The titan once he has been beaten: sits on the ground, and all goes round.</summary>
    public static SceneObject Dizzy(Outfit outfit)
    {
        var likeness = Figure.Create(outfit, "Dizzy");
        StrengthenArms(likeness, outfit);
        GrowBeard(likeness, outfit);
        likeness.Add(new Animator(new StateTable().Add("Dizzy", FighterClips.Dizzy)));
        // Build gives this to real fighters; a likeness needs its own. It is wider than theirs, .6
        // against .5, for one who sits.
        likeness.Add(new ContactShade { Radius = .6f });
        likeness.Add(new SeesStars());
        return likeness;
    }

    /// <summary>Waits at the end of the road, and is thrown about when he has lost.</summary>
    public static SceneObject Titan(Outfit outfit)
    {
        var titan = Build("Titan", outfit, out var body, out var capsule);
        // In this code the titan wears the tag "Player"; Runner sets none. Look at who searches
        // for the tag before changing it.
        titan.Tag = "Player";
        GrowBeard(titan, outfit);
        body.Mass = 4;
        body.Locked = Axes.Turn;        // however far he is thrown, his face stays with us
        // A plain radius, without the factor for scale that the runner's has.
        capsule.Radius = .3f;
        FigureBones.Add(titan);
        var moves = FighterClips.Titan();
        // Only the rig grows: the object with body and capsule keeps its own scale. The plate
        // hangs on that object and not on the rig, which is why its height is multiplied by
        // TitanBuild by hand.
        titan.Find("Rig")!.Transform.LocalScale = new(TitanBuild);
        var level = new Label("", Theme.Floating(44, Theme.Stop));
        var plate = WorldPanel.WithText("Level", level, new(0, Figure.Height * TitanBuild + OverHat, 0));
        plate.Add(new ClearOfCounters());
        var boss = new BossCollider();
        // One source for two users: the collision manager and the fight animator both get it. Jolt
        // has already added it to the titan, so it must not be added again.
        var jolt = Jolt(titan);
        titan.Add(plate);
        titan.Add(boss);
        titan.Add(moves);
        titan.Add(new Glancing { Moves = moves, Neck = titan.FindDeep("Neck")!.Transform });
        titan.Add(new CollisionImpulseManager
        {
            _impulseSource = jolt, _impactEffect = TitanEffects.Impact, _impactEffectSmall = TitanEffects.SmallImpact,
            _smallEffectMinCollisionVelocity = 1.5f,
        });
        // Leaves _player unset, where Runner sets it, and gets the level label, plate and collider
        // of the boss instead.
        titan.Add(new TitanDashFightAnimator
        {
            _mainRigidBody = body, _mainCollider = capsule, _animator = moves, _impulseSource = jolt, _bossLevelText = level,
            _bossLevelObject = plate, _bossCollider = boss, _rbMaxXMovement = 1.6f, FigureRoot = titan.FindDeep("Hips")!.Transform,
            FigureHead = titan.FindDeep("Head")!.Transform,
        });
        return titan;
    }

    /// <summary>
    /// Leaves open what differs: the capsule's radius, the locked axes, the animator and the fight
    /// itself are set by the caller through the out parameters. The body starts kinematic, so
    /// physics does not push the fighter until something releases it.
    /// </summary>
    private static SceneObject Build(string name, Outfit outfit, out Body body, out CapsuleCollider capsule)
    {
        var fighter = Figure.Create(outfit, name);
        fighter.Layer = Layers.Player;
        StrengthenArms(fighter, outfit);
        fighter.Add(new BlowFeel
        {
            RightFist = fighter.FindDeep("Slot.R")!.Transform, LeftFist = fighter.FindDeep("Slot.L")!.Transform,
            Foot = fighter.FindDeep("Leg.R")!.Transform,
        });
        fighter.Add(body = new Body { IsKinematic = true, SpinDrag = .8f, Drag = .12f });
        fighter.Add(capsule = new CapsuleCollider { Height = .6f, Centre = Middle });
        fighter.Add(new ContactShade { Radius = .5f });
        return fighter;
    }

    /// <summary>
    /// A child of the head, so it nods along. It takes the hair colour of the outfit passed in, so
    /// Titan and Dizzy match only when they are given the same one.
    /// </summary>
    private static void GrowBeard(SceneObject titan, Outfit outfit) => titan.FindDeep("Head")!.Add(
        new SceneObject("Grimness", position: new(0, Figure.HeadMiddle, 0)) { FighterMeshes.Grimness.Drawn(outfit.HairColour) });

    /// <summary>One sees from afar which way he runs, and whose colour he wears.</summary>
    private static void WearCape(SceneObject hero)
    {
        var cloth = FighterMeshes.Cape.Drawn(Palette.Red);
        // The same mark as on the hips, so that the cape goes with the clothes when the coat
        // changes colour.
        cloth.Coated = Tints.First;
        hero.FindDeep("Hips")!.Add(new SceneObject("Cape", Collar) { cloth, new Fluttering() });
    }

    /// <summary>
    /// Works on a figure that is already built: it moves the arms out to -.36 and .36, swaps their
    /// mesh and overwrites their colours. It also decides what a coat may dye: Tints.None keeps
    /// skin and trousers as they are, Tints.First opens the hips.
    /// </summary>
    private static void StrengthenArms(SceneObject fighter, Outfit outfit)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var arm = fighter.FindDeep(side < 0 ? "Arm.L" : "Arm.R")!;
            arm.Transform.LocalPosition = new(side * ShoulderWide, Figure.Shoulder, 0);
            var look = arm.Require<MeshRenderer>();
            (look.Mesh, look.Colour, look.SecondColour, look.Coated) = (FighterMeshes.StrongArm, outfit.Skin, Rgba.White, Tints.None);
            fighter.FindDeep(side < 0 ? "Leg.L" : "Leg.R")!.Require<MeshRenderer>().Coated = Tints.None;
        }

        fighter.FindDeep("Hips")!.Require<MeshRenderer>().Coated = Tints.First;
    }

    /// <summary>
    /// Adds the source and returns it, since the caller must hand the same one to whatever sets it
    /// off. The push is mostly downwards.
    /// </summary>
    private static ImpulseSource Jolt(SceneObject fighter)
    {
        var jolt = new ImpulseSource { Strength = new(.05f, -.16f, 0), Seconds = .3f };
        fighter.Add(jolt);
        return jolt;
    }

    /// <summary>Golden boots over the plain ones.</summary>
    private static SceneObject Shoe(SceneObject fighter, string leg)
    {
        // Lowered by the hip's height from where the leg begins, to come down at the foot; as a
        // child of the leg it swings along with each step.
        var shoe = new SceneObject("Shoe", position: new(0, -Figure.Hip, .03f)) { FighterMeshes.GoldenBoot.Drawn() };
        fighter.FindDeep(leg)!.Add(shoe);
        return shoe;
    }
}

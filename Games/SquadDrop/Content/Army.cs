/*
 * Makes the fighters of squad drop, one army for each of two seasons. An army holds a template for
 * each troop, whose recipe is Build: it takes the numbers from Skills, dresses a figure, puts
 * tools in its slots and wires all of it into a SquadDropUnit with body, collider and feel. Sentry
 * goes past the templates and calls Build directly, with a height and a shot of its own.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The fighters of a season, as templates. Who beats whom is written in these numbers.</summary>
public sealed class Army
{
    /// <summary>Of puppets beside their castles.</summary>
    private const float Size = .92f, GiantSize = 1.62f;

    /// <summary>How much larger they are drawn than they count in the fight, so that one sees faces.</summary>
    internal const float Larger = 1.14f;

    /// <summary>A bar hangs so far above its point.</summary>
    internal const float BelowBar = 1;

    /// <summary>Light enough for a blow to throw them.</summary>
    private const float Weight = .05f;

    /// <summary>
    /// Static fields are set in the order written, so Cloth and Impact still hold their defaults
    /// while these two are constructed. Build reads both and must not run that early.
    /// </summary>
    public static readonly Army Summer = new(Season.Summer), Winter = new(Season.Winter);

    private static readonly Rgba Cloth = 0x4B4270;

    private static readonly ParticleStyle Impact = new()
    {
        Mesh = Sandpit.Hit, Size = .62f, SizeSpread = .2f, Speed = 0, Radius = .1f, Gravity = 0, Life = .2f, Spin = 0,
    };

    private readonly Season season;
    private readonly Template<SquadDropUnit>[] templates;
    private readonly Shots shots;
    /// <summary>
    /// Counts the figures built by this army, so that outfits differ: the seeds run 1, 4, 7 and so
    /// on.
    /// </summary>
    private int number;

    private Army(Season season)
    {
        this.season = season;
        shots = new(season);
        // The indexer uses the troop's value as position, so the values of Troop must run from 0
        // without gaps.
        templates = [.. Enum.GetValues<Troop>().Select(troop => new Template<SquadDropUnit>(() => Build(troop, Skills.Of(troop))))];
    }

    public Template<SquadDropUnit> this[Troop troop] => templates[(int)troop];

    public static Army Of(Season season) => season.IsWinter ? Winter : Summer;

    /// <summary>An archer who stands on something and stays there, whoever comes.</summary>
    /// <param name="height">Of what he stands on.</param>
    public SceneObject Sentry(string name, bool isOwn, Vector3 place, float height, float health, SceneObject stand)
    {
        // Sight equals reach, so whomever he notices he can already hit, which suits a speed of 0.
        var skills = Skills.Of(Troop.Archer) with { Health = health, Damage = 1.8f, Speed = 0, Sight = 4.2f, Reach = 4.2f };
        var post = Build(Troop.Archer, skills, height, isOwn, Shots.LobbedArrow);
        (post.Name, post.Transform.LocalPosition) = (name, place);
        post.Add(stand);
        return post;
    }

    /// <param name="height">Of what he stands on.</param>
    /// <param name="isOwn">On which side he is until he is sent for one.</param>
    /// <param name="shot">None: that of his kind, if it has any.</param>
    private SceneObject Build(Troop troop, Skills skills, float height = 0, bool isOwn = true, Template<SquadDropProjectile>? shot = null)
    {
        bool isGiant = troop == Troop.Giant;
        float size = isGiant ? GiantSize : Size;
        var outfit = Outfit.Guest(number++ * 3 + 1) with { Hair = Hairs.Short, Shirt = Rgba.White, Trousers = Cloth, Shoes = Cloth };
        var figure = isGiant ? Figure.Create(outfit) : PlainFigure.Create(outfit);
        (figure.Transform.LocalScale, figure.Transform.LocalPosition) = (new(size), new(0, height, 0));
        var animator = height > 0 ? TroopClips.Sentry() : TroopClips.AnimatorOf(troop);
        figure.Add(animator);
        // Collects the parts that take the side's colour before anything is put on. Wear adds its
        // things to this list, while those put in by Hold alone, such as bow and hammer, stay out.
        List<MeshRenderer> sided = [.. figure.FindDeep("Hips")!.GetAllInChildren<MeshRenderer>(true)
            .Where(static part => (part.Coated & Tints.First) != 0)];
        Wear("Prop Slot", troop == Troop.Runner ? season.Band : season.Helmet);
        if (troop == Troop.Fighter) Wear("Slot.R", Sandpit.Spade);
        if (troop == Troop.Archer) Hold("Slot.L", Tools.Bow);
        if (troop == Troop.Giant) Hold("Slot.R", Tools.Hammer, 1.5f);
        if (troop == Troop.Bomber)
            figure.FindDeep("Hips")!.Add(new SceneObject("Balloon", new Vector3(0, 1.42f, .04f)) { Sandpit.Balloon.Drawn(season.Shot) });

        var hand = new SceneObject("Hand", new Vector3(0, height + .78f * size, .4f));
        // Stands beside the enlarged figure, not inside it, so Larger is multiplied in here: a
        // giant's point is at 1.62 * 1.62 * 1.14 - 1, about 1.99.
        var top = new SceneObject("Top", new Vector3(0, height + 1.62f * size * Larger - BelowBar, 0));
        var (weapon, attack) = TroopClips.NamesOf(troop);
        if (troop == Troop.Archer) shot ??= Shots.Arrow;
        if (troop == Troop.Bomber) shot ??= shots.Balloon;
        // Must come after the default shots are chosen: whoever has a shot gets no impact of his
        // own.
        Particles[] blows = shot is not null ? [] : [new() { Style = isGiant ? Impact with { Size = 1.3f } : Impact }];
        // Divided by size because the figure is scaled by it: a reach of 1 gives .87 inside a
        // figure of .92, which is .8 outside.
        foreach (var blow in blows) figure.Add(new SceneObject("Impact", new Vector3(0, .8f, skills.Reach * .8f / size)) { blow });
        // The move animation runs at speed over size and stride, so that steps fit the ground
        // covered. The scale for the UI is divided by Larger to undo the enlargement.
        var unit = new SquadDropUnit
        {
            _playerTeam = isOwn, _cost = skills.Cost, _health = skills.Health, _damage = skills.Damage, _speed = skills.Speed, _width = skills.Width,
            _detectionDistance = skills.Sight, _attackDistance = skills.Reach, _attackBeginDelay = skills.Begin, _attackCooldownDelay = skills.Rest,
            _animator = animator, _healtBarPoint = top.Transform, _renderers = [.. sided], _onlyColorPredefinedRenderers = true,
            _weaponAnimationName = weapon, _attackAnimationName = attack, _attackParticles = blows,
            _projectile = shot, _projectileSpeed = troop == Troop.Bomber ? 6.5f : 11, _projectileLaunchPoint = hand.Transform,
            _moveAnimationSpeed = skills.Speed / size / (troop == Troop.Runner ? FigureClips.RunSpeed : FigureClips.WalkSpeed),
            _uiScale = (isGiant ? .66f : troop == Troop.Bomber ? .86f : 1) / Larger, _uiRotation = new(0, troop == Troop.Archer ? -24 : 0, 0),
        };
        figure.Add(new Gasping { IsAfraid = () => unit.Target != null && !unit.Dead });      // a battle cry

        // Enlarging about the ground would lift the feet as well, so Drawn is lowered: at height 2
        // they rise to 2.28 and come back by .28. The collider keeps the size without Larger and
        // reaches from the ground over the stand up to the head.
        return new SceneObject(troop.ToString(), layer: Field.Fighters)
        {
            unit, new Coat(),
            new Body { IsKinematic = true, Mass = isGiant ? Weight * 2 : Weight, Locked = Axes.Turn, Friction = .7f, SpinDrag = .6f },
            new CapsuleCollider
            {
                Radius = .3f * size, Height = height + 1.5f * size, Centre = new(0, (height + 1.5f * size) / 2, 0),
                Meets = Layers.Mask(Field.Shots, Layers.Ground),
            },
            new TroopFeel { Unit = unit, Look = figure.Transform, Size = size }, hand, top,
            new SceneObject("Drawn", new Vector3(0, height * (1 - Larger), 0), scale: Larger) { figure },
        };

        void Wear(string slot, MeshRecipe thing) => sided.Add(Hold(slot, thing));

        // The slot must exist in the figure; the renderer is returned so that Wear can list it for
        // colouring.
        MeshRenderer Hold(string slot, MeshRecipe thing, float scale = 1)
        {
            var look = thing.Drawn();
            figure.FindDeep(slot)!.Add(new SceneObject(thing.Name, Vector3.Zero, scale: scale) { look });
            return look;
        }
    }
}

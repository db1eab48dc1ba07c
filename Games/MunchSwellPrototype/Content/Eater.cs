/*
 * Puts together everything that belongs to one eater: the player with its look and sounds, the
 * camera, the screen and the sphere that notices food. Build is an iterator, so nothing is made
 * until somebody enumerates it, and each enumeration makes a new set. Nearly all its lengths are
 * multiples of the size at the start, which keeps a small and a large eater alike in proportion.
 * The storm and the creature share one MunchSwellCharacter and differ in look, numbers and a few
 * added components.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who eats: a furry ball, or the wind.</summary>
public static class Eater
{
    private const float Lens = 30;

    /// <summary>What he eats in quick succession is told in different places: steps that lead each number far away from those before it.</summary>
    private static readonly Vector2 GainStep = new(.755f, .570f), GainRoom = new(660, 250);

    /// <summary>How the camera looks down on them, and from how far by their size. The storm is taller than it is wide.</summary>
    private static readonly (float Pitch, float Distance) OnCreature = (37, 6), OnStorm = (38, 6);

    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = Breakfast.Crumb, Colours = [0xE8AE62, 0xFFD899, 0xFF9DB8, Palette.White], Size = .42f, Speed = 3.4f, Spread = 88, Gravity = 8,
        Life = .5f, Radius = .2f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.YellowLight, Palette.White], Size = .30f, Speed = 3.8f, Spread = 88,
        Gravity = 5, Life = .8f, Radius = .5f, Glow = .5f,
    };

    /// <summary>
    /// Has a Rate because it streams all the time under the storm, where the crumbs and stars get
    /// their number from the Burst given at each use.
    /// </summary>
    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Colours = [new(255, 255, 255, 130), new(246, 231, 196, 130)], Size = .26f, Speed = 1.2f, Spread = 90,
        Gravity = -.3f, Drag = .8f, Life = .6f, Radius = .3f, Rate = 16, Growth = 1.6f,
    };

    /// <summary>How fast somebody is who can take things of a size.</summary>
    public static float PaceAt(float size) => 2.3f * MathF.Pow(size / .3f, .6f);

    public static SceneObject Creature() => Art.Creature.Create(new(0x2FA9E8, 0xDDF6FF, CreatureBuild.Round, CreatureCrest.Ears));

    /// <param name="size">How large it is at first: 1 is a metre across.</param>
    public static IEnumerable<SceneObject> Build(bool isStorm, float size, Mood air)
    {
        var player = OlderPlayer.Build(heading: 180);
        // Pace grows more slowly than size: 2.3 at size .3, but only about 5.3 at 1.2, four times
        // as large.
        player.Require<PlayerController>().moveSpeed = PaceAt(size);
        var look = isStorm ? Funnel.Build() : Creature();
        SceneObject head = new("Head") { look, new ContactShade { Radius = isStorm ? .40f : .62f } };
        var mouth = look.FindDeep("Eat Point");
        // The funnel brings no eat point, so it gets one here; from now on mouth is not null, and
        // the eater can take its transform.
        if (mouth == null) head.Add(mouth = new SceneObject("Eat Point", new Vector3(0, .6f, 0)));
        // Both hang under the head and so grow with it. The eater gets the outer one as the parent
        // and the inner one as the point itself.
        SceneObject pivot = new("Suck Points", new Vector3(0, isStorm ? .95f : .8f, 0)), middle = new("Suck Point");
        pivot.Add(middle);
        head.Add(pivot);
        if (isStorm)
        {
            // The gusts are children of the look and are enlarged with it; the dust hangs on the
            // head and is not.
            look.Transform.LocalScale = new(1.25f);
            look.Add(Funnel.Gusts());
            head.Add(new SceneObject("Dust") { new Particles { Style = Dust, IsEmitting = true } });
            player.Add(new MunchSwellTornado());
        }

        player.Add(head);
        // Stays null for the storm, so whoever uses the eater's _animator has to check it first,
        // as Feast does before its cheer.
        var moves = isStorm ? null : CreatureClips.Animator();
        if (moves != null)
        {
            look.Add(moves);
            player.Require<PlayerController>().animator = moves;
        }

        var (pitch, distance) = isStorm ? OnStorm : OnCreature;
        // The distance counts for size .3: a creature of .3 is seen from 6 away, one of .6 from
        // 12.
        var shot = SceneCamera.Follow(player.Transform, pitch, 0, distance * size / .3f, Lens, new(0, size * .4f, size * 1.25f));
        (SoundSource eat, SoundSource grow) = (new()
        {
            Clip = isStorm ? SoundBook.Whoosh : SoundBook.Crunch, Volume = .8f
        }, new() { Clip = SoundBook.LevelUp });
        var screen = Screen(out var bar, out var level, out var progress, out var texts, out var notices);
        // Starts with the same 4.5 per size that Appetite uses, so Appetite leaves the radius
        // alone until the head has grown enough to be more than 4 % off.
        var reach = new SceneObject("Reach")
        {
            new Body { IsKinematic = true, UsesGravity = false }, new SphereCollider { Radius = size * 4.5f, IsTrigger = true }
        };
        // Caught by the gain template below and raised each time that makes a label, so successive
        // labels get different places.
        int meals = 0;
        // For a creature of size .3 this gives a mouth of radius .186 and height .6, a first
        // eating capacity of .3 and a first growth threshold of 5.1; a storm of that size has
        // radius .3 and threshold 3.6. The outline checker is null only until the next statements.
        var eater = new MunchSwellCharacter
        {
            _eatPoint = mouth.Transform, _outlineChecker = null!, _head = head.Transform, _animator = moves, _camera = shot.Require<VirtualCamera>(),
            _playerController = player.Require<PlayerController>(),
            _eatCollider = new() { Radius = size * (isStorm ? 1 : .62f), Height = size * 2, Centre = new(0, size * .5f, 0), IsTrigger = true },
            _eatEffect = new(static () => new("Crumbs") { new Particles { Style = Crumbs, Burst = 4, IsPassing = true } }),
            _scaleUpEffect = new(static () => new("Grown") { new Particles { Style = Stars, Burst = 16, IsPassing = true } }),
            _levelSlider = bar, _levelText = level, _levelProgressText = progress, _eatenTextParent = texts, _sizeUpParent = notices,
            _eatenSizeTextTemplate = new(() => new("Gain", GainAt(meals++)) { new Label("", Theme.Floating(56, Theme.Go)) }),
            _sizeUpNotification =
                new(static () => new("Size Up", RectTransform.At(Anchor.Centre, 0, 0, 900, 200))
                {
                    new Label("Size up!", Theme.Title(96, Theme.Treat)), new Notice()
                }),
            _eatSound = eat, _growSound = grow, _air = air, _startShadowDistance = 20 * size, _shadowDistanceIncrease = 26 * size,
            _startScale = size, _growMultiplier = size * .26f, _eatCapacityBaseValue = size, _eatCapacityLevelMultiplier = .42f,
            _growTheshold = size * (isStorm ? 12 : 17), _growThresholdMultiplier = 1.46f,
            _eatColliderSizeMultiplier = .36f, _zoomMultiplier = .29f, _moveSpeedMultiplier = .24f,
            _isTornado = isStorm, _suckPointsParent = pivot.Transform, _suckPoint = middle.Transform, _suckPointRadius = .68f,
            _spinTime = 1.1f, _sucktime = 3,
            _suckMoveCurve = static t => MathF.Sqrt(t), _suckScaleCurve = static t => t * t * t * t * t,
        };
        // Eater and checker need each other, and the checker takes its eater at creation, so the
        // eater is made first and gets the checker afterwards. Both must be joined before they are
        // handed out.
        var checker = new OutlineChecker { _character = eater };
        reach.Add(checker);
        eater._outlineChecker = checker;
        player.Add(eater);
        player.Add(eat);
        player.Add(new SceneObject("Voice") { grow });
        // The trigger made for the eater is placed on this child, together with the Mouth
        // component, and not on the player itself.
        player.Add(new SceneObject("Mouth") { new Mouth { Eater = eater }, eater._eatCollider });
        player.Add(SeeEater(eater));
        player.Add(new TooBig { Eater = eater });
        if (!isStorm) player.Add(new Chewing { Eater = eater });
        else
        {
            // Must sit on the same object as the eater: Feast asks the eater for it once the world
            // is empty. The creature has none, and then nothing rains.
            player.Add(new Downpour { Storm = eater });
            player.Add(new RoundItsFace { Storm = eater });
        }

        player.Add(new Appetite { Eater = eater, Air = air, Reach = reach.Require<SphereCollider>(), Shot = eater._camera });
        yield return player;
        yield return reach;
        yield return SceneCamera.Build(shot);
        yield return screen;
        yield return WayToFood.Build(eater);
    }

    /// <summary>
    /// Only the fraction of each product counts, so labels stay within 330 to either side and 125
    /// up or down. Number 0 lands at (-330, -125), number 1 at about (168, 18), number 2 at about
    /// (7, -90).
    /// </summary>
    private static RectTransform GainAt(int number) =>
        RectTransform.At(Anchor.Centre, (number * GainStep.X % 1 - .5f) * GainRoom.X, (number * GainStep.Y % 1 - .5f) * GainRoom.Y, 300, 90);

    /// <summary>Small things hide nobody, and what can be eaten is gone in a moment.</summary>
    private static ClearView SeeEater(MunchSwellCharacter eater)
    {
        const float middle = .5f, slack = .25f;
        List<Eatable> all = [];
        return new()
        {
            Hero = () => eater.Transform.Position + new Vector3(0, eater._head.LocalScale.X * middle, 0),
            Slack = () => eater._head.LocalScale.X * slack,
            Things = () =>
            {
                // Searched for only while the list is empty; after that it just shrinks, so an
                // Eatable that appears later is not noticed until all the others are gone.
                if (all.Count == 0) all.AddRange(Scenes.FindAll<Eatable>());
                // Eaten and destroyed things have to go before the query below reads their
                // members.
                all.RemoveAll(static thing => thing == null || !thing.IsAlive);
                // The capacity is read anew whenever this is enumerated, so things drop out as the
                // eater outgrows them. The query runs over the list itself, so it has to be used
                // up before the next call changes that.
                return all.Where(thing => thing.GrowthValue > eater.EatCapacity && thing._renderer != null)
                    .Select(static thing => thing._renderer!.Object);
            },
        };
    }

    /// <summary>
    /// The bar and the progress text share the place at -250, so the text lies on the bar, with the
    /// level above and the notices below. Feast later switches off the notices as a whole through
    /// the eater's _sizeUpParent.
    /// </summary>
    private static SceneObject Screen(out SliderBar bar, out Label level, out Label progress, out SceneObject texts, out SceneObject notices)
    {
        var shown = Widgets.Bar(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -250, 620, 66), 0, Theme.Treat);
        bar = shown.Require<SliderBar>();
        texts = new("Gains", RectTransform.At(Anchor.Centre, 0, 175, 10, 10));
        notices = new("Notices", RectTransform.At(Anchor.Top, 0, -385, 10, 10));
        return new("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, shown, texts, notices,
            new SceneObject("Level", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -165, 400,
                110)) { (level = new("", Theme.Floating(84, Theme.Treat))) },
            new SceneObject("Progress",
                RectTransform.At(Anchor.Top, Anchor.Centre, 0, -250, 600, 60)) { (progress = new("", Theme.OnColour(42, Theme.Treat))) },
        };
    }

    /// <summary>A word that pops up, stays for a breath and goes.</summary>
    private sealed class Notice : Component
    {
        protected override void OnStarted()
        {
            // Starts from nothing so that it can pop up; after .25 + .7 + .2 = 1.15 seconds the
            // object destroys itself.
            Transform.LocalScale = default;
            Tweens.Sequence().Append(Transform.TweenScale(1, .25f).Ease(Ease.OutBack)).Wait(.7f).Append(Transform.TweenScale(0, .2f))
                .Call(Object.Destroy).For(this);
        }
    }
}

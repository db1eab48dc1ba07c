/*
 * Creates the eater, three cameras, the level's engine and the eater's engine, and wires them
 * together by direct references. The eater comes first because the cameras and views hold his
 * transform, and his engine is made before the camera rig because the growing view needs it. The
 * objects are handed out one by one as the caller asks for them, so the eater gets his scent and
 * his clear view only after the level's engine was handed out. Going through the sequence again
 * would build a second set.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What every attempt begins with: the eater's body and the cameras around it. The food comes with the level.</summary>
internal static class EaterScene
{
    private const float Pace = 315, NearClip = 5, Reach = 1.7f;

    /// <summary>What is small is eaten as soon as the eater's shadow covers it, not where a ball would touch it.</summary>
    private const float Tread = .74f;

    /// <summary>As a share of his own size.</summary>
    private const float Large = .8f, Beside = .4f;

    /// <summary>How the level is seen while one plays, across all of it before it begins, and the boss over the eater's shoulder.</summary>
    private const float PlayHeight = 45, Lens = 28, OverviewHeight = 23, FightHeight = 22, FightLens = 32;

    public static IEnumerable<SceneObject> Build()
    {
        var eater = Eater();
        var play = new VirtualCamera { Follow = eater.Transform, FieldOfView = Lens, Damping = .18f, BlendSeconds = 1.7f };
        var overview = new VirtualCamera { FieldOfView = 36, FarClip = 500, BlendSeconds = 0 };
        var fight = new VirtualCamera { FieldOfView = FightLens, FarClip = 500, BlendSeconds = 0 };
        var shake = new ClipPlayer(FightClips.CameraAfterDefeat);
        var jolt = new SceneObject("Jolt");
        // The defeat clip moves only the empty "Jolt". The fight view reads its offset each frame,
        // multiplies it by the arena's size and adds it to the shot's place, so the place given
        // here is only the first one. The view works out its distance with a pitch of 22 written
        // into it: change FightHeight and that number together, or the camera no longer looks at
        // its aim.
        var pivot = new SceneObject("Fight Pivot")
        {
            shake, jolt, new SceneObject("Fight Shot", FightView.PlaceFor(2),
                new(FightHeight, FightView.Heading, 0)) { fight, new FightView { Eater = eater.Transform, Jolt = jolt.Transform } },
        };
        // Made here but handed out last: the growing view below needs the engine, and the engine
        // needs the cameras above.
        var engine = new MunchSwellPlayerEngine
        {
            _playerMovementSpeed = Pace, _defaultCameraNearClip = NearClip, _playerVisual = eater.Require<MunchSwellPlayerVisual>(),
            _playerCamera = play, _initialCamera = overview, _bossCamera = fight, _bossCameraAnimation = shake, _bossCameraPivot = pivot.Transform,
        };
        yield return SceneCamera.Build(
            pivot,
            new SceneObject("Overview", angles: new(OverviewHeight, 0, 0)) { overview, new FirstSight { Eater = eater.Transform } },
            new SceneObject("Play Shot", angles: new(PlayHeight, 0, 0))
            {
                play, new GrowingView { Shot = play, Eater = eater.Transform, Engine = engine }
            });
        var level = new MunchSwellLevelEngine { _projectileMinSize = .35f, _projectileMaxSize = 1.15f };
        yield return new SceneObject("Level's Engine") { level };
        // The eater must have a direct part named "Overhead". It is still inactive here, and the
        // scent is switched on and off with it.
        eater.Find("Overhead")!.Add(Scent.Build(level, eater.Transform));
        // These are functions, not values, because the eater moves and grows: each call reads his
        // present place and size. For an eater of 2 the slack is .8, and only uneaten things that
        // he can't eat and that measure at least 1.6 count as hiding him.
        eater.Add(new ClearView
        {
            Hero = () => MiddleOf(eater), Things = () => TooLargeFor(eater, level), Slack = () => eater.Transform.LocalScale.X * Beside,
        });
        yield return eater;
        yield return Ambience.Of(SoundBook.Meadow);
        yield return new SceneObject("Eater's Engine") { engine };
    }

    /// <summary>
    /// His place is at his feet and he is as tall as his scale, so half of it leads to his middle:
    /// 1 above the ground for a size of 2.
    /// </summary>
    private static Vector3? MiddleOf(SceneObject eater) => eater.Transform.Position + new Vector3(0, eater.Transform.LocalScale.X / 2, 0);

    /// <summary>What he can't eat, and what is large enough to hide him.</summary>
    private static IEnumerable<SceneObject> TooLargeFor(SceneObject eater, MunchSwellLevelEngine level) =>
        level.Food.Where(thing => thing != null && !thing.DestroyedByPlayer && !thing.IsEdible && thing.Size >= eater.Transform.LocalScale.X * Large)
            .Select(static thing => thing.Object);

    /// <summary>A ball that rolls nowhere by itself, as wide as the eater, its feet at the object's place.</summary>
    private static SceneObject Eater()
    {
        // Physics may push him but not turn him, so the display and the colliders, which hang on
        // the same object, stay upright.
        var body = new Body { Locked = Axes.Turn };
        Label level = new("", Theme.Floating(30, Theme.Video)), experience = new("", Theme.OnColour(17, Theme.Treat));
        var bar = Widgets.Bar(RectTransform.At(Anchor.Centre, 0, 0, 128, 24), 0, Theme.Treat);
        SceneObject gains = new("Gains", new Vector3(0, .1f, 0), default, .6f), cheers = new("Cheers", new Vector3(0, .12f, -1));
        var display = new SceneObject("Display", new Vector3(0, 1.42f, 0), default, .52f)
        {
            new WorldPanel { Nearness = 4, SortOrder = 2 }, bar, new SceneObject("Level", RectTransform.At(Anchor.Centre, 0, 30, 160, 36)) { level },
            new SceneObject("Experience", RectTransform.At(Anchor.Centre, 0, 0, 120, 20)) { experience },
        };
        // Inactive until somebody switches it on; the visual holds it as its player UI. Gains and
        // cheers are empty places under which the visual's prompts can appear.
        var overhead = new SceneObject("Overhead", active: false) { display, gains, cheers };
        // Everything here is measured for an eater of size 1 and grows with his scale. The sphere
        // is solid. The flat box is a trigger from .01 to .11 above his feet and .74 wide,
        // narrower than he is. The wide trigger is on an object of its own, together with the
        // highlighting, and meets only the default layer.
        return new SceneObject("Eater", layer: Layers.Player, tag: "Player")
        {
            body, new SphereCollider { Centre = new(0, .5f, 0) },
            new BoxCollider { Size = new(Tread, .1f, Tread), Centre = new(0, .06f, 0), IsTrigger = true },
            new MunchSwellPlayerVisual
            {
                _characterVisualTemplate = Wardrobe.First._characterVisuals, _playerUI = overhead, _rigidbody = body, _levelText = level,
                _experienceText = experience,
                _plusEffectText = MunchEffects.Gain, _plusEffectTextParent = gains.Transform, _experienceSlider = bar.Require<SliderBar>(),
                _levelUpPromt = MunchEffects.Bigger, _refusalPrompt = MunchEffects.TooBig, _fullPrompt = MunchEffects.Full,
                _levelUpPromtParent = cheers.Transform, EatEffect = MunchEffects.Crumbs, LevelUpEffect = MunchEffects.Grown,
                _upgradeEffect = MunchEffects.Raised,
            },
            new SceneObject("Reach", new Vector3(0, .3f, 0), layer: Layers.Player)
            {
                new SphereCollider { Radius = Reach, IsTrigger = true, Meets = Layers.Mask(Layers.Default) }, new MunchSwellHighlightSphere(),
            },
            overhead,
        };
    }
}

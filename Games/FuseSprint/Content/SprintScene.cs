/*
 * Builds, one after another, the objects that a run takes place in: cameras, stadium and light,
 * ground, shots, and the engines that drive the game. Build is an iterator, so nothing is made
 * until the caller walks through it, and the final camera, handed out early, gets two more
 * components near the end; the walk must therefore be completed. The parts are mostly joined by
 * plain references: cameras, projectiles and data objects are made first and then passed to
 * whoever uses them, so the order of the statements matters.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.FuseSprint.Levels;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The scene of every run: the stadium, the row's engine, and the cameras. The level comes into it.</summary>
internal static class SprintScene
{
    private const int PiecesBefore = 2;
    private const float TrackLength = 700, TrackFrom = -40, LawnWidth = 60;

    /// <summary>
    /// GameplayEngine and CharacterEngine share this one object, so both work with the same prices.
    /// The first price, 50, is also the UpgradePrice of the playthrough.
    /// </summary>
    private static readonly UpgradesDataConfig Upgrades = new()
    {
        _fireRate = new() { _upgradeCosts = [50, 100, 150, 200, 300, 400], _interpolationConstant = 50, _increasePerUpgrade = .5f },
        _damage = new() { _upgradeCosts = [50, 100, 150, 200, 300, 400], _interpolationConstant = 50 },
    };

    /// <summary>
    /// The playthrough's constants repeat these numbers: starting at LevelIndex 1 it expects 60 and
    /// then 70 from _levelRewards, and 60 coins and 75 experience for each win. Change them
    /// together.
    /// </summary>
    private static readonly RewardsDataConfig Rewards = new()
    {
        _levelRewards = [50, 60, 70, 80, 100], _softCurrencyForLevel = 60, _expForSuccesfulLevel = 75
    };

    public static IEnumerable<SceneObject> Build()
    {
        VirtualCamera start = Shot(new(0, 2, -4.4f), new(12.2f, 0, 0), 40), following = Shot(new(0, 4.3f, -7.5f), new(9.6f, 0, 0), 46),
            final = Shot(new(.2f, 3, -5.3f), new(8.5f, -1, 0), 46), end = Shot(new(0, 3.1f, 8.6f), new(10.8f, 180, 0), 36);
        end.BlendSeconds = 0;       // on its way to his other side it would fly through him
        following.Object.Add(new AsideCamera { Shot = following });
        yield return SceneCamera.Build(start.Object, following.Object, final.Object, end.Object);

        var land = Stadium.Build(out var lawns, out var clouds);
        var air = new Mood
        {
            SunHeight = 54, ShadowReach = 13, FogFrom = 60, FogTo = 150, FogMost = .8f, Clouding = 0, GlowAt = new(.5f, .85f),
            GlowSize = .35f, GlowStrength = .25f,
        };
        // One bend, used twice: as a component of "Air" and as the object that StadiumAir adjusts
        // in its late update. The same goes for the Mood, whose fog, sun and shadow values here
        // are only where it starts from.
        var bend = new CurveOffset();
        yield return new SceneObject("Air") { air, bend, new StadiumAir { Air = air, Bend = bend, Lawns = lawns, Clouds = clouds } };
        yield return land;
        var runUp = new SceneObject("Run-up");
        Course.Pave(runUp, -PiecesBefore, 0);
        yield return runUp;
        // The centre lies at -40 + 700 / 2 = 310, so the ground reaches from z = -40 to 660. The
        // box is 1 high and sits half a unit down, which puts its top at height 0, where the track
        // is.
        yield return new SceneObject("Ground", new Vector3(0, -.5f, TrackFrom + TrackLength / 2), layer: Layers.Ground)
        {
            new BoxCollider { Size = new(SprintMeshes.TrackWidth + .8f, 1, TrackLength) },
            // Whoever leaves the track tumbles on the lawn, and not out of the world.
            new BoxCollider { Size = new(LawnWidth, 1, TrackLength), Centre = new(0, -SprintMeshes.LawnDepth, 0) },
        };

        var hits = new Particles { Style = SprintEffects.Hits };
        var shots = new Projectiles { _blockLayers = Layers.Mask(SprintLayers.Obstacles), _mesh = SprintMeshes.Shot, hitEffect = hits };
        yield return new SceneObject("Shots") { shots, new SceneObject("Hits", Vector3.Zero, angles: new(-90, 0, 0)) { hits } };
        yield return Ambience.Of(SoundBook.Meadow);
        yield return new SceneObject("Pools") { new TemplatePoolProvider() };
        yield return new SceneObject("Gameplay Engine")
        {
            new GameplayEngine { _rewardsDataConfig = Rewards, _upgradesDataConfig = Upgrades, _startCamera = start },
        };
        yield return new SceneObject("Level Engine") { new LevelEngine() };
        var row = new CharacterEngine
        {
            _characterTemplate = Runners.CreateHero(), _followingCamera = following, _finalRunCamera = final, _endCamera = end, _projectiles = shots,
            _upgradesDataConfig = Upgrades, _rewardsDataConfig = Rewards, _coinEffectTemplate = SprintEffects.Shower,
            _blockCoinEffectTemplate = SprintEffects.BlockCoins, _statsUpgradeEffect = SprintEffects.Upgraded, _projectilePop = SoundBook.Shoot,
            _collectCharacter = SoundBook.Pop, _merge = SoundBook.Merge, _impactHit = SoundBook.Thud, _positiveGate = SoundBook.GateGood,
            _negativeGate = SoundBook.GateBad, _finalCoins = SoundBook.Coin, _flyHomeWoosh = SoundBook.Whoosh, _coinDing = SoundBook.Star,
            _startFinalRun = SoundBook.Tornado,
        };
        var jolt = new ImpulseSource { Strength = new(.05f, -.16f, 0), Seconds = .3f };
        // This has to wait until the row exists, because FinalCamera needs it. The jolt is both
        // referred to by FinalCamera and added as a component of the same object.
        final.Object.Add(new FinalCamera { Shot = final, Row = row, Jolt = jolt });
        final.Object.Add(jolt);
        yield return new SceneObject("Runners") { row };
        // The delegate keeps the one Sums object alive, and with it the time until which the hint
        // is shown.
        yield return HintLine.While(new Sums { Row = row }.Advise);
    }

    private static VirtualCamera Shot(Vector3 offset, Vector3 angles, float fieldOfView)
    {
        // The offset serves twice, as the distance to keep while following and as the object's
        // first position, while the angles go to the object alone. The object need not be
        // returned, since Build reaches it again through shot.Object.
        var shot = new VirtualCamera { FollowOffset = offset, FieldOfView = fieldOfView, Damping = .25f, BlendSeconds = .8f };
        _ = new SceneObject("Shot", offset, angles) { shot };
        return shot;
    }
}

namespace Quandrel.MunchSwell.Level;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Turns everything that is seen in a level's scene into food, and keeps what was eaten for the boss.</summary>
public sealed class MunchSwellLevelEngine : Component, IMunchSwellLevelEngine, IBossAnimationCallBacks
{
    private const float ThrowSeconds = 0.6f, Scatter = 3;

    /// <summary>Of the eater's size: what is smaller is not worth the way.</summary>
    private const float Crumb = 0.08f;

    /// <summary>How large a thrown thing is at least and at most, from corner to corner.</summary>
    public float _projectileMinSize = 0.1f, _projectileMaxSize = 1;

    /// <summary>Seconds between two sounds of what hits the boss.</summary>
    public float _damageSoundCooldown = 0.1f;

    private readonly List<MunchSwellEdibleBlock> _edibleBlocks = [];
    private readonly List<SceneObject> _eatenBlocks = [];
    private Scene? _loadedLevel;
    private IMunchSwellLevelState _levelState = null!;
    private IMunchSwellConfig _config = null!;
    private IMunchSwellLevelConfig _levelConfig = null!;
    private BossVisual? _bossVisual;
    private BossRoom? _bossRoom;
    private MunchSwellCharacterVisual? _thrower;
    private Option<ISoundsConfig> _soundsConfig;
    private float _lastDamageSoundTime, _playerSize;
    private bool _hasPlayedBossAudio;

    public event Action<SoundClip, float>? PlaySoundEvent;

    public event Action? LightHapticsEvent;

    /// <summary>All that can be eaten sooner or later.</summary>
    public IReadOnlyList<MunchSwellEdibleBlock> Food => _edibleBlocks;

    /// <summary>Crumbs count only as long as he could grow on them until something larger fits.</summary>
    public bool HasFood
    {
        get
        {
            bool hasCrumbs = false, hasMore = false;
            foreach (var block in _edibleBlocks)
            {
                if (block == null || block.DestroyedByPlayer) continue;
                if (block.IsEdible && block.Size >= _playerSize * Crumb) return true;
                hasCrumbs |= block.IsEdible;
                hasMore |= !block.IsEdible;
            }

            return hasCrumbs && hasMore;
        }
    }

    /// <summary>Nothing is left but crumbs that are not worth the way.</summary>
    public bool IsAllEaten => !_edibleBlocks.Exists(block =>
        block != null && !block.DestroyedByPlayer && (!block.IsEdible || block.Size >= _playerSize * Crumb));

    /// <summary>The nearest thing that can be eaten now; none when nothing fits.</summary>
    /// <param name="least">What is smaller is not worth the way.</param>
    public MunchSwellEdibleBlock? FindFood(Vector3 from, float least)
    {
        MunchSwellEdibleBlock? best = null;
        float nearest = float.MaxValue;
        foreach (var block in _edibleBlocks)
        {
            if (block == null || !block.IsEdible || block.DestroyedByPlayer || block.Size < least) continue;
            float distance = Vector3.DistanceSquared(block.Transform.Position, from);
            if (distance < nearest) (best, nearest) = (block, distance);
        }

        return best;
    }

    public async Task LoadLevel(
        IMunchSwellLevelConfig levelConfig, IMunchSwellConfig config, IMunchSwellLevelState levelState, IMunchSwellQueries queries,
        IHatsController hatsController, CancellationToken ct)
    {
        (_levelConfig, _config, _levelState) = (levelConfig, config, levelState);
        _loadedLevel = await Scenes.Load(levelConfig.SceneID, ct);
        _edibleBlocks.Clear();
        foreach (var root in _loadedLevel.Roots)
            foreach (var look in root.GetAllInChildren<MeshRenderer>())
                if (!IsScenery(look)) Add(look.Object.Get<MunchSwellEdibleBlock>() ?? Prepare(look));
        foreach (var block in Scenes.FindAll<MunchSwellEdibleBlock>())
            if (block.IsPredefined) Add(block);
        levelState.TotalSizeCollected.Value = 0;
        levelState.TotalSizeInLevel.Value = MathF.Floor(_edibleBlocks.Sum(static block => block.Size));
        foreach (var gift in Scenes.FindAll<SkinGift>()) gift.Initialize(queries, levelState, hatsController);
        levelState.LevelStatus.Value = MunchSwellStatic.LevelStatus.Loaded;
        levelState.PlayerSizeLevel.Subscribe(OnPlayerLevelChange).RegisterTo(DestroyToken);
    }

    public void LoadSoundsConfig(Option<ISoundsConfig> soundsConfig) => _soundsConfig = soundsConfig;

    public async Task DisposeLevel(CancellationToken ct)
    {
        if (_loadedLevel is not { } level) return;
        _loadedLevel = null;
        await Scenes.Unload(level);
        ct.ThrowIfCancellationRequested();
    }

    public void OnPlayerLevelChange(int playerLevel)
    {
        _edibleBlocks.RemoveAll(static block => block == null);
        _playerSize = _levelConfig.GetPlayerSize(playerLevel + _levelState.SizeBonus.Value);
        foreach (var block in _edibleBlocks) block.OnPlayerSizeChange(_playerSize);
    }

    public int GetEatenBlocksCount() => _eatenBlocks.Count;

    /// <summary>It has been swallowed, and waits for the boss.</summary>
    public void Keep(MunchSwellEdibleBlock eaten)
    {
        _eatenBlocks.Add(eaten.Object);
        eaten.Object.SetParent(Object);
        eaten.Object.SetActive(false);
    }

    public void LoadBoss(IMunchSwellLevelConfig levelConfig)
    {
        _bossRoom = _config.BossRoomTemplate.Create();
        _bossRoom.Setup(this);
        if (levelConfig.BossTemplate is { } boss) _bossVisual = boss.Create(_bossRoom.BossParent.Object);
        _thrower = Scenes.Find<MunchSwellCharacterVisual>();
    }

    public void AttackPlayer()
    {
        Play(static sounds => sounds.LevelFailedSound);
        if (_bossRoom != null) _bossRoom.AttackPlayerAnimation();
    }

    public void RemoveBoss()
    {
        if (_bossVisual != null) _bossVisual.Object.Destroy();
        if (_bossRoom != null) _bossRoom.Object.Destroy();
    }

    public void OnGroundSlam() => Play(static sounds => sounds.BossGroundSlamSound);

    public void FireAtBoss(bool die)
    {
        if (_eatenBlocks.Count == 0 || _bossVisual == null || _bossRoom == null || _thrower == null) return;
        var thrown = _eatenBlocks[^1];
        _eatenBlocks.RemoveAt(_eatenBlocks.Count - 1);
        if (thrown == null) return;
        if (_eatenBlocks.Count == 0) _eatenBlocks.Add(CopyForNextShot(thrown));
        thrown.Transform.LocalScale = Vector3.One;
        _bossRoom.TrailTemplate.Create(thrown);
        LightHapticsEvent?.Invoke();
        if (Clock.Time - _lastDamageSoundTime > _damageSoundCooldown)
        {
            _lastDamageSoundTime = Clock.Time;
            Play(static sounds => sounds.BossTakeDamageSound);
        }

        Throw(thrown, _thrower.EatPoint.Position, _bossVisual, _bossRoom, die);
    }

    /// <summary>What falls from a heap decides what is eaten next: the same meal has to go the same way.</summary>
    protected override void OnEnabled() => Physics.SolvesInOrder = true;

    protected override void OnDisabled() => Physics.SolvesInOrder = false;

    /// <summary>
    /// Whoever leaves before the fight leaves a level behind, which would stand in the next game. And hundreds of colliders know the
    /// engine, and physics may remember some of them for a while: it must not keep the game.
    /// </summary>
    protected override void OnDestroyed()
    {
        DisposeLevel(CancellationToken.None).Forget();
        (PlaySoundEvent, LightHapticsEvent, _levelState) = (null, null, null!);
    }

    /// <summary>On an arc that bends aside as far as it lands beside the middle.</summary>
    private void Throw(SceneObject thrown, Vector3 from, BossVisual boss, BossRoom room, bool die)
    {
        float extent = MeasureLook(thrown), x = Dice.Range(-Scatter, Scatter), y = Dice.Range(-Scatter, Scatter);
        var to = boss.TargetPoint.Position + new Vector3(x, y, 0);
        thrown.SetActive(true);
        thrown.Transform.Position = from;
        thrown.Transform.LocalScale = new(Math.Clamp(extent, _projectileMinSize, _projectileMaxSize) / MathF.Max(extent, 1e-4f));
        thrown.Transform.TweenPath([(from + to) / 2 + new Vector3(3 * x, 3 + 3 * y, 0), to], ThrowSeconds).Ease(Ease.Linear).OnComplete(() =>
        {
            room.HitEffect.Create(to, Quaternion.Identity);
            thrown.Destroy();
            if (!die) boss.TakeDamageAnimation();
            else KillBoss(boss);
        });
    }

    private void KillBoss(BossVisual boss)
    {
        boss.DieAnimation();
        if (_hasPlayedBossAudio) return;
        _hasPlayedBossAudio = true;
        Play(static sounds => sounds.BossDieSound);
    }

    private static bool IsScenery(MeshRenderer look) =>
        look.Object.GetInParents<EnvironmentParent>() != null || look.Object.GetInParents<SkinGift>() != null
        || look.Object.GetInParents<MunchSwellEdibleBlock>() is { IsPredefined: true };

    private static MunchSwellEdibleBlock Prepare(MeshRenderer look)
    {
        if (look.Object.Get<Collider>() == null) look.Object.Add(new MeshCollider { Mesh = look.Mesh });
        return look.Object.AddNew<MunchSwellEdibleBlock>();
    }

    private void Add(MunchSwellEdibleBlock block)
    {
        if (block.Initialize(_config, _levelConfig, this)) _edibleBlocks.Add(block);
    }

    private static float MeasureLook(SceneObject thing)
    {
        var looks = thing.GetAllInChildren<MeshRenderer>(includeInactive: true);
        return looks.Count == 0 ? 0 : looks.Max(static look => look.Mesh?.Size.Length() ?? 0);
    }

    /// <summary>Whoever still shoots never runs dry.</summary>
    private static SceneObject CopyForNextShot(SceneObject thrown)
    {
        var copy = Copy(thrown, "ProjectileClone");
        copy.SetActive(false);
        copy.SetParent(thrown.Parent, keepWorld: false);
        return copy;

        static SceneObject Copy(SceneObject original, string name)
        {
            var place = original.Transform;
            var copy = new SceneObject(name, place.LocalPosition)
            {
                original.Children.Where(static child => child.ActiveSelf).Select(static child => Copy(child, child.Name))
            };
            (copy.Transform.LocalRotation, copy.Transform.LocalScale) = (place.LocalRotation, place.LocalScale);
            if (original.Get<MeshRenderer>() is { } look) copy.Add(new MeshRenderer { Mesh = look.Mesh, SharedMaterial = look.SharedMaterial });
            return copy;
        }
    }

    private void Play(Func<ISoundsConfig, SoundClip> choose)
    {
        foreach (var sounds in _soundsConfig) PlaySoundEvent?.Invoke(choose(sounds), 1);
    }
}

namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// Dust, sounds and jolts of a whole battle, made in one place: two hundred who fight at once must not sound like two hundred. When a castle falls,
/// the picture goes there, and time holds its breath.
/// </summary>
internal sealed class BattleFeel : Component
{
    private const float LeastGap = .07f, Giant = 1.4f, Slowness = .35f, SlowSeconds = 1.1f, TurnSeconds = .5f;

    /// <summary>One sees a castle fall together with so much of the field before it that all who cheer there are whole.</summary>
    private static readonly Vector3 AtEnemys = new(-.5f, 0, Field.EnemyGate - 2), AtOwn = new(0, 0, Field.OwnGate + 2);

    private const float Belt = .5f, BeforeAll = .8f;

    private static readonly ParticleStyle
        Clouds = new()
        {
            Mesh = Play.PlainBall, Size = .3f, SizeSpread = .5f, Speed = 1.9f, Spread = 84, Gravity = -.5f, Drag = .9f, Life = .6f, Radius = .35f,
            Growth = 1.7f, Glow = .5f,
        },
        Clods = new()
        {
            Mesh = Timber.Snowflake, Size = .3f, SizeSpread = .7f, Speed = 5.4f, Spread = 62, Gravity = 13, Life = 1.1f, Radius = .7f, Spin = 500,
            Pass = DrawPass.Solid,
        },
        Stars = new() { Mesh = Sandpit.Hit, Size = .5f, SizeSpread = .25f, Speed = 0, Radius = .05f, Gravity = 0, Life = .34f, Spin = 0 };

    private readonly Particles dust = new() { Style = Clouds }, lumps = new() { Style = Clods }, blows = new() { Style = Stars };
    private readonly SoundSource sounds = new();
    private readonly ImpulseSource jolt = new() { Seconds = .35f };
    private readonly Dictionary<SoundClip, float> heard = [];

    private WorldClock.ScaleRequest? slowness;
    private float slowUntil;
    private bool isOver;

    public required SquadDropEngine Engine { get; init; }
    public required Season Season { get; init; }

    /// <summary>Looks at a castle from near by; waits until one falls.</summary>
    public required VirtualCamera Witness { get; init; }
    public required Vector3 WitnessOffset { get; init; }

    /// <summary>Somebody of the player's has dropped in.</summary>
    public event Action? Sent;

    /// <summary>Somebody has come to fight.</summary>
    public void Arrived(Vector3 place, float size, bool isOwn)
    {
        Puff(place, 7, size);
        Hear(size > Giant ? SoundBook.Thud : SoundBook.Land, size > Giant ? .9f : .45f);
        if (size > Giant) jolt.Shake(.8f);
        if (size > Giant && !isOwn) Hear(SoundBook.Roar, .8f);
        if (isOwn) Sent?.Invoke();
    }

    /// <summary>A blow meets somebody.</summary>
    /// <param name="place">Where, on the ground: between the two.</param>
    public void Hurt(Vector3 place, float size)
    {
        Flash(place, size);
        Hear(SoundBook.Punch, size > Giant ? .4f : .3f);
    }

    public void Fell(Vector3 place, float size)
    {
        Puff(place, 5, size);
        Hear(size > Giant ? SoundBook.Thud : SoundBook.Bounce, size > Giant ? 1 : .4f);
        if (size > Giant) jolt.Shake(1.2f);
    }

    /// <summary>A part of a castle breaks.</summary>
    /// <param name="size">1 is a tower.</param>
    public void Crumbled(Vector3 place, float size)
    {
        lumps.Transform.Position = place + new Vector3(0, .8f * size, 0);
        lumps.Emit((int)(13 * size), Season.Soil);
        Puff(place, (int)(9 * size), 1.5f);
        Hear(Season.IsWinter ? SoundBook.Crack : SoundBook.Thud, .9f);
        jolt.Shake(size);
    }

    /// <summary>Dust, where feet or more come down.</summary>
    public void Puff(Vector3 place, int count, float size)
    {
        dust.Transform.Position = place with { Y = .1f };
        dust.Emit(count, Season.Dust, Clouds.Size * size);
    }

    /// <summary>Time goes slowly for a moment.</summary>
    private void HoldBreath(float seconds)
    {
        slowness ??= Clock.Scale(Slowness, nameof(BattleFeel));
        slowUntil = Clock.RealTime + seconds;
    }

    public void Hear(SoundClip clip, float volume)
    {
        if (heard.TryGetValue(clip, out float last) && Clock.RealTime - last < LeastGap) return;
        heard[clip] = Clock.RealTime;
        sounds.Play(clip, volume);
    }

    protected override void OnCreated()
    {
        Object.Add(sounds);
        Object.Add(jolt);
        Object.Add(new SceneObject("Dust") { dust });
        Object.Add(new SceneObject("Lumps") { lumps });
        Object.Add(new SceneObject("Blows") { blows });
        GenericCoinUI.OnCoinCountChanged += Count;
    }

    protected override void OnDestroyed()
    {
        GenericCoinUI.OnCoinCountChanged -= Count;
        slowness?.Dispose();
    }

    protected override void OnUpdate()
    {
        if (slowness is not null && Clock.RealTime > slowUntil)
        {
            slowness.Dispose();
            slowness = null;
        }

        if (isOver || Engine.GameActive) return;
        isOver = true;
        bool isWon = Engine.EnemyBase == null || Engine.EnemyBase.Dead;
        Witness.Transform.Position = (isWon ? AtEnemys : AtOwn) + WitnessOffset;
        Witness.Priority = 10;
        HoldBreath(SlowSeconds);
        Hear(SoundBook.Cannon, 1);
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam != isWon || unit.IsRooted) continue;
            if (unit._animator != null) unit._animator.Set("Cheer", true);
            unit.Transform.TweenRotate(new Vector3(0, 180, 0), TurnSeconds);        // they cheer at us
        }
    }

    /// <summary>A star, before those who fight and below their faces.</summary>
    private void Flash(Vector3 place, float size)
    {
        var toUs = Vector3.Normalize(Stage.Current.Camera.Position - place);
        blows.Transform.Position = place + new Vector3(0, Belt * size, 0) + toUs * BeforeAll;
        blows.Emit(1);
    }

    private void Count(int coins)
    {
        if (coins > 0) Hear(SoundBook.Coin, .5f);
    }
}

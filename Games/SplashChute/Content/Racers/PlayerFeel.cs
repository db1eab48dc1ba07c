/*
 * Turns the racer's state into sounds, shakes and a short slowdown. Events from the racer answer
 * changes of speed and bumps at once; all else is found in the late update by comparing this frame
 * with the remembered one, so the remembered values are renewed only after the comparisons. While
 * he slides or flies, Hear adds water or wind and a whoosh for rivals who change places with him
 * close by.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What the player hears and feels: water and wind as loud as he is fast, blows that shake the picture, and rivals who rush past.</summary>
internal sealed class PlayerFeel : Component
{
    private const float Rush = 5.5f, BetweenRushes = .35f, Calm = 18, Fastest = 66;
    private const float SlowSeconds = .16f, Slowness = .35f;

    public required Slider Racer { get; init; }
    public required SoundSource Voice { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private readonly List<(Slider Rival, bool IsAhead)> rivals = [];
    private float nextWater, nextRush, slowUntil;
    private bool wasFlying, wasFinishing, wasOut;
    private int kills;
    private WorldClock.ScaleRequest? slowness;

    protected override void OnStarted()
    {
        foreach (var other in Scenes.FindAll<Slider>())
            if (other != Racer) rivals.Add((other, true));
        Racer.SpeedChanged += isFaster =>
        {
            Voice.Play(isFaster ? SoundBook.Whoosh : SoundBook.Thud);
            if (isFaster) Voice.Play(SoundBook.Star, .5f);
            Jolt.Shake(isFaster ? .7f : 2);
        };
        Racer.Bumped += _ =>
        {
            Voice.Play(SoundBook.Bounce);
            Jolt.Shake(.8f);
        };
    }

    protected override void OnLateUpdate()
    {
        // Several kills within one frame give a single blow.
        if (Racer.KillCount.CurrentValue > kills) KnockOut();
        kills = Racer.KillCount.CurrentValue;
        // Measured in real time, since the slowed clock would stretch .16 seconds to about .46.
        if (slowness is not null && Clock.RealTime > slowUntil) GoOn();
        if (Racer.IsFlying != wasFlying)
        {
            // wasFlying still holds the last frame here: true means his flight has just ended.
            Voice.Play(wasFlying ? SoundBook.Splash : SoundBook.Sail);
            Jolt.Shake(wasFlying ? 2 : .6f);
        }

        if (Racer.IsFinishing && !wasFinishing) Voice.Play(SoundBook.Jump);
        if (Racer.HasCrashed && !wasOut && !Racer.IsFinishing)
        {
            Voice.Play(SoundBook.Splash);
            Jolt.Shake(2.5f);
        }

        (wasFlying, wasFinishing, wasOut) = (Racer.IsFlying, Racer.IsFinishing, Racer.HasCrashed);
        if (Racer.IsSliding || Racer.IsFlying) Hear();
    }

    /// <summary>
    /// Gives the clock back if he is disabled in mid-blow, or the world would stay slow.
    /// </summary>
    protected override void OnDisabled() => GoOn();

    private void Hear()
    {
        // At speed 42 haste is (42 - 18) / 48 = .5, and the water plays at .32.
        float haste = Math.Clamp((Racer.Speed - Calm) / (Fastest - Calm), 0, 1);
        if (Clock.Time > nextWater)
        {
            nextWater = Clock.Time + .34f;
            Voice.Play(Racer.IsFlying ? SoundBook.Wind : SoundBook.Slide, Racer.IsFlying ? .3f : .12f + haste * .4f);
        }

        for (int i = 0; i < rivals.Count; i++)
        {
            var (rival, wasAhead) = rivals[i];
            bool isAhead = rival.GetCachedFollowerPercent() > Racer.GetCachedFollowerPercent();
            // Stored before the tests below, so a pass that is too far off or too soon is dropped
            // and not heard later.
            rivals[i] = (rival, isAhead);
            if (isAhead == wasAhead || rival.IsKnockedOut || Clock.Time < nextRush
                || Vector3.Distance(rival.CharacterWorldPosition, Racer.CharacterWorldPosition) > Rush) continue;
            nextRush = Clock.Time + BetweenRushes;
            Voice.Play(SoundBook.Whoosh, .6f);
        }
    }

    /// <summary>For a blink the world holds its breath.</summary>
    private void KnockOut()
    {
        GlancesBack.Now();
        Voice.Play(SoundBook.Punch);
        Jolt.Shake(2.4f);
        // Holds one request at a time; another knockout meanwhile only puts off its end.
        slowness ??= Clock.Scale(Slowness, nameof(PlayerFeel));
        slowUntil = Clock.RealTime + SlowSeconds;
    }

    private void GoOn()
    {
        slowness?.Dispose();
        slowness = null;
    }
}

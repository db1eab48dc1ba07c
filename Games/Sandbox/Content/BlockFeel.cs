/*
 * Turns block events into sound, dust and shaking. OnStarted adds the sound sources, the jolt and
 * one shared dust cloud to the object, then subscribes to the block and grid events; the handlers
 * do the rest. Times of the last loot, landing and splash, and a count per frame, keep a big
 * collapse from becoming noise.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Gives blocks their weight: blows crack, loot pops higher and higher, what falls lands with a thud, a squash and some dust.</summary>
public sealed class BlockFeel : Component
{
    private const float StreakSeconds = 1.1f, LandPause = .06f, SplashPause = .2f, Squash = .14f, SquashSeconds = .28f;
    private const int HighestNote = 19, MostDust = 8;

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Gunnery.Puff, Size = .26f, Speed = 1.5f, Spread = 88, Gravity = -.4f, Drag = .92f, Life = .55f, Radius = .55f, Growth = 1.9f,
        Spin = 60, Colours = [0xFFF4E4, 0xF3DCD8],
    };

    /// <summary>Where a block is set down.</summary>
    public static readonly Template Landing = new(static () => new("Landing") { new Particles { Burst = 9, IsPassing = true, Style = Dust } });

    private readonly SoundSource blows = new(), notes = new(), falls = new() { Volume = .6f };
    private readonly Particles dust = new() { Style = Dust };
    private readonly ImpulseSource jolt = new() { Strength = new(0, -.07f, 0), Seconds = .22f };
    private SceneObject cloud = null!;
    private float lastLoot, lastLanding, lastSplash;
    private int streak, landings;

    public required GridManager Grid { get; init; }
    public required Announcer Announcer { get; init; }

    protected override void OnStarted()
    {
        foreach (var part in (Component[])[blows, notes, falls, jolt]) Object.Add(part);
        Object.Add(cloud = new SceneObject("Dust") { dust });
        Block.Hurt += Hit;
        Block.Died += Lose;
        Grid.Landed += Land;
        Grid.Merged += Sprout;
        Grid.Placed += Set;
    }

    protected override void OnDestroyed()
    {
        // Hurt and Died belong to the Block type, not to one block, so they would go on calling
        // this component after its end.
        Block.Hurt -= Hit;
        Block.Died -= Lose;
    }

    /// <summary>
    /// The limit on landings holds for one frame.
    /// </summary>
    protected override void OnUpdate() => landings = 0;

    private void Hit(Block block)
    {
        // Hardness is asked first, so a solid block cracks whatever else it is, and only hard ones
        // shake the picture.
        bool isHard = block.solid || block.blockToBreakInto is not null;
        blows.Play(isHard ? SoundBook.Crack : block.liquid ? SoundBook.Bubbles : block.enemyGoal ? SoundBook.Crunch : SoundBook.Chop,
            block.enemyGoal ? .5f : .8f);
        if (isHard) jolt.Shake();
    }

    private void Lose(Block block, bool isLoot)
    {
        if (!isLoot) return;
        // Loot at 0, 1 and 2 seconds plays notes 0, 1 and 2; a gap of 1.1 seconds or more starts
        // again at 0. Blocks lost without loot leave the streak as it is.
        streak = Clock.Time - lastLoot < StreakSeconds ? Math.Min(streak + 1, HighestNote) : 0;
        lastLoot = Clock.Time;
        notes.TuneTo(streak);
        notes.Play(block.speedBoost ? SoundBook.LevelUp : SoundBook.Pop);
        if (block.speedBoost) Announcer.Say("You dig faster!", Theme.Go);
    }

    private void Land(Block block)
    {
        if (block.liquid)
        {
            // Liquids have their own pause and do not use up the landings of solid blocks.
            if (Clock.Time - lastSplash < SplashPause) return;
            lastSplash = Clock.Time;
            falls.Play(SoundBook.Splash, .5f);
            return;
        }

        // The first eight in a frame get squash and dust, the ninth none.
        if (++landings > MostDust) return;
        if (block.Object.Find("Model") is { } model) model.Transform.TweenPunchScale(new(Squash, -Squash, Squash), SquashSeconds, 1, .3f);
        // One cloud serves all: it is moved to the underside of the block before it emits.
        cloud.Transform.Position = block.Transform.Position - new Vector3(0, block.size.Z / 2f, 0);
        dust.Emit(3);
        if (Clock.Time - lastLanding < LandPause) return;
        lastLanding = Clock.Time;
        falls.Play(SoundBook.Land);
    }

    private void Sprout(Block soil) => falls.Play(SoundBook.Merge, .8f);

    private void Set(Block block) => falls.Play(SoundBook.PutDown);
}

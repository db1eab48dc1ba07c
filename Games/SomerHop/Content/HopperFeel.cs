/*
 * Turns what the rules and the physics report into sound, particles, shaking and poses. A leap is
 * noticed in OnLateUpdate, when the jump count of the rules has risen since the last frame; a
 * landing or a fall comes from a collision. Leap sets isInAir and the first collision after it
 * clears it, so each flight ends once. The class only reads the rules and never changes them.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What one sees and hears of a somersault: the leap, the strokes around it, and a landing that is the next note of a tune.</summary>
internal sealed class HopperFeel : Component, ICollisionEnter
{
    private const float StrokeHaste = 12, SecondJumpPitch = 1.26f;
    private const int DustPuffs = 9, SplashDrops = 26;

    /// <summary>Around whoever lies on hot ground.</summary>
    private static readonly Vector3[] Flames = [new(-.75f, 0, -.1f), new(.72f, 0, -.3f), new(.1f, 0, -1.15f), new(.35f, 0, .5f), new(-.5f, 0, .55f)];

    /// <summary>
    /// The jump count seen last, which starts again at 0 with each landing, and the landings so
    /// far, which go on counting so that the tune does too.
    /// </summary>
    private int jumps, landings;
    private bool isInAir, hasLeapt;

    public required SomerHopPlayer Rules { get; init; }
    public required HopperPose Pose { get; init; }
    public required SoundSource Sounds { get; init; }
    public required SoundSource Notes { get; init; }
    public required int[] Tune { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required Particles Dust { get; init; }
    public required Particles Drops { get; init; }
    public required MeshRenderer Strokes { get; init; }
    public bool IsHot { get; init; }

    public void OnCollisionEnter(in Impact impact)
    {
        // Contacts without a leap before them, such as resting on the first seat, make no sound
        // and no dust.
        if (!isInAir) return;
        (isInAir, jumps) = (false, 0);
        if (impact.Other.Object.Layer == Layers.Ground) Fall();
        else Land(impact.Other.Object);
    }

    protected override void OnLateUpdate()
    {
        // Going from 0 to 1 is a leap, and from 1 to 2 another one in the same flight. Once the
        // game is over a higher count is ignored.
        if (Rules.CurrentJumpCount > jumps && !Rules.GameOver) Leap();
        jumps = Rules.CurrentJumpCount;
        Pose.IsInAir = isInAir;
        Strokes.Transform.Position = Transform.Position;
        Strokes.Opacity = Strokes.Opacity.Nearing(isInAir ? .9f : 0, StrokeHaste);
        // Until the first tap he bounces on his seat: he can hardly wait.
        Pose.HasWon = Rules._levelCompleteUI.Object.IsActive;
        Pose.IsCheering = !hasLeapt || Pose.HasWon;
    }

    private void Leap()
    {
        isInAir = hasLeapt = true;
        Pose.Leap();
        Pose.Squash(-1.6f);
        Sounds.Pitch = Rules.CurrentJumpCount > 1 ? SecondJumpPitch : 1;
        Sounds.Play(SoundBook.Jump, .7f);
    }

    private void Land(SceneObject on)
    {
        if (on.TryGet<Seat>(out var seat)) seat.GiveWay();
        Pose.Squash(2.4f);
        Emit(Dust, DustPuffs);
        Jolt.Shake();
        Sounds.Pitch = 1;
        Sounds.Play(SoundBook.Land, .8f);
        // The first landing plays the first note, and after the last the tune begins again: with
        // 16 notes, landing 17 sounds like landing 1. The tune must hold at least one note, or the
        // remainder throws.
        Notes.TuneTo(Tune[landings++ % Tune.Length]);
        Notes.Play(SoundBook.Pop);
    }

    private void Fall()
    {
        Pose.IsLost = true;
        Emit(Drops, SplashDrops);
        Jolt.Shake(2.5f);
        Sounds.Pitch = 1;
        Sounds.Play(SoundBook.Splash);
        if (IsHot) Burn();
        else SeaEffects.Splash.Create(Transform.Position with { Y = 0 }, Quaternion.Identity);
    }

    private void Burn()
    {
        Notes.Pitch = 1;
        Notes.Play(SoundBook.Sizzle);
        var place = Transform.Position with { Y = 0 };
        // Sizes alternate between .9 and 1.25, and the phases lie 2 apart so that the flames don't
        // flicker in step.
        for (int i = 0; i < Flames.Length; i++)
            Scenes.Active.Add(new SceneObject("Flame", place + Flames[i], new(0, HopScene.Heading, 0), 0)
            {
                Embers.Flame.Airy(), new Flickering { Phase = i * 2, Size = .9f + i % 2 * .35f, GrowSeconds = .25f },
            });
    }

    private void Emit(Particles particles, int count)
    {
        // His position is his middle, so the offset leads down to his feet, and the particles
        // start .1 above them.
        particles.Transform.Position = Transform.Position - HopperFigure.LandOffset + new Vector3(0, .1f, 0);
        particles.Emit(count);
    }
}

/*
 * Answers what the engine reports with sounds and jolts. It listens to Engine.Happened from its
 * creation until it is destroyed, and Feel chooses the answer for each moment. Moments that should
 * sound like a run go through Climb, which alone changes the pitch, and only that of Notes; the
 * clips played on Sounds therefore keep theirs.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Makes the board heard: every piece that comes into a stack sounds a note higher than the last, and a house shakes the ground.</summary>
internal sealed class BoardFeel : Component
{
    private const float StreakSeconds = 1;

    private float last;
    private int streak;

    public required VillageFuseEngine Engine { get; init; }
    public required SoundSource Sounds { get; init; }
    public required SoundSource Notes { get; init; }
    public required ImpulseSource Jolt { get; init; }

    protected override void OnCreated() => Engine.Happened += Feel;

    protected override void OnDestroyed() => Engine.Happened -= Feel;

    private void Feel(BoardMoment moment, VillageFuseBlock block)
    {
        switch (moment)
        {
            case BoardMoment.Merged: Climb(SoundBook.Merge); break;
            case BoardMoment.Dispensed: Climb(SoundBook.Pop); break;
            case BoardMoment.LeveledUp: Sounds.Play(SoundBook.Star); break;
            case BoardMoment.HouseBuilt:
                Sounds.Play(SoundBook.Build);
                Sounds.Play(SoundBook.Success, .7f);
                Jolt.Shake();
                break;
            case BoardMoment.Built:
                Climb(SoundBook.Pop2);
                Sounds.Play(SoundBook.Land, .7f);
                Jolt.Shake(.35f);
                break;
            case BoardMoment.LandRaised:
                Climb(SoundBook.Appear);
                Sounds.Play(SoundBook.Splash, .6f);
                break;
            case BoardMoment.ContainerDropped:
                Sounds.Play(SoundBook.Splash);
                Jolt.Shake(.6f);
                break;
            case BoardMoment.Placed: Sounds.Play(SoundBook.PutDown); break;
            case BoardMoment.Refused: Sounds.Play(SoundBook.Error); break;
        }
    }

    /// <summary>
    /// Counts notes that follow each other within a second. Notes at 5.0, 5.6 and 6.2 seconds get
    /// streaks 0, 1 and 2, and one at 7.5 starts again at 0.
    /// </summary>
    private void Climb(SoundClip clip)
    {
        streak = Clock.Time - last < StreakSeconds ? streak + 1 : 0;
        last = Clock.Time;
        // The streak itself may grow on, but the pitch stops climbing at step 14 of the scale.
        Notes.Pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, Math.Min(streak, 14));
        Notes.Play(clip);
    }
}

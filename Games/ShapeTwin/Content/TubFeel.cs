/*
 * Turns what happens in the engine into sounds and particles, and tells the bather when the game
 * is won. OnCreated subscribes Show to the engine's event, so Engine has to be set before that.
 * Show plays the sound for each happening and, for a pick or a merge, throws up particles at its
 * place. Merges also share a streak and the time of the last one, which choose the pitch.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Splashes and notes: sets that follow each other quickly climb a scale.</summary>
public sealed class TubFeel : Component
{
    private const float StreakSeconds = 4;

    /// <summary>
    /// The steps of a major scale, carried on past the octave at 12.
    /// </summary>
    private static readonly int[] Scale = [0, 2, 4, 5, 7, 9, 11, 12, 14, 16];

    private static readonly ParticleStyle Foam = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, 0xDDF3FF], Size = .17f, Speed = 3.6f, Spread = 80, Gravity = 8, Life = .6f,
        Radius = .3f, Glow = .5f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow], Size = .34f, Speed = 4.4f, Spread = 70, Gravity = 5, Life = .6f,
        Radius = .2f, Glow = .6f
    };

    private int _streak;
    /// <summary>
    /// So far back that the first merge can't count as following another.
    /// </summary>
    private float _last = float.MinValue;

    public required ShapeTwinEngine Engine { get; init; }
    public required SoundSource Source { get; init; }
    /// <summary>
    /// Apart from Source, so that tuning the merge note leaves the pitch of the other sounds alone.
    /// </summary>
    public required SoundSource Notes { get; init; }
    public required Animator Bather { get; init; }

    /// <summary>The screen that tells him so.</summary>
    public required SceneObject Won { get; init; }

    protected override void OnCreated() => Engine.Happened += Show;

    /// <summary>
    /// Asked anew each frame, so the bather's flag also falls again when the screen is hidden.
    /// </summary>
    protected override void OnUpdate() => Bather.Set("Won", Won.ActiveSelf);

    private void Show(ShapeTwinEngine.Happening what, Vector3 place)
    {
        switch (what)
        {
            case ShapeTwinEngine.Happening.Picked:
                Source.Play(SoundBook.Bubbles, .7f);
                Burst(Foam, 10, place);
                break;
            case ShapeTwinEngine.Happening.Refused: Source.Play(SoundBook.Error); break;
            case ShapeTwinEngine.Happening.Exploded: Source.Play(SoundBook.Cannon); break;
            case ShapeTwinEngine.Happening.Merged:
                // Each merge is measured from the one before, not from the first of the streak.
                // Merges at 10, 13 and 18 seconds give streaks 0, 1 and 0, since 3 is below the
                // four seconds and 5 is not.
                _streak = Clock.Time - _last < StreakSeconds ? _streak + 1 : 0;
                _last = Clock.Time;
                // From the tenth merge in a row on, the note stays at the top of the scale, 16.
                Notes.TuneTo(Scale[Math.Min(_streak, Scale.Length - 1)]);
                Notes.Play(SoundBook.Merge);
                Burst(Stars, 12, place);
                break;
        }
    }

    /// <summary>
    /// The template is made for each call because it closes over the style and count given.
    /// </summary>
    private static void Burst(ParticleStyle style, int count, Vector3 place) =>
        new Template(() => new("Burst") { new Particles { Style = style, Burst = count, IsPassing = true } }).Create(place, Quaternion.Identity);
}

namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets a load sway behind whoever carries it, and pop one note higher with each thing that comes onto it.</summary>
public sealed class StackFeel : Component
{
    private const float Stiffness = 95, Damping = 9, LeanPerSpeed = 2.1f, MostLean = 13, MostSpeed = 12, StreakSeconds = 0.6f;
    private const int HighestNote = 24;

    private float lean, swing, lastTake;
    private Vector3 place;
    private int streak, count;

    /// <summary>What the things lie on; it leans back from its own lower end.</summary>
    public required Transform Load { get; init; }

    public required Func<int> Count { get; init; }

    /// <summary>In games with the application's sounds.</summary>
    public SoundGeneratorBehaviour? Sounds { get; init; }

    /// <summary>In scenes that nobody hands any.</summary>
    public SoundSource? Source { get; init; }

    protected override void OnStarted() => (place, count) = (Transform.Position, Count());

    protected override void OnLateUpdate()
    {
        float delta = Clock.Delta;
        if (delta <= 0) return;
        float speed = MathF.Min((Transform.Position - place).Length() / delta, MostSpeed);
        place = Transform.Position;
        float goal = MathF.Min(speed * LeanPerSpeed, MostLean);
        swing += ((goal - lean) * Stiffness - swing * Damping) * delta;
        lean += swing * delta;
        Load.LocalAngles = new(-lean, 0, 0);
        Listen(Count());
    }

    private void Listen(int now)
    {
        bool isMore = now > count;
        count = now;
        if (!isMore) return;
        streak = Clock.Time - lastTake < StreakSeconds ? Math.Min(streak + 1, HighestNote) : 0;
        lastTake = Clock.Time;
        if (Sounds != null) Sounds.PlayStreak(SoundBook.Pop, streak);
        if (Source == null) return;
        Source.Pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, streak);
        Source.Play(SoundBook.Pop);
    }
}

/*
 * Tilts the load with a damped spring that chases a lean set by this object's speed, and plays a
 * pop whose note climbs while logs come quickly. OnStarted seeds the last position and subscribes
 * Hear; the sway then runs on late updates, the sound on count changes.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;
using R3;

/// <summary>Lets the load sway behind whoever carries it, and pop one note higher with each log.</summary>
public sealed class StackFeel : Component
{
    private const float Stiffness = 95, Damping = 9, LeanPerSpeed = 2.1f, MostLean = 13, StreakSeconds = 0.6f;
    private const int HighestNote = 24;

    public required WoodLogCollectionStack Stack { get; init; }
    public required Transform Load { get; init; }
    public required SoundGeneratorBehaviour Sounds { get; init; }

    private float lean, swing, lastTake;
    private System.Numerics.Vector3 place;
    private int streak, count;

    protected override void OnStarted()
    {
        place = Transform.Position;
        Stack.Count.Subscribe(Hear).RegisterTo(DestroyToken);
    }

    protected override void OnLateUpdate()
    {
        float delta = Clock.Delta;
        if (delta <= 0) return;
        float speed = MathF.Min((Transform.Position - place).Length() / delta, 12);
        place = Transform.Position;
        float goal = MathF.Min(speed * LeanPerSpeed, MostLean);
        // Swing changes before lean uses it. Damping 9 is below the critical 2 * sqrt(95), about
        // 19.5, so the load overshoots and swings back.
        swing += ((goal - lean) * Stiffness - swing * Damping) * delta;
        lean += swing * delta;
        Load.LocalAngles = new(-lean, 0, 0);
    }

    private void Hear(int now)
    {
        // Only a rise by exactly one pops: 3 to 4 does, while 3 to 6 or 4 to 3 just updates count.
        bool isMore = now == count + 1;
        count = now;
        if (!isMore) return;
        streak = Clock.Time - lastTake < StreakSeconds ? Math.Min(streak + 1, HighestNote) : 0;
        lastTake = Clock.Time;
        Sounds.PlayStreak(SoundBook.Pop, streak);
    }
}

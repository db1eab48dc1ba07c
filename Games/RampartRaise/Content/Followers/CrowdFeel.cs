namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// What the crowd sounds like: each newcomer is a note higher, a heave when something rises, a voice when it is asked for too much.
/// </summary>
public sealed class CrowdFeel : Component
{
    private const float StreakSeconds = .5f;
    private const int HighestNote = 14;

    private int _count, _free, _streak;
    private float _last;

    public required FollowersEngine Engine { get; init; }
    public required SoundSource Notes { get; init; }
    public required SoundSource Voices { get; init; }

    protected override void OnStarted() => (_count, _free) = (Engine._followers.Count, Engine._availableFollowers.Count);

    protected override void OnUpdate()
    {
        int count = Engine._followers.Count, free = Engine._availableFollowers.Count;
        if (count > _count)
        {
            _streak = Clock.Time - _last < StreakSeconds ? Math.Min(_streak + 1, HighestNote) : 0;
            _last = Clock.Time;
            Notes.TuneTo(_streak);
            Notes.Play(SoundBook.Pop, .8f);
        }
        else if (free < _free - 1) Voices.Play(SoundBook.Villager, .7f);      // several set off at once
        (_count, _free) = (count, free);
    }
}

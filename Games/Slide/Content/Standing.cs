namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>Which place is the player's at this moment.</summary>
public sealed class Standing : Component
{
    /// <summary>The last word of the countdown stands in its place so long.</summary>
    private const float AfterGo = .8f;

    private const float Settled = .25f;

    private readonly SoundSource source = new();
    private readonly List<SlideNPC> rivals = [];
    private int place, next;
    private float since, raced;

    public required SlidePlayerController Rider { get; init; }
    public required Label Text { get; init; }

    /// <summary>The last word, which needs no place beside it.</summary>
    public required SceneObject Over { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        rivals.AddRange(Scenes.FindAll<SlideNPC>());
    }

    protected override void OnUpdate()
    {
        if (!Rider.active || Over.ActiveSelf)
        {
            Text.Text = "";
            return;
        }

        if ((raced += Clock.Delta) < AfterGo) return;
        int now = 1;
        foreach (var rival in rivals)
            if (rival.HasArrived || rival.follower.Percent > Rider.follower.Percent) now++;
        (since, next) = (now == next ? since + Clock.Delta : 0, now);
        if (place == now || place > 0 && since < Settled) return;       // two who ride side by side don't make it flicker
        if (place > now)
        {
            source.Play(SoundBook.Success, .6f);
            Transform.CompleteTweens();
            Transform.TweenPunchScale(new(.4f), .4f, 2, .5f);
        }

        place = now;
        Text.Text = RaceEnd.NameOf(place);
        Text.Style = Theme.Title(110, place == 1 ? Theme.Treat : Theme.Way);
    }
}

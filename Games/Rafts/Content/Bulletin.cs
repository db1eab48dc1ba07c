namespace Quandrel.Rafts.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells how to begin, who has sunk, and, when it was the player, that it is over.</summary>
internal sealed class Bulletin : Component
{
    private const float NewsSeconds = 2.6f;

    private readonly List<Raft> sunk = [];

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }
    public required SceneObject News { get; init; }
    public required Label NewsText { get; init; }
    public required SceneObject Over { get; init; }
    public required SoundSource Sounds { get; init; }

    public static SceneObject Build(Raft player, IReadOnlyList<Raft> rivals)
    {
        Label news = new("", Theme.Title(92, Theme.Treat));
        var sounds = new SoundSource();
        var text = new SceneObject("News", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -330, 1040, 150), active: false)
        {
            news, new Passing { Seconds = NewsSeconds }, new Appearing(),
        };
        var over = new SceneObject("Over", RectTransform.Fill(), active: false)
        {
            new AsksAgain(),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, 420, 1000, 190), "Man overboard!", Theme.Title(118, Theme.Stop), "Over Text"),
        };
        return new("Bulletin", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, sounds, text, over,
            new Bulletin { Player = player, Rivals = rivals, News = text, NewsText = news, Over = over, Sounds = sounds },
            HintLine.Until(() => player.Construction != null || player.Dead, "Grab all that floats!"),
        };
    }

    protected override void OnUpdate()
    {
        foreach (var rival in Rivals)
        {
            if (!rival.Dead || sunk.Contains(rival)) continue;
            sunk.Add(rival);
            if (Player.Dead) continue;
            NewsText.Text = sunk.Count == Rivals.Count ? "The sea is yours!" : $"{rival._name} sinks!";
            News.SetActive(false);
            News.SetActive(true);
            Sounds.Play(sunk.Count == Rivals.Count ? SoundBook.Victory : SoundBook.Success);
        }

        if (!Player.Dead || Over.ActiveSelf) return;
        Over.SetActive(true);
        Sounds.Play(SoundBook.Fail);
    }
}

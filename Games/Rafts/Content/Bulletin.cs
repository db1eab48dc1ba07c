/*
 * Runs the messages of a battle: passing news, hints, and the two end screens. Build makes the
 * whole canvas once, with everything but the hints and the hand switched off, and hands the parts
 * to a Bulletin. OnUpdate then compares each frame with the last to notice people going ashore,
 * rivals sinking and the player's end. Aim is polled by a hint line and stays empty while news is
 * shown, so the two don't compete. The clock afloat decides when the goal gives way to tips.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells how to begin and what for, where the first of the crew have gone, who has sunk, and, when it was the player or the last of his
/// rivals, that it is over.</summary>
internal sealed class Bulletin : Component
{
    private const float NewsSeconds = 2.6f, AimFrom = 5, AimSeconds = 7, TipSeconds = 5, FirstMove = 1.5f;

    /// <summary>Whoever has so much knows how it is done.</summary>
    private const int Armed = 3, Manned = 4;

    /// <summary>
    /// Those already told of; its length also tells when the last rival is gone.
    /// </summary>
    private readonly List<Raft> sunk = [];
    private List<Rafts.Island> islands = [];
    /// <summary>
    /// Both as they were in the frame before.
    /// </summary>
    private int crew, ashore;
    private float afloat;
    private bool haveSettled, isCannonAfloat;
    private List<(Func<bool> IsDue, string Text)> tips = [];
    private string tip = "";
    private float tipUntil;

    public required Raft Player { get; init; }
    public required IReadOnlyList<Raft> Rivals { get; init; }
    public required SceneObject News { get; init; }
    public required Label NewsText { get; init; }
    public required SceneObject Over { get; init; }

    /// <summary>Shown when nobody else is left.</summary>
    public required SceneObject Won { get; init; }
    public required SoundSource Sounds { get; init; }

    public static SceneObject Build(Raft player, IReadOnlyList<Raft> rivals)
    {
        Label news = new("", Theme.Title(92, Theme.Treat));
        var sounds = new SoundSource();
        var text = new SceneObject("News", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 130, 1040, 150), active: false)
        {
            news, new Passing { Seconds = NewsSeconds }, new Appearing(),
        };
        var over = new SceneObject("Over", RectTransform.Fill(), active: false)
        {
            new AsksAgain(),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, 420, 1000, 190), "Man overboard!", Theme.Title(118, Theme.Stop), "Over Text"),
        };
        var won = new SceneObject("Won", RectTransform.Fill(), active: false)
        {
            new AsksAgain(),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, 420, 1040, 190), "The sea is yours!", Theme.Title(118, Theme.Treat), "Won Text"),
        }.About(() => player.Crew.Select(static sailor => sailor.Object));
        // Taken once, so that the guiding hand goes when the raft has moved 1.5 from here.
        var start = player.Transform.Position;
        var bulletin = new Bulletin { Player = player, Rivals = rivals, News = text, NewsText = news, Over = over, Won = won, Sounds = sounds };
        return new("Bulletin", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, sounds, Captains.Row(rivals), text, over, won, bulletin,
            HintLine.Until(() => player.Construction != null || player.Dead, "Grab all that floats!"),
            HintLine.While(() => bulletin.Aim),
            new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, 330, 330, 190, 190))
            {
                new Image { Sprite = "Hand", Shadow = .35f }, new GuidingHand { Reach = 130 },
                new UntilDone { IsDone = () => player.Dead || Vector3.Distance(player.Transform.Position, start) > FirstMove },
            },
        };
    }

    /// <summary>The player has begun to build, and may look for the others.</summary>
    public bool IsAtSea => afloat > AimFrom && !Player.Dead;

    /// <summary>What is to be known at this moment: first what for, then how, each when it helps.</summary>
    private string Aim => Player.Dead || News.ActiveSelf ? ""
        : afloat is > AimFrom and < AimFrom + AimSeconds && sunk.Count == 0 ? "Sink the other captains!" : tip;

    protected override void OnStarted()
    {
        islands = Scenes.FindAll<Rafts.Island>();
        // Stays true from the first cannon a rival loses, whatever becomes of it.
        foreach (var rival in Rivals) rival.BlockLost += block => isCannonAfloat |= block.MyCannon != null;
        // Their order is their rank: when several are due, the first is told.
        tips =
        [
            (() => Player.Cannons.Count < Armed && Player.GetArrayWithResources() is not null, "Fill the crate: a new cannon!"),
            (() => Player.Crew.Count < Manned && Player.HasEmptyBlocks(), "Fish people out of the sea!"),
            (() => isCannonAfloat && Player.HasEmptyBlocks(), "Shot-off cannons are yours!"),
        ];
    }

    protected override void OnUpdate()
    {
        // Starts with the player's first construction, then keeps itself going when that is over.
        if (afloat > 0 || Player.Construction != null) afloat += Clock.Delta;
        TellHow();
        int settled = 0;
        foreach (var island in islands) settled += island.Characters.Count;
        // Both must happen in one frame: a smaller crew alone may have other causes, and people
        // landing alone may be a rival's. In the first frame crew is still 0, so nothing is told.
        if (settled > ashore && Player.Crew.Count < crew && !haveSettled)
        {
            haveSettled = true;
            Tell("Your people stay ashore!", SoundBook.Success);
        }

        (crew, ashore) = (Player.Crew.Count, settled);
        foreach (var rival in Rivals)
        {
            if (!rival.Dead || sunk.Contains(rival)) continue;
            // Noted even when the player is dead, though no news or victory follows then.
            sunk.Add(rival);
            if (Player.Dead) continue;
            if (sunk.Count < Rivals.Count) Tell($"{rival._name} sinks!", SoundBook.Success);
            else Win();
        }

        // Whichever end screen comes first keeps the other away: a player who dies after winning
        // still sees the victory.
        if (!Player.Dead || Over.ActiveSelf || Won.ActiveSelf) return;
        Over.SetActive(true);
        Sounds.Play(SoundBook.Fail);
    }

    /// <summary>Each only once.</summary>
    private void TellHow()
    {
        // Tips wait until 5 + 7 = 12 seconds afloat, when the goal has had its time, and each then
        // holds for 5 seconds.
        if (afloat < AimFrom + AimSeconds || Clock.Time < tipUntil) return;
        int due = tips.FindIndex(static one => one.IsDue());
        // With none due the old tip is cleared, and the list is asked again in the next frame.
        tip = due < 0 ? "" : tips[due].Text;
        if (due < 0) return;
        // Taken out, so that it can't come up again even if its condition still holds.
        tips.RemoveAt(due);
        tipUntil = Clock.Time + TipSeconds;
    }

    private void Win()
    {
        // Otherwise news of an earlier sinking could lie over the victory.
        News.SetActive(false);
        Won.SetActive(true);
        Sounds.Play(SoundBook.Victory);
    }

    private void Tell(string news, SoundClip sound)
    {
        NewsText.Text = news;
        // Off and on again, so that news which replaces older news is switched on afresh too.
        News.SetActive(false);
        News.SetActive(true);
        Sounds.Play(sound);
    }
}

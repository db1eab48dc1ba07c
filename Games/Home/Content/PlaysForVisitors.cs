namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A machine that can't wait to be played: it starts for whoever steps up to it, counts his points over it, and ends when he leaves. Each press
/// wins a round.
/// </summary>
internal sealed class PlaysForVisitors : Component, IInteractableItem
{
    private const float Near = 1.5f, Away = 2.1f, Volume = .5f;
    private const int Prize = 14;

    /// <summary>Points in a second, and for a round; so many seconds they are told to whoever presses from afar.</summary>
    private const float Pace = 30, Round = 500, Reading = 4;

    private const float Above = 1.95f, Wide = 240, High = 70, PerSecond = 9, Gone = .01f;

    private readonly Label points = new("", Theme.Plain(32));
    private readonly SceneObject display;
    private Transform? player;
    private bool isHere;
    private float score, shown, pressed;

    public PlaysForVisitors() => display = new("Points", new Vector3(0, Above, 0), scale: 0)
    {
        new WorldPanel { Nearness = 1 },
        new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, Wide, High))
        {
            new BubbleFace { Radius = 30 }, new SceneObject("Text", RectTransform.Fill(10, 8, 10, 6)) { points },
        },
    };

    public InteractableItemBehavior Machine { get; set; } = null!;
    public required SoundSource Voice { get; init; }
    public required Particles Stars { get; init; }

    /// <summary>It runs already for whoever stands beside it: a press that only stopped it would look like none.</summary>
    public void Interact()
    {
        Machine.Close();
        Machine.Interact();
        (score, pressed) = (score + Round, Reading);
        Stars.Emit(Prize);
        Voice.Play(SoundBook.Victory, Volume);
    }

    protected override void OnCreated() => Object.Add(display);

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } visuals ? visuals.Transform : null;
        if (player == null) return;
        bool wasHere = isHere;
        isHere = Vector3.Distance(player.Position with { Y = 0 }, Transform.Position with { Y = 0 }) < (isHere ? Away : Near);
        Count();
        if (isHere == wasHere) return;
        if (!isHere) Machine.Close();
        else if (!Machine._interactionAnimator.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE))
        {
            Machine.Interact();
            Voice.Play(SoundBook.Success, Volume);
        }
    }

    private void Count()
    {
        pressed -= Clock.Delta;
        bool isPlayed = isHere || pressed > 0;
        score = isPlayed ? score + Pace * Clock.Delta : 0;
        if (isPlayed) points.Text = $"{(int)score / 10 * 10} points!";
        shown = shown.Nearing(isPlayed ? 1 : 0, PerSecond);
        display.Transform.LocalScale = new(shown < Gone ? 0 : shown);
    }
}

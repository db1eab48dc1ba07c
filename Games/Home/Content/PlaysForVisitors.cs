namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A machine that can't wait to be played: it starts for whoever steps up to it, and ends when he leaves. Each press is a whole game, and a record.
/// </summary>
internal sealed class PlaysForVisitors : Component, IInteractableItem
{
    private const float Near = 1.5f, Away = 2.1f, Volume = .5f;
    private const int Prize = 14;

    /// <summary>By how much one is better than the last, in tens.</summary>
    private const int LeastBetter = 3, MostBetter = 60;

    private const float Reading = 3, Above = 1.95f, Wide = 270, High = 112, PerSecond = 9, Gone = .01f;

    private readonly Label news = new("", Theme.Plain(34) with { Wrap = true });
    private readonly SceneObject display;
    private Transform? player;
    private bool isHere;
    private float shown, left;
    private int record;

    public PlaysForVisitors() => display = new("Record", new Vector3(0, Above, 0), scale: 0)
    {
        new WorldPanel { Nearness = 1 },
        new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, Wide, High))
        {
            new BubbleFace { Radius = 30 }, new SceneObject("Text", RectTransform.Fill(10, 8, 10, 6)) { news },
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
        record += 10 * Dice.Range(LeastBetter, MostBetter);
        (news.Text, left) = ($"New record:\n{record}!", Reading);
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
        left -= Clock.Delta;
        shown = shown.Nearing(left > 0 ? 1 : 0, PerSecond);
        display.Transform.LocalScale = new(shown < Gone ? 0 : shown);
        if (isHere == wasHere) return;
        if (!isHere) Machine.Close();
        else if (!Machine._interactionAnimator.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE))
        {
            Machine.Interact();
            Voice.Play(SoundBook.Success, Volume);
        }
    }
}

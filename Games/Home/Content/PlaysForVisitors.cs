namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A machine that can't wait to be played: it starts for whoever steps up to it, and ends when he leaves. Each press wins a round.
/// </summary>
internal sealed class PlaysForVisitors : Component, IInteractableItem
{
    private const float Near = 1.5f, Away = 2.1f, Volume = .5f;
    private const int Prize = 14;

    private Transform? player;
    private bool isHere;

    public InteractableItemBehavior Machine { get; set; } = null!;
    public required SoundSource Voice { get; init; }
    public required Particles Stars { get; init; }

    /// <summary>It runs already for whoever stands beside it: a press that only stopped it would look like none.</summary>
    public void Interact()
    {
        Machine.Close();
        Machine.Interact();
        Stars.Emit(Prize);
        Voice.Play(SoundBook.Victory, Volume);
    }

    protected override void OnUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } visuals ? visuals.Transform : null;
        if (player == null) return;
        bool wasHere = isHere;
        isHere = Vector3.Distance(player.Position with { Y = 0 }, Transform.Position with { Y = 0 }) < (isHere ? Away : Near);
        if (isHere == wasHere) return;
        if (!isHere) Machine.Close();
        else if (!Machine._interactionAnimator.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE))
        {
            Machine.Interact();
            Voice.Play(SoundBook.Success, Volume);
        }
    }
}

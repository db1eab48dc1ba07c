/*
 * Gives villagers their lines and moves them into the home they wait for, which is either a piece
 * of land, TargetBlock, or a kind of house, TargetHouseID. The two CheckIfBlock methods look for
 * waiting villagers when land rises or a house appears, and Reveal covers a villager who turns up
 * after his home. Both ways of moving in first call Complete on his seat, then talk, jump, pay and
 * take the seat away. CompletedCharacterBlocks is what tells a dialogue still running that the
 * seat must stay locked.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Villagers talk, and move in where they have waited for a home.</summary>
public sealed partial class VillageFuseEngine
{
    private const int QUEST_TOKENS = 2, QUEST_ROUNDS = 3;
    private const float ROUND_PAUSE = .1f, LINE_SECONDS = 2, REVEAL_SECONDS = .3f, REVEAL_DEPTH = 1, JUMP_IN = .4f;

    /// <summary>Whose bubble is up.</summary>
    public VillageFuseCharacter? TalkingCharacter;
    public List<VillageFuseCharacter> Characters = [];

    /// <summary>The seats of those who have found a home.</summary>
    public List<string> CompletedCharacterBlocks = [];

    /// <param name="useCloseupCamera">Shows the villager, and then what he waits for.</param>
    public async Task ShowCharacterDialogue(
        VillageFuseCharacter character, bool lookAtCamera, bool useCloseupCamera, float delay, CancellationToken ct)
    {
        // An empty OnTapDialogue silences the villager altogether, even if he has lines for his
        // reveal.
        if (character.OnTapDialogue.Length == 0) return;
        if (TalkingCharacter != null) TalkingCharacter.HideSpeechBubble();
        await Wait.Seconds(delay, ct);
        if (useCloseupCamera) ShowCloseUp(character, true);
        if (lookAtCamera) character.AnimationLookAtCamera(true);
        if (useCloseupCamera && character.OnRevealDialogue.Length > 0)
        {
            for (int i = 0; i < character.OnRevealDialogue.Length; i++)
            {
                // The pause comes before each line but the first, and the last line gets its 2
                // seconds from the wait further down. Three lines thus take 2 + 2 + 2 seconds.
                if (i > 0) await Wait.Seconds(LINE_SECONDS, ct);
                character.Say(character.OnRevealDialogue[i]);
            }
        }
        else character.Say(character.OnTapDialogue);

        var target = character.TargetBlock;
        var targetCamera = target != null ? target.CloseUpCamera : null;
        if (target != null) target.ShowAsTargetBlock();
        if (useCloseupCamera)
        {
            await Wait.Seconds(2, ct);
            Switch(character.CloseUpCamera, false);
            // Without a camera on the target the bubble stays 2 seconds longer in the normal view.
            // With one, the view goes straight on from the villager to his target.
            if (targetCamera == null) await Wait.Seconds(2, ct);
        }
        else await Wait.Seconds(3, ct);

        // Looked at again after the waits, since the villager may have been removed meanwhile; the
        // same holds for the test at the end.
        if (character == null) return;
        if (lookAtCamera) character.AnimationLookAtCamera(false);
        character.HideSpeechBubble();
        if (targetCamera != null)
        {
            Switch(targetCamera, true);
            await Wait.Seconds(3, ct);
            Switch(targetCamera, false);
        }

        // Undoes the lock that ShowCloseUp put on the seat. A villager who found his home while he
        // was speaking is on the list by then, and his seat stays locked.
        if (character != null && character.MyBlock != null && !CompletedCharacterBlocks.Contains(character.MyBlock.ID))
            character.MyBlock.NonInteractable = false;
    }

    /// <summary>The land of somebody's home has risen.</summary>
    public void CheckIfBlockIsTargetBlock(VillageFuseBlock block)
    {
        // Goes through a copy, so that a change to Characters by what is started here cannot break
        // the loop.
        foreach (var character in Characters.ToArray())
            if (character.TargetBlock == block) UnlockedCharacterTargetBlock(character, DestroyToken).Forget();
    }

    /// <summary>
    /// Needs both MyBlock and TargetBlock to be set. The land itself is the goal, so a house on it
    /// is optional.
    /// </summary>
    public async Task UnlockedCharacterTargetBlock(VillageFuseCharacter character, CancellationToken ct)
    {
        VillageFuseBlock seat = character.MyBlock!, target = character.TargetBlock!;
        // Comes before the first wait, so the seat is locked and listed as soon as the call
        // returns, and a dialogue that ends later will not unlock it.
        Complete(seat);
        await Wait.Seconds(.5f, ct);
        ShowCloseUp(character, true);
        character.AnimationHappyWave(true);
        character.Say("You found my home!");
        await Wait.Seconds(2, ct);
        character.HideSpeechBubble();
        await Wait.Seconds(.5f, ct);
        character.Say("I hope my plants are still alive!", setAsOnTapDialgue: true);
        var place = PlaceOf(target.Coordinates);
        // The target is the land, so its house, if there is one, stands one cell higher. Without a
        // house he still jumps there and shrinks.
        JumpInto(character, place, GetBlock(target.Coordinates + Up, false));
        await Wait.Seconds(3, ct);
        ShowCloseUp(character, false);
        character.HideSpeechBubble();
        await PayForQuest(place, ct);
        ShowPromotion(true);
        RemoveBlock(seat);      // or an empty seat nobody sees would keep its place
    }

    /// <summary>A new kind of house is there; somebody may have waited for it.</summary>
    public void CheckIfBlockIsCharacterTargetHouseBlock(VillageFuseBlock block)
    {
        if (block.House == null) return;
        foreach (var character in Characters.ToArray())
            if (character.TargetHouseID.Length > 0 && character.TargetHouseID == block.House.HouseID)
                MoveCharacterToBlock(character, block, DestroyToken).Forget();
    }

    public async Task MoveCharacterToBlock(VillageFuseCharacter character, VillageFuseBlock block, CancellationToken ct)
    {
        var seat = character.MyBlock!;
        Complete(seat);
        // Frees the seat's cell at once, while its object lives on to the end because the jump
        // moves it.
        Blocks.Remove(seat);
        await Wait.Seconds(.5f, ct);
        ShowCloseUp(character, true);
        character.AnimationHappyWave(true);
        foreach (string line in character.TargetFulfilledDilogue)
        {
            character.Say(line);
            await Wait.Seconds(LINE_SECONDS, ct);
        }

        character.HideSpeechBubble();
        // Read after the speech, so he jumps to where the house stands now, even if it was dragged
        // away while he talked.
        var place = PlaceOf(block.Coordinates);
        JumpInto(character, place, block);
        await Wait.Seconds(.8f, ct);
        character.Say("Thank you!");
        await Wait.Seconds(1, ct);
        ShowCloseUp(character, false);
        await PayForQuest(place, ct);
        character.HideSpeechBubble();
        await Wait.Seconds(1, ct);
        seat.Object.Destroy();
    }

    /// <summary>Shows what lay on sunken land, and lets a villager speak.</summary>
    internal void Reveal(VillageFuseBlock block)
    {
        // The resting place is kept before the block is set one unit lower, so that it rises back
        // to exactly this spot.
        var place = block.Transform.Position;
        block.Object.SetActive(true);
        CheckIfNewDiscovery(block, showAsNew: true);
        block.Transform.Position = place - new Vector3(0, REVEAL_DEPTH, 0);
        block.Transform.TweenMove(place, REVEAL_SECONDS).Ease(Ease.OutBounce);
        if (block.Character != null && !MoveInIfReady(block.Character))
            ShowCharacterDialogue(block.Character, true, true, .5f, DestroyToken).Forget();
    }

    /// <summary>Land may rise in any order: what a villager will wait for may be there before him.</summary>
    private bool MoveInIfReady(VillageFuseCharacter character)
    {
        // Wanted land is looked at before a wanted house, and at most one move is started. The
        // result is true when one was, and Reveal then leaves out the usual dialogue, which would
        // talk over the move.
        if (character.TargetBlock != null && !character.TargetBlock.Sunken) UnlockedCharacterTargetBlock(character, DestroyToken).Forget();
        else if (character.TargetHouseID.Length > 0
            && Blocks.Find(block => block.Object.IsActive && block.House != null && block.House.HouseID == character.TargetHouseID) is { } house)
            MoveCharacterToBlock(character, house, DestroyToken).Forget();
        else return false;
        return true;
    }

    /// <summary>
    /// Both moves call this first. The seat goes on the list and is locked before the save is asked
    /// for.
    /// </summary>
    private void Complete(VillageFuseBlock seat)
    {
        CompletedCharacterBlocks.Add(seat.ID);
        seat.NonInteractable = true;
        DelayedSave();
    }

    /// <summary>Into the house that stands there, if one does.</summary>
    private void JumpInto(VillageFuseCharacter character, Vector3 place, VillageFuseBlock? home)
    {
        character.AnimationJump();
        // It is the seat that moves, with the villager on it, so MyBlock must still exist here.
        character.MyBlock!.Move(place, jump: true);
        character.ScaleDown();
        GameUI.HideTutorialText();
        if (home == null) return;
        Tweens.After(JUMP_IN, () =>
        {
            // The house may have been merged or removed in the 0.4 seconds since the jump began.
            if (home == null) return;
            home.Transform.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f);
            Spawn(_houseAppearEffect, home.Coordinates);
        }).For(this);
    }

    private async Task PayForQuest(Vector3 place, CancellationToken ct)
    {
        // Three rounds of 2 tokens make 6. The pauses are 0.1, 0.1 and then a full second, so the
        // caller goes on about 1.2 seconds after the start.
        for (int i = 1; i <= QUEST_ROUNDS; i++)
        {
            GameUI.AddXPFromWorld(place, QUEST_TOKENS, 0, TOKEN_PAUSE, 0);
            await Wait.Seconds(i < QUEST_ROUNDS ? ROUND_PAUSE : 1, ct);
        }
    }

    private static void ShowCloseUp(VillageFuseCharacter character, bool show)
    {
        Switch(character.CloseUpCamera, show);
        // Opening locks the seat against the finger, but closing does not unlock it: a caller
        // whose villager stays on the board must clear NonInteractable itself.
        if (show && character.MyBlock != null) character.MyBlock.NonInteractable = true;
    }

    private static void Switch(VirtualCamera? camera, bool on)
    {
        if (camera != null) camera.Enabled = on;
    }
}

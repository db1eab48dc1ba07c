/*
 * Drops containers into slots on the water, for coins or free, and empties them piece by piece
 * onto free land. CreateContainer takes a free slot and a random template whose content counts as
 * unlocked. DepositContainerContent places the pieces, asks for a save after each and removes the
 * container once it is empty. Both tell the player when there is no room.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Containers come into their slots on the water and give their pieces to the land.</summary>
public sealed partial class VillageFuseEngine
{
    private const float DROP_HEIGHT = 10, SPLASH_DELAY = .2f, DISPENSE_PAUSE = .1f, SLOT_SECONDS = 1, SLOT_DEPTH = -2;

    public Template<VillageFuseBlock>[] _containerTemplates = [];

    /// <summary>What containers may hold before anything of it has been seen.</summary>
    public string[] _preUnlockedContainerContentIds = [];
    public Transform[] _containerSlots = [];
    public int PremiumContainerPrize = 10;

    private Vector3Int[] _containerSlotCoordinates = [];
    private Routine? _depositRoutine;

    /// <summary>Cell (0, 0, 0) stands for none, also if there is a slot.</summary>
    public Vector3Int GetFreeContainerSlotCoordinates()
    {
        foreach (var slot in _containerSlotCoordinates)
            if (GetBlock(slot, false) == null) return slot;
        return default;
    }

    public void CreateContainer(bool premiumContainer)
    {
        var coins = GenericCoinUI.Instance;
        if (premiumContainer && (coins == null || coins.CoinCount < PremiumContainerPrize)) return;
        var slot = GetFreeContainerSlotCoordinates();
        if (slot == default)
        {
            GameUI.ShowOutOfSpaceMessage();
            return;
        }

        var candidates = Array.FindAll(_containerTemplates, IsUnlocked);
        if (candidates.Length == 0) return;
        var container = CreateNewBlock(candidates[Dice.Next(candidates.Length)], PlaceOf(slot) + new Vector3(0, DROP_HEIGHT, 0), slot, 0);
        if (premiumContainer)
        {
            container.SetAsPremiumContainer();
            // Paid only once the container exists, so full slots or a lack of candidates cost
            // nothing. The check at the top has ruled out null for a premium container.
            coins!.ChangeCoinCount(-PremiumContainerPrize);
        }

        Tweens.After(SPLASH_DELAY, () =>
        {
            Spawn(_waterSplashEffect, slot);
            Tell(BoardMoment.ContainerDropped, container);
        }).For(this);
    }

    /// <summary>Any container, onto the land.</summary>
    public void CreateContainerOnGround()
    {
        // The search starts from cell (0, 0, 0), and without free land nothing happens, not even a
        // message.
        if (GetNearestFreeGroundBlock(default) is not { } ground) return;
        CreateNewBlock(_containerTemplates[Dice.Next(_containerTemplates.Length)], new(0, DROP_HEIGHT, 0), ground.Coordinates + Up, 0);
    }

    public void ShowContainerSlots(bool show)
    {
        foreach (var slot in _containerSlots)
        {
            slot.Object.SetActive(show);
            if (!show) continue;
            // A slot that is still rising starts over from its depth instead of being moved by two
            // tweens.
            slot.KillTweens();
            slot.LocalPosition = slot.LocalPosition with { Y = SLOT_DEPTH };
            slot.TweenLocalMoveY(0, SLOT_SECONDS);
        }
    }

    /// <summary>One piece at once, then one after the other for as long as the finger stays.</summary>
    public async Task DepositContainerContent(VillageFuseBlock container, CancellationToken ct)
    {
        // With 3 pieces they come at 0, .1 and .2 seconds, and the container goes at .3. Land is
        // looked up anew for each, since the last piece took its place.
        while (container.ContainerContentCount > 0)
        {
            if (GetNearestFreeGroundBlock(container.Coordinates) is not { } ground)
            {
                container.Transform.TweenPunchScale(new(.2f), .2f, 10, 1);
                GameUI.ShowOutOfSpaceMessage();
                Tell(BoardMoment.Refused, container);
                return;
            }

            // Counted down before the wait, so a container left half empty keeps just what it has
            // not yet given.
            container.ContainerContentCount--;
            container.DepositAnimation();
            var piece = CreateNewBlock(
                container.ContainerContent!, PlaceOf(container.Coordinates), ground.Coordinates + Up, container.ContainerContentLevel);
            Tell(BoardMoment.Dispensed, piece);
            PrototypeMainBehaviour.Instance.LightFeedback();
            DelayedSave();
            await Wait.Seconds(DISPENSE_PAUSE, ct);
        }

        RemoveBlock(container);
        Spawn(_disappearEffect, container.Coordinates);
    }

    private bool IsUnlocked(Template<VillageFuseBlock> container)
    {
        string content = container.Inert.ContainerContent!.Inert.ID;
        // The level seen does not matter: an entry of level 3 unlocks a container as well as one
        // of level 0.
        return _preUnlockedContainerContentIds.Contains(content) || DiscoveredItems.Exists(item => item.Key == content);
    }
}

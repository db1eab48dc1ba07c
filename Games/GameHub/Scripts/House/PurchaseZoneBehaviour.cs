/*
 * Shows the price of one room, and lets coins fly to the pad and back. Setup copies the cost and
 * subscribes to the room's state, and every change runs through UpdateVisualsFromRoom, which
 * decides whether the pad is visible and whether it shows the level teaser or the price.
 * AnimatePurchaseStep sends a coin, and only when it lands does Land lower the displayed price and
 * grow the fill; AnimateDiscardPurchase undoes that display. A level reached while the pad is
 * shown is only noted, until ShowPendingCanBeUnlockedAnimation or OpenUnseen opens the pad.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>The pad on which a room is paid. What it shows follows the coins as they land; the payment itself is not its business.</summary>
public sealed class PurchaseZoneBehaviour : Component
{
    private const string ANIM_TRIGGER_OPEN = "Open";
    private const float TimeToOpen = 1.5f;

    public required PlayerColliderTriggerBehaviour _playerColliderTriggerBehaviour;
    public required Label _costLabel, _unlockTeaserLabel;
    public required Template _currencyTemplate;
    public required Transform _depositPoint;
    public required SceneObject _fill, _unlockTeaserVersion, _purchaseVersion;
    public required Animator _animator;
    public required VirtualCamera _focusCamera;

    /// <summary>
    /// _depositedAmount counts landed coins, not their worth: a coin that pays 50 lowers
    /// _currentDisplayedCost by 50 but adds 1 here.
    /// </summary>
    private int _originalCost, _currentDisplayedCost, _depositedAmount;
    /// <summary>
    /// _mostRecentCanBeUnlocked follows the room, while _isSetupAsCanBeUnlocked tells what the pad
    /// already presents. The first being true and the second false means that an opening is
    /// pending.
    /// </summary>
    private bool _depositing, _isSetupAsCanBeUnlocked, _mostRecentCanBeUnlocked;

    public ReadOnlyReactiveProperty<bool> IsPlayerInTrigger => _playerColliderTriggerBehaviour.IsPLayerInTrigger;

    public void Setup(IRoomState roomState)
    {
        _originalCost = roomState.UnlockCost;
        ShowCost(_originalCost);
        _fill.SetActive(false);
        _unlockTeaserLabel.Text = "Lv. " + roomState.RequiredPlayerLevel.ToInvariantString();
        // Both flags must be set before the subscriptions below, because each of these calls
        // UpdateVisualsFromRoom at once with the current value. A room whose level is already
        // reached thus starts open, with nothing pending.
        _isSetupAsCanBeUnlocked = _mostRecentCanBeUnlocked = roomState.CanBeUnlocked.CurrentValue;
        roomState.IsTeased.Subscribe(_ => UpdateVisualsFromRoom(roomState)).RegisterTo(DestroyToken);
        roomState.IsLocked.Subscribe(_ => UpdateVisualsFromRoom(roomState)).RegisterTo(DestroyToken);
        roomState.UnlockEndTime.Subscribe(_ => UpdateVisualsFromRoom(roomState)).RegisterTo(DestroyToken);
        roomState.CanBeUnlocked.Subscribe(_ => UpdateVisualsFromRoom(roomState)).RegisterTo(DestroyToken);
    }

    public void AnimatePurchaseStep(int amount, IPlayerCharacterController playerCharacterController)
    {
        // Land ignores coins unless this is set, so it has to be true before the coin arrives, .7
        // seconds from now: .2 for the rise and .5 for the jump to the pad.
        _depositing = true;
        var start = playerCharacterController.GetCharacterPosition().GetOrElse(Vector3.Zero) + Transform.Up;
        var coin = _currencyTemplate.Create(start, FlyingCoin.RandomRotation());
        coin.Transform.TweenScale(1, .3f).From(Vector3.Zero);
        Tweens.Sequence()
            .Append(coin.Transform.TweenMove(start + Vector3.UnitY + FlyingCoin.RandomOffset(.5f), .2f))
            .Append(coin.Transform.TweenJump(_depositPoint.Position, 1, .5f))
            .Call(() => Land(coin, amount)).For(coin);
    }

    public void AnimateDiscardPurchase(IPlayerCharacterController playerCharacterController)
    {
        // Cleared first, so that coins still in the air no longer lower the price that is restored
        // below.
        _depositing = false;
        _fill.Transform.TweenScale(new Vector3(1, 1, 0), 1).OnComplete(() => _fill.SetActive(false));
        // The count is passed by value when the call is made, so setting it to zero on the next
        // line does not shorten the return flight. Swapping the two lines would send back no
        // coins.
        AnimateReturn(_depositedAmount, playerCharacterController.GetCharacterTransform(), DestroyToken).Forget();
        _depositedAmount = 0;
        ShowCost(_originalCost);
    }

    /// <summary>A pad that has waited for the player's level opens before his eyes.</summary>
    public async Task ShowPendingCanBeUnlockedAnimation(ICameraController cameraController, CancellationToken ct)
    {
        // Does nothing unless an opening is pending, so it can be called for rooms that have
        // nothing to show.
        if (!_mostRecentCanBeUnlocked || _isSetupAsCanBeUnlocked) return;
        // Set before the first wait, so that a second call during the camera move returns early,
        // and a room change in the meantime already picks the purchase version.
        _isSetupAsCanBeUnlocked = true;
        if (!Object.IsActive) return;       // the room was bought when it asked for less
        // The camera is held until the method ends, also when one of the waits is cancelled, since
        // using disposes it on every way out.
        using var camera = cameraController.PushCamera(_focusCamera);
        await cameraController.WaitForBlending(ct);
        _animator.Enabled = true;
        _animator.Trigger(ANIM_TRIGGER_OPEN);
        await Wait.Seconds(TimeToOpen, ct);
    }

    /// <summary>Whoever gets to it later finds it open.</summary>
    public void OpenUnseen()
    {
        // Same condition as the animated opening, and it sets the same flag: whichever of the two
        // runs first uses up the pending opening. The two versions are swapped here directly
        // because no room change will do it.
        if (!_mostRecentCanBeUnlocked || _isSetupAsCanBeUnlocked) return;
        _isSetupAsCanBeUnlocked = true;
        _unlockTeaserVersion.SetActive(false);
        _purchaseVersion.SetActive(true);
    }

    /// <summary>
    /// The animator stays off until ShowPendingCanBeUnlockedAnimation needs it; until then the two
    /// versions are switched by SetActive alone.
    /// </summary>
    protected override void OnCreated() => _animator.Enabled = false;

    private void UpdateVisualsFromRoom(IRoomState roomState)
    {
        bool isLocked = roomState.IsLocked.CurrentValue, isTeased = roomState.IsTeased.CurrentValue,
            canBeUnlocked = roomState.CanBeUnlocked.CurrentValue;
        // A pad is visible only for a locked room that is not yet paid for, and then if it is
        // teased or its level is reached. An end time hides it even though the room stays locked
        // while it is being built.
        Object.SetActive(isLocked && (isTeased || canBeUnlocked) && !roomState.UnlockEndTime.HasOptionValue());
        // The choice of version goes by what the pad presents, not by canBeUnlocked: a level
        // reached just now keeps the teaser on show until the opening is played.
        _unlockTeaserVersion.SetActive(isTeased && isLocked && !_isSetupAsCanBeUnlocked);
        _purchaseVersion.SetActive(isLocked && _isSetupAsCanBeUnlocked);
        _mostRecentCanBeUnlocked = canBeUnlocked;
    }

    /// <summary>A coin that comes too late changes nothing.</summary>
    private void Land(SceneObject coin, int amount)
    {
        coin.Destroy();
        if (!_depositing) return;
        // Held at zero, so a last coin worth more than the rest, say 30 with 20 to go, shows 0 and
        // not -10.
        ShowCost(Math.Max(_currentDisplayedCost - amount, 0));
        _fill.SetActive(true);
        // Stops a shrinking of the fill that a discard may have left running, which would
        // otherwise work against the scale set next.
        _fill.Transform.KillTweens();
        // The fill grows along z with the share that is paid: at a cost of 200 with 150 still
        // displayed it is 1 - 150 / 200 = .25. The cast keeps the fraction, which integer division
        // would drop, and a free room counts as full instead of dividing by zero.
        _fill.Transform.LocalScale = new(1, 1, _originalCost > 0 ? 1 - _currentDisplayedCost / (float)_originalCost : 1);
        _depositedAmount++;
    }

    private void ShowCost(int cost)
    {
        _currentDisplayedCost = cost;
        _costLabel.Text = cost.ToInvariantString();
    }

    /// <summary>Half as many coins fly back as have landed.</summary>
    private async Task AnimateReturn(int amount, Option<Transform> target, CancellationToken ct)
    {
        // An odd count is rounded up: 5 landed coins give i < 2.5, so 3 fly back, and a single one
        // still returns. Zero sends none.
        for (int i = 0; i < amount * .5f; i++)
        {
            var offset = FlyingCoin.RandomOffset(.2f) with { Y = 0 };
            var coin = _currencyTemplate.Create(_depositPoint.Position + offset, FlyingCoin.RandomRotation());
            // As a child of the player, the coin makes its local jump relative to him and so
            // follows him while he walks.
            foreach (var player in target) coin.SetParent(player.Object);
            coin.Transform.TweenScale(1, .2f).From(new Vector3(.5f));
            coin.Transform.TweenLocalJump(Vector3.UnitY, 1, .5f).OnComplete(coin.Destroy);
            await Wait.Seconds(.01, ct);
        }
    }
}

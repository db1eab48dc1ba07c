/*
 * Runs the screen that asks whether to buy a chest open or discard it. Init wires the buttons, and
 * Idle then keeps the screen up until _completionSource ends. Discarding takes two steps,
 * OpenConfirmation and then Discard, while purchase is offered in both. _isBusy guards all three
 * button handlers, so that a choice can't be made twice or during a purchase.
 */
namespace Quandrel.Application.ChestUnlockSlots;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Offers to open a chest or to throw it away, and makes sure of the latter.</summary>
public sealed class ChestSlotsFullConfirmationUIRoot : UIRoot<ChestSlotsFullConfirmationUIHandle>
{
    private const float PUNCH_DURATION = 0.3f, PUNCH_ELASTICITY = 0.15f, MOVE_DURATION = 0.15f;
    private const int PUNCH_VIBRATO = 1;
    private static readonly Vector3 Punch = new(0.2f, -0.2f, 0.2f);

    public required Button _discardPreliminaryButton;
    public required Button _discardFinalButton;
    public required Button _purchaseButton;
    public required Label _priceText;
    public required SceneObject _mainPopup;
    public required SceneObject _confirmationPopup;
    public required Transform _buttonsContainer;
    public required Transform _buttonsConfirmationPosition;
    /// <summary>
    /// Never goes back to false: the question is opened once, and a later purchase is reported as
    /// made from the second window.
    /// </summary>
    private bool _hasOpenedConfirmation;

    /// <summary>A purchase is under way, or all is decided.</summary>
    private bool _isBusy;
    private TaskCompletionSource _completionSource = new();

    protected override void Init()
    {
        _completionSource = new();
        _discardFinalButton.Object.SetActive(false);
        _priceText.Text = UIHandle.PurchaseCost.ToInvariantString();
        _discardPreliminaryButton.Clicked += OpenConfirmation;
        _discardFinalButton.Clicked += Discard;
        _purchaseButton.Clicked += HandlePurchaseButtonPress;
        _confirmationPopup.SetActive(false);
        // The property gives its present value on subscribing; the filter drops a false and lets
        // only an opening through.
        UIHandle.IsChestOpen.Where(static isOpen => isOpen).Subscribe(_ => Vanish()).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        // Without this a cancelled screen would wait for ever, as nothing else ends the task when
        // no button is pressed.
        using var registration = ct.Register(() => _completionSource.TrySetCanceled(ct));
        await _completionSource.Task;
    }

    /// <summary>Leads to the question whether to discard, and no further.</summary>
    protected override bool HandleAndroidBackButton()
    {
        _discardPreliminaryButton.Click();
        return true;
    }

    /// <summary>There is nothing left to decide, while the player still looks at what was in the chest.</summary>
    private void Vanish()
    {
        _mainPopup.SetActive(false);
        _confirmationPopup.SetActive(false);
        _buttonsContainer.Object.SetActive(false);
    }

    private void OpenConfirmation()
    {
        // Also stops a repeated back press from doing anything once the question is open.
        if (_hasOpenedConfirmation || _isBusy) return;
        _hasOpenedConfirmation = true;
        UIHandle.Handler.OnConfirmationWindowOpen(UIHandle.PurchaseCost);
        _discardPreliminaryButton.Object.SetActive(false);
        _discardFinalButton.Object.SetActive(true);
        _mainPopup.SetActive(false);
        _confirmationPopup.SetActive(true);
        var popup = _confirmationPopup.Transform;
        popup.TweenPunchScale(Punch, PUNCH_DURATION, PUNCH_VIBRATO, PUNCH_ELASTICITY).OnComplete(() => popup.LocalScale = Vector3.One);
        _buttonsContainer.TweenMove(_buttonsConfirmationPosition.Position, MOVE_DURATION).Ease(Ease.OutBack);
    }

    private void HandlePurchaseButtonPress()
    {
        if (!_isBusy) Purchase().Forget();
    }

    /// <summary>An open chest is bought, whatever fails after that.</summary>
    private async Task Purchase()
    {
        // Set before the first await, so a second click finds it.
        _isBusy = true;
        bool isBought = false;
        try { isBought = await UIHandle.Handler.OnPurchase(!_hasOpenedConfirmation, UIHandle.CancellationToken); }
        finally
        {
            // False frees the buttons for another try. If OnPurchase throws after the chest was
            // opened, isBought is still false, but IsChestOpen keeps the screen busy and lets it
            // end.
            _isBusy = isBought || UIHandle.IsChestOpen.Value;
            if (_isBusy) _completionSource.TrySetResult();
        }
    }

    private void Discard()
    {
        if (_isBusy) return;
        _isBusy = true;
        UIHandle.Handler.OnDiscard();
        _completionSource.TrySetResult();
    }
}

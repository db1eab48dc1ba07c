/*
 * Shows the current tutorial line and follows its handle: text, visibility and price are
 * subscribed in Init, and Idle ends once ShouldClose turns true.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <inheritdoc cref="GrillRushtTutorialTextUIHandle"/>
public sealed class GrillRushtTutorialTextUIRoot : UIRoot<GrillRushtTutorialTextUIHandle>
{
    private const string ANIM_TRIGGER_HIGHLIGHT = "Highlight";

    public required Label _textField;
    public required SceneObject _hideArea;
    public required Animator _animator;

    /// <summary>Stands beside the text; empty for who has enough.</summary>
    public string Price { get; private set; } = "";

    protected override void Init()
    {
        UIHandle.TutorialText.Subscribe(text =>
        {
            // Runs for the first text too, since subscribing gives the current value at once.
            _animator.Trigger(ANIM_TRIGGER_HIGHLIGHT);
            _textField.Text = text;
        }).RegisterTo(DestroyToken);
        // Hides only this area; the view stays open and subscribed, so it can return with the
        // latest text.
        UIHandle.ShouldHide.Subscribe(shouldHide => _hideArea.SetActive(!shouldHide)).RegisterTo(DestroyToken);
        // A price of 50 gives two spaces, 50 and the bill sprite; 0 or less gives an empty string.
        UIHandle.PriceToEarn.Subscribe(price => Price = price > 0 ? $"  {price.ToInvariantString()} <sprite name=\"Bill\">" : "")
            .RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct) => await Wait.Until(() => UIHandle.ShouldClose.CurrentValue, ct);

    protected override bool HandleAndroidBackButton() => false;
}

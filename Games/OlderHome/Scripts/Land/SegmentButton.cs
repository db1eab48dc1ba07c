/*
 * Sells one piece of land for gems. GroundSegment creates the button, sets segment and then calls
 * Enable, which reads the price from it. A press takes the gems, has the grid unlock the land by
 * its id, and shrinks the button until it is destroyed.
 */
namespace Home;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;

/// <summary>Floats over land for sale, tells its price, and buys it.</summary>
public sealed class SegmentButton : FloatingButton
{
    private const float GrowSeconds = .8f, ShrinkSeconds = .5f;

    public GroundSegment? segment;

    /// <summary>It was pressed, and is on its way out: nobody pays twice.</summary>
    public bool disabled;

    protected override Transform? Subject => segment == null ? null : segment.Transform;

    protected override bool IsBusy => disabled;

    public void Enable()
    {
        Transform.LocalScale = Vector3.Zero;
        priceText.Text = segment!.unlockPrice.ToString(CultureInfo.InvariantCulture);
        CG = Get<CanvasGroup>();
        Transform.TweenScale(1, GrowSeconds).Ease(Ease.OutBack);
        SortLater().Forget();
    }

    public void ButtonPressed()
    {
        if (disabled || segment == null || !Manager.Exists(out var manager) || !GridManager.Exists(out var grid)) return;
        // Paid only after the grid was found above, so no gems are taken when nothing could unlock
        // the land.
        if (!manager.SubtractGems(segment.unlockPrice)) return;
        disabled = true;
        grid.UnlockSegment(segment.unlockID);
        Transform.KillTweens();
        Transform.TweenScale(0, ShrinkSeconds).Ease(Ease.InBack).OnComplete(Object.Destroy);
    }
}

namespace Quandrel.Followers;

using Quandrel.Runtime;

/// <summary>The label over something heavy: how many are there, and how many it takes.</summary>
public sealed class LiftableUI : Component
{
    public Liftable? MyLiftable;
    public required Label liftingCountText, requiredCountText;

    /// <summary>Its first clip answers those who set off.</summary>
    public ClipPlayer? anim;

    /// <summary>Keeps it over its thing.</summary>
    public required StickTo _place;
    public Rgba _positiveTextColor = 0x2A9837, _negativeTextColor = 0xF04358;

    public void SetUp(Liftable liftable)
    {
        MyLiftable = liftable;
        requiredCountText.SetNumber(liftable.LiftSlots.Count);
        liftingCountText.SetNumber(0);
        (_place.Target, _place.Offset) = (liftable.Model, new(0, liftable.UIOffset, 0));
    }

    public void ShowPositiveNumber() => requiredCountText.TextColour = _positiveTextColor;

    public void ShowNegativeNumber() => requiredCountText.TextColour = _negativeTextColor;

    public void Expand()
    {
        ShowPositiveNumber();
        if (anim != null) anim.Play();
    }

    public void UpdateUI()
    {
        if (MyLiftable != null) liftingCountText.SetNumber(MyLiftable.Lifters.Count);
    }

    public new void Remove() => Object.Destroy();
}

namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>
/// A row of things across the chute. Some rows keep only one of them or lose one, another in each race, and lead the other racers
/// through the gap.
/// </summary>
public sealed class SlideObject : Component
{
    private const string NoSlide = "No slide found, move object under track!";

    public required SplineProjector _splineProjector;

    /// <summary>The other racers steer to a free slot when they come near.</summary>
    public bool _npcAvoidsObjects;

    public bool _useOneRandomObject, _removeOneRandomObject;

    /// <summary>Where it lies on the track; 0 until it was placed.</summary>
    public double SlidePositionPercent { get; set; }

    /// <summary>From the left to the right.</summary>
    public required SlideObjectSlot[] ObjectSlots { get; init; }

    public SlideTrack? MyTrack { get; set; }

    public bool ShouldNPCsAvoidObjects => _npcAvoidsObjects;

    public SlideObjectSlot? GetFreeSlot() => Array.Find(ObjectSlots, static slot => slot.SlotObject == null);

    /// <summary>Puts it onto the track, at the place nearest to where it is.</summary>
    public void SnapToSlide()
    {
        if (GetSpline() is null) return;
        SlidePositionPercent = _splineProjector.Project();
        _splineProjector.SetPercent(SlidePositionPercent);
    }

    /// <summary>Puts it to its share of the track.</summary>
    public void SetToPercent()
    {
        if (GetSpline() is null) return;
        if (SlidePositionPercent == 0) SnapToSlide();
        _splineProjector.SetPercent(SlidePositionPercent);
    }

    /// <summary>Does the same for all that lie on its track.</summary>
    public void SetAllToPercent()
    {
        if (GetSpline() is null) return;
        foreach (var other in Scenes.FindAll<SlideObject>())
            if (other.MyTrack == MyTrack) other.SetToPercent();
    }

    private Spline? GetSpline()
    {
        if (FindParentTrack() is { } track) return _splineProjector.Spline = track.SlideSpline;
        Log.Info(NoSlide);
        return null;
    }

    private SlideTrack? FindParentTrack() => Object.Parent == null ? null : Object.Parent.GetInParents<SlideTrack>();

    protected override void OnStarted()
    {
        if (_useOneRandomObject) KeepOne();
        if (_removeOneRandomObject) RemoveOne();
    }

    /// <summary>Never the last one.</summary>
    private int Draw() => Dice.Range(0, Math.Max(ObjectSlots.Length - 1, 0));

    private void KeepOne()
    {
        int kept = Draw();
        for (int i = 0; i < ObjectSlots.Length; i++)
            if (i != kept && IsFilled(kept)) Clear(ObjectSlots[i]);
    }

    private void RemoveOne()
    {
        int removed = Draw();
        if (IsFilled(removed)) Clear(ObjectSlots[removed]);
    }

    private static void Clear(SlideObjectSlot slot)
    {
        if (slot.SlotObject != null) slot.SlotObject.Destroy();
        slot.SlotObject = null;
    }

    private bool IsFilled(int index)
    {
        var slot = ObjectSlots[index];
        string? missing = slot == null ? "ObjectSlots" : slot.SlotObject == null ? "SlotObject" : null;
        if (missing is not null) Log.Warning($"Object with name {Object.Name} had null {missing} at index {index}");
        return missing is null;
    }
}

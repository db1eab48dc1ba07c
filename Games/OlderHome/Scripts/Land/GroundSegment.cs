namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A piece of land with all cells of its id. Its object is the land itself, hidden until it is bought.</summary>
public sealed class GroundSegment : Component
{
    private const float GrowSeconds = 1;

    public required string unlockID;

    /// <summary>In gems.</summary>
    public int unlockPrice = 10;

    /// <summary>It is offered once all land of any one of these groups is bought; without groups from the start.</summary>
    public ReqSegmentGroup[] ReqSegmentGroups = [];
    public bool unlocked;

    /// <summary>There while it is offered.</summary>
    public SegmentButton? button;
    public SceneObject? areaIndicator;
    public GridManager? grid;

    public bool UnlockAble() =>
        ReqSegmentGroups.Length == 0 ||
            Array.Exists(ReqSegmentGroups, static group => Array.TrueForAll(group.segments, static segment => segment.unlocked));

    public void SetAsUnlockable()
    {
        if (!GridManager.Exists(out grid) || !UIManager.Exists(out var screens)) return;
        button = grid.segmentButtonTemplate.Create(screens.floatingButtonsParent.Object);
        button.segment = this;
        areaIndicator = grid.segmentIndicatorTemplate.Create(Transform.Position, Quaternion.Identity);
        areaIndicator.Transform.LocalScale = Vector3.Zero;
        areaIndicator.Transform.TweenScale(1, GrowSeconds).Ease(Ease.OutBack);
        button.Enable();
    }

    public void Unlock()
    {
        unlocked = true;
        Object.SetActive(true);
        if (Get<ClipPlayer>() is { } player) player.Play();
    }

    protected override void OnEnabled()
    {
        if (areaIndicator != null) areaIndicator.SetActive(false);
    }
}

/// <summary>Land that opens the way to other land once all of it is bought.</summary>
public readonly record struct ReqSegmentGroup(params GroundSegment[] segments);

namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>The light in place of a step that is still missing. The next one beckons.</summary>
public sealed class SlotFrame : Component
{
    private const float Swell = .16f, Beat = 7;

    public required BuildSlot Slot { get; init; }

    /// <summary>Of the whole stairs, from below.</summary>
    private List<BuildSlot> steps = [];

    protected override void OnStarted() => steps = [.. Object.GetInParents<BuildZone>()!.Object.GetAllInChildren<BuildSlot>()
        .OrderBy(static slot => slot.Transform.Position.Y)];

    protected override void OnUpdate()
    {
        if (Slot.IsBuilt)
        {
            Object.Destroy();
            return;
        }

        bool isNext = steps.Find(static slot => !slot.IsBuilt) == Slot;
        Transform.LocalScale = new(isNext ? 1 + Swell * (.5f + .5f * MathF.Sin(Clock.Time * Beat)) : 1);
    }
}

namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>The shining edges of a step that is still missing.</summary>
public sealed class SlotFrame : Component
{
    public required BuildSlot Slot { get; init; }

    protected override void OnUpdate()
    {
        if (Slot.IsBuilt) Object.Destroy();
    }
}

namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What flies into the shredder leaves no shade where it was thrown from.</summary>
internal sealed class ThrownIn : Component
{
    private bool wasCarried;

    public required Liftable Thing { get; init; }
    public required ContactShade Shade { get; init; }

    protected override void OnUpdate()
    {
        if (wasCarried && !Thing.BeingLifted) Enabled = Shade.Enabled = false;
        wasCarried |= Thing.BeingLifted;
    }
}

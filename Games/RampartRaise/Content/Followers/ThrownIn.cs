namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What flies into the shredder leaves no shade where it was thrown from, and is soon too small to hide its eyes.</summary>
internal sealed class ThrownIn : Component
{
    private const float Small = .5f, ShrinkSeconds = .25f;

    private bool wasCarried;

    public required Liftable Thing { get; init; }
    public required ContactShade Shade { get; init; }
    public required Transform Look { get; init; }

    protected override void OnUpdate()
    {
        if (wasCarried && !Thing.BeingLifted)
        {
            Enabled = Shade.Enabled = false;
            if (!Thing.ConstructionPart) Look.TweenScale(Small, ShrinkSeconds);
        }

        wasCarried |= Thing.BeingLifted;
    }
}

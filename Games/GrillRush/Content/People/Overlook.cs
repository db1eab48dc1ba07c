namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What the camera looks at: the player, and a little towards the counter, where guests and burgers are, instead of a bare wall.</summary>
internal sealed class Overlook : Component
{
    private const float Share = 0.3f, Most = 1.7f;

    public required Transform Player { get; init; }

    protected override void OnEnabled() => Follow();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        var way = (FloorPlan.Bustle - Player.Position) with { Y = 0 } * Share;
        float length = way.Length();
        Transform.Position = Player.Position + (length > Most ? way * (Most / length) : way);
    }
}

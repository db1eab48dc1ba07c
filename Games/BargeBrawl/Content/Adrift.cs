namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Foam around something that floats, for as long as it does.</summary>
internal sealed class Adrift : Component
{
    private const float Covered = -.25f, PerSecond = 7;

    private float shown = 1;

    public required ResourceBehaviour Resource { get; init; }
    public required Transform Foam { get; init; }

    /// <summary>Rides on the waves, but not where it is laid down.</summary>
    public required Afloat Waves { get; init; }

    protected override void OnUpdate()
    {
        float height = Transform.Position.Y;
        bool isFloating = !Resource.IsCollected;
        Waves.Enabled = isFloating;
        float wanted = isFloating && height is > Covered and < -Covered ? 1 : 0;
        if (shown == wanted) return;
        shown = wanted > shown ? MathF.Min(1, shown + PerSecond * Clock.Delta) : MathF.Max(0, shown - PerSecond * Clock.Delta);
        Foam.LocalScale = new(shown, 1, shown);
    }
}
